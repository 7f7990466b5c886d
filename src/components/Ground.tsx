import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/icons/iconName';
import { Icon } from './Icon';

/** Fills its holder with a drawing, behind the holder's other content. */
export const Ground = ({ name, testID }: { name: IconName; testID?: string }) => (
  // on phones, 100 % of a holder leaves out the holder's padding; `absoluteFill` does not
  <View aria-hidden style={StyleSheet.absoluteFill}>
    <Icon name={name} style={styles.drawing} testID={testID} />
  </View>
);

const styles = StyleSheet.create({ drawing: { width: '100%', height: '100%' } });
