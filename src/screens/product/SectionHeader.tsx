/*
 * Draws the title of a section and its rule for choices, in one of two forms. Without onPress it
 * is a plain row; with it, a button with an arrow that tells whether the section is open. Both
 * forms share the same title and requirement elements, so their texts and test IDs cannot drift
 * apart.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { look } from '@/styles/look';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { isRequired, requirementText } from './choiceTexts';
import type { ModifierSection } from './sections';

interface Props {
  section: ModifierSection;
  isInset: boolean;
  isOpen: boolean;
  /** Opens and closes the section, if it can be closed. */
  onPress?: () => void;
}

/** The title of a section with its required number of choices. */
export const SectionHeader = ({ section, isInset, isOpen, onPress }: Props) => {
  const { theme } = useTheme();
  const styles = qelPDPModifierSectionStyle(theme);
  // The title is a header only in the plain row. In the other form the View around the button has
  // the heading role, and a second one inside would be announced twice.
  const title = (
    <QELText
      accessibilityRole={onPress ? undefined : 'header'}
      style={[styles.proteinText1, isInset && styles.insetTitle]}
      testID={tID(
        section.group.supportQty ? 'qelpdpmodifiersection/combo-modifierTitle' : 'qelpdpmodifiersection/modifierTitle',
      )}
    >
      {section.group.name}
    </QELText>
  );
  const requirement = (
    <QELText
      style={section.isMissing ? styles.requiredText : styles.subText}
      testID={tID(requirementTestID(section.group))}
    >
      {requirementText(section)}
    </QELText>
  );
  if (!onPress)
    return (
      <View style={styles.styleAccordian}>
        {title}
        {requirement}
      </View>
    );
  return (
    <View role="heading">
      <Pressable role="button" aria-expanded={isOpen} onPress={onPress} style={styles.styleAccordian}>
        {title}
        {requirement}
        <Icon name={isOpen ? 'dropup-icon' : 'dropdown-icon'} width={24} height={24} fill={look(theme).ink} />
      </Pressable>
    </View>
  );
};

/**
 * The order counts: a pack group gets the combo ID even if it is required as well. A group without
 * any rule ends up with the last ID.
 */
const requirementTestID = (group: ModifierSection['group']) => {
  if (group.supportQty) return 'qelpdpmodifiersection/combo-modifierSubtitle';
  return isRequired(group) ? 'qelpdpmodifiersection/modifierSubtitle' : 'qelpdpmodifiersection/chooseUpto6';
};
