import { use } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** Ends what reaches to the phone's lower edge: the system's own bar there would lie over the last line. */
export const BottomInset = () => <View style={{ height: use(SafeAreaInsetsContext)?.bottom }} />;
