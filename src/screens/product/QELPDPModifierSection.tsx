import { Fragment, memo, useState } from 'react';
import { type HostInstance, View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { OptionRow } from './OptionRow';
import { QuantityRow } from './QuantityRow';
import { SecondProtein } from './SecondProtein';
import { SectionHeader } from './SectionHeader';
import type { ModifierSection } from './sections';

export interface SharedSectionProps {
  isMissingMarked: boolean;
  onToggle: (key: string) => void;
  onQuantityChange: (key: string, by: 1 | -1) => void;
  /** Receives the view of each section, to scroll to it. */
  onSectionView: (key: string, view: HostInstance | null) => void;
  /** The screen name for analytics; the product page's by default. */
  screenName?: string;
}

interface ListProps {
  sections: readonly ModifierSection[];
  shared: SharedSectionProps;
  /** The key of the option that opens these sections; by default those that are always visible. */
  parentKey?: string;
  isInset?: boolean;
}

/** A list of sections, each followed by those that its options open. */
export const SectionList = ({ sections, shared, parentKey = '', isInset = false }: ListProps) =>
  sectionsBelow(parentKey, sections).map((section, index) => (
    <QELPDPModifierSection
      // the group's id instead of the section's key, so that the next taco of a pack reuses the rendered sections
      key={section.group.id}
      section={section}
      childSections={sections.filter(({ key }) => section.options.some((option) => key.startsWith(`${option.key},`)))}
      shared={shared}
      isFirst={index === 0}
      isInset={isInset}
    />
  ));

/**
 * The sections that an option opens. A section that the list does not show, such as the sizes, is replaced by those that
 * its own options open.
 */
const sectionsBelow = (parentKey: string, sections: readonly ModifierSection[]): ModifierSection[] =>
  sections
    .filter(({ key }) => key.split(',').slice(0, -1).join() === parentKey)
    .flatMap((section) =>
      section.kind === 'listed' || section.kind === 'offer'
        ? section
        : section.options.flatMap(({ key }) => sectionsBelow(key, sections)),
    );

interface Props {
  section: ModifierSection;
  /** All sections that its options open, directly and indirectly. */
  childSections: readonly ModifierSection[];
  shared: SharedSectionProps;
  isFirst: boolean;
  /** It belongs to an option above it. */
  isInset: boolean;
}

const isSameSection = (one: ModifierSection, other?: ModifierSection) =>
  one.key === other?.key &&
  one.group === other.group &&
  one.options.every(({ quantity }, index) => quantity === other.options[index]?.quantity);

/** Every change creates new section objects, most of them with the same content as before. */
const hasSameContent = (before: Props, now: Props) =>
  before.shared === now.shared &&
  before.childSections.length === now.childSections.length &&
  isSameSection(before.section, now.section) &&
  before.childSections.every((section, index) => isSameSection(section, now.childSections[index]));

/** A group of options, rendered again only when something in it changes. */
const QELPDPModifierSection = memo(({ section, childSections, shared, isFirst, isInset }: Props) => {
  const { theme } = useTheme();
  const styles = qelPDPModifierSectionStyle(theme);
  const { t } = useTranslation();
  const { key, kind, group, options, isMissing, isSingleChoice, isFull } = section;
  // the smoothie brand's sections start closed, except for the first
  const canFold = checkAppBrandName('pomelin') && !isInset;
  const [isOpen, setOpen] = useState(isFirst || !canFold);
  const isMarked = isMissing && shared.isMissingMarked;
  // what is missing below it can only be chosen while it is open
  if (!isOpen && (isMarked || childSections.some((section) => section.isMissing))) setOpen(true);

  const [onlyOption] = options;
  if (kind === 'offer' && onlyOption)
    return (
      <SecondProtein section={section} onToggle={shared.onToggle}>
        <SectionList sections={childSections} parentKey={onlyOption.key} shared={shared} />
      </SecondProtein>
    );
  const hasPicture = options.some(({ choice }) => choice.images.length > 0);

  const clear = () => {
    for (const { key, quantity } of options) if (quantity > 0) shared.onToggle(key);
  };
  return (
    <View
      ref={(view) => shared.onSectionView(key, view)}
      role={isSingleChoice ? 'radiogroup' : 'group'}
      aria-label={group.name}
      tabIndex={-1}
      style={[styles.container, isInset && styles.inset]}
    >
      <SectionHeader
        section={section}
        isInset={isInset}
        isOpen={isOpen}
        onPress={canFold ? () => setOpen(!isOpen) : undefined}
      />
      {isMarked && (
        <View accessible role="alert">
          <QELText style={styles.errorTextStyle}>{t('productDetail.pleaseChooseOption')}</QELText>
        </View>
      )}
      {isOpen &&
        options.map((option) => {
          const row = { optionKey: option.key, choice: option.choice, isFull, hasPicture };
          return (
            <Fragment key={option.choice.id}>
              {group.supportQty ? (
                <QuantityRow {...row} quantity={option.quantity} onQuantityChange={shared.onQuantityChange} />
              ) : (
                <OptionRow
                  {...row}
                  isSelected={option.quantity > 0}
                  isSingleChoice={isSingleChoice}
                  onPress={shared.onToggle}
                  screenName={shared.screenName}
                />
              )}
              <SectionList sections={childSections} parentKey={option.key} shared={shared} isInset />
            </Fragment>
          );
        })}
      {isOpen && group.supportQty && (
        <QELButton
          kind="link"
          title={t('productDetail.clearAll')}
          accessibilityLabel={`${t('productDetail.clearAll')}: ${group.name}`}
          disabled={section.taken === 0}
          onPress={clear}
          containerStyle={styles.clear}
          testID={tID(`qelpdpmodifiersection/combo-clear/${group.id}`)}
        />
      )}
    </View>
  );
}, hasSameContent);
