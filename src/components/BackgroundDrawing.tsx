import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/icons/iconName';
import { Icon } from './Icon';

/** Fills its parent with a drawing, behind the other content. */
export const BackgroundDrawing = ({ name, testID }: { name: IconName; testID?: string }) => (
  // on phones 100 % does not include the parent's padding, but `absoluteFill` does
  <View aria-hidden style={StyleSheet.absoluteFill}>
    <Icon name={name} style={styles.drawing} testID={testID} />
  </View>
);

const styles = StyleSheet.create({ drawing: { width: '100%', height: '100%' } });
