/*
 * Turns a section with a yes and a no option into a single switch. Both options are found by words
 * in their names, and the switch position follows the quantity of the yes option, so no state is
 * kept here.
 */
import { View } from 'react-native';
import { QELSwitch } from '@/components/QELSwitch';
import { QELText } from '@/components/QELText';
import { serviceConst } from '@/config/serviceConst';
import { useTranslation } from '@/i18n/translate';
import { swapStyles } from '@/styles/swaps';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import type { ModifierSection } from '../sections';

interface Props {
  section: ModifierSection;
  /**
   * Gets the key of the option to choose. Switching off sends the key of the no option, not the
   * yes key a second time.
   */
  onToggle: (key: string) => void;
}

/** Offers to split a smoothie into two cups, where that is available. */
export const SplitCup = ({ section, onToggle }: Props) => {
  const { theme } = useTheme();
  const styles = swapStyles(theme);
  const { t } = useTranslation();
  // The name is put in lower case but the word is not, so the configured words must be in lower
  // case to match. The first match wins.
  const findOption = (word: string) => section.options.find(({ choice }) => choice.name.toLowerCase().includes(word));
  const [yes, no] = [findOption(serviceConst.yesSplitCup), findOption(serviceConst.noSplitCup)];
  // Both options are needed, since the switch must have something to choose in either direction.
  // If one is absent or not available, nothing is shown.
  if (!yes?.choice.isAvailable || !no?.choice.isAvailable) return null;
  return (
    <View style={styles.splitCup}>
      <QELText style={styles.splitCupText} testID={tID('qelpdpmodifiersection/split-cups')}>
        {section.group.name}
      </QELText>
      <QELSwitch
        state={yes.quantity > 0}
        onSwitchChange={(isOn) => onToggle((isOn ? yes : no).key)}
        accessibilityLabel={t('accessiblityLabel.splitCups')}
        testID={tID('qelpdpmodifiersection/splitCups-toggel')}
      />
    </View>
  );
};
