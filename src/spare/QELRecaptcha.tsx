/** Not used yet. Not part of the app's bundle. */

import { View } from 'react-native';

interface Props {
  onVerifyCall: () => void;
  onErrorCall: () => void;
}

/** Keeps the place of a bot check that has a view of its own. It is empty and calls nothing. */
export const QELRecaptcha = (_: Props) => <View />;
