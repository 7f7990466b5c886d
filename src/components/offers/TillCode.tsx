import { View } from 'react-native';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import type { Outcome } from '@/types/outcome';
import { tID } from '@/utils/testId';
import { QELShimmerPlaceholder } from '../QELShimmerPlaceholder';
import { QELText } from '../QELText';
import { QrCode } from '../QrCode';

interface Props {
  /** Nothing while it is on its way. */
  code?: Outcome<string>;
  /** What is said when there is none. */
  failure: string;
  /** The sheet that it is on, in test identifiers. */
  id: string;
}

/** A code for the cashier, to scan or to type. */
export const TillCode = ({ code, failure, id }: Props) => {
  const { theme } = useTheme();
  const styles = offerSheetStyles(theme);
  if (code?.ok === false)
    return (
      <QELText accessibilityRole="alert" style={styles.failure}>
        {failure}
      </QELText>
    );
  return (
    <View style={styles.code} testID={tID(`${id}/qr-code`)}>
      {code ? <QrCode text={code.value} /> : <QELShimmerPlaceholder shimmerStyle={styles.codePlace} />}
      <QELText style={styles.codeText} testID={tID(`${id}/qr-code-text`)}>
        {code?.value ?? ' '}
      </QELText>
    </View>
  );
};
