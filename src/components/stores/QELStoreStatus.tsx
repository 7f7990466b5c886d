/*
 * Draws a coloured dot beside a status text. The status string picks the colour from a table and
 * the message supplies the words, so both props must describe the same state. The dot is also
 * exported alone, for a caller that brings its own colour.
 */
import { View } from 'react-native';
import { serviceConstants } from '@/config/serviceConstants';
import { qelsearchitemstyles } from '@/styles/stores';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { keepTimesTogether } from '@/utils/text';
import { QELText } from '../QELText';

interface Props {
  /** The texts come from `storeStatusOf`. */
  storeStatus: string;
  storeStatusMessage: string;
}

/** A restaurant's status today: a coloured dot and a text. */
export const QELStoreStatus = ({ storeStatus, storeStatusMessage }: Props) => {
  const { theme } = useTheme();
  const styles = qelsearchitemstyles(theme);
  return (
    <View style={styles.status}>
      <StoreStatusDot color={colours[storeStatus]} />
      <QELText style={styles.openText} testID={tID('storeStatus/status')}>
        {keepTimesTogether(storeStatusMessage)}
      </QELText>
    </View>
  );
};

export const StoreStatusDot = ({ color }: { color?: string }) => {
  const { theme } = useTheme();
  // A status that is not in the table arrives here as undefined, which React renders as nothing:
  // the text then stands without a dot.
  return color && <View style={[qelsearchitemstyles(theme).statusIcon, { backgroundColor: color }]} />;
};

const { open, opening, closing, close, closed } = serviceConstants.listItem;
const { formfieldopen: green, warning: orange, formfieldserror: red } = colorConstants;

/**
 * Read only while rendering, so it may stand below the component. Partial makes a lookup possibly
 * undefined, which the dot accepts.
 */
const colours: Partial<Record<string, string>> = {
  [open]: green,
  [opening]: green,
  [closing]: orange,
  [close]: red,
  [closed]: red,
};
