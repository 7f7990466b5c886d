/*
 * Shows the message that the restaurant's labels hold for the order's handoff mode, under a header
 * for that mode. Without a message it renders nothing, so a parent can place it unconditionally.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { HandoffMode } from '@/types/cart';
import type { StoreLabel } from '@/types/store';
import { getInstructionHeader, getInstructionMessage } from '@/utils/instructions';
import { tID } from '@/utils/testId';

/** The restaurant's instructions for picking up the order, if it has any. */
export const QELInstruction = ({ mode, labels }: { mode: HandoffMode; labels: readonly StoreLabel[] }) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  // The mode selects both the message and the header, so the two belong together. Curbside orders
  // get an extra note above the header.
  const message = getInstructionMessage(labels, mode);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (!message) return null;
  return (
    <View style={[styles.part, styles.partAbove]} testID="qelinstruction/Container">
      {mode === 'curbside' && <QELText style={styles.pleaseNote}>{t('checkout.pleaseNote')}</QELText>}
      <QELText accessibilityRole="header" style={styles.locationTitle} testID={tID('qelinstruction/pickupType')}>
        {getInstructionHeader(mode)}
      </QELText>
      <QELText style={styles.text} testID={tID('qelinstruction/instruction')}>
        {message}
      </QELText>
    </View>
  );
};
