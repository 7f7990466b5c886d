/*
 * Shows a code both as a QR code and as text, in one of three states that follow from the outcome
 * passed in. A failed outcome replaces everything with the message, and a missing one shows a
 * placeholder.
 */
import { View } from 'react-native';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import type { Outcome } from '@/types/outcome';
import { QELShimmerPlaceholder } from '../QELShimmerPlaceholder';
import { QELText } from '../QELText';
import { QrCode } from '../QrCode';

interface Props {
  /** Undefined while it loads. */
  code?: Outcome<string>;
  /** The message if there is no code. */
  failure: string;
  testID?: string;
  testIDs?: { text?: string };
}

/** A code for the cashier to scan or type. */
export const TillCode = ({ code, failure, testID, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = offerSheetStyles(theme);
  // Compares with false because undefined means loading and has to go on to the placeholder below.
  if (code?.ok === false)
    return (
      <QELText accessibilityRole="alert" style={styles.failure}>
        {failure}
      </QELText>
    );
  // While loading, a single space stands in for the text, so that its line is already there when
  // the code arrives.
  return (
    <View style={styles.code} testID={testID}>
      {code ? <QrCode text={code.value} /> : <QELShimmerPlaceholder shimmerStyle={styles.codePlaceholder} />}
      <QELText style={styles.codeText} testID={testIDs?.text}>
        {code?.value ?? ' '}
      </QELText>
    </View>
  );
};
