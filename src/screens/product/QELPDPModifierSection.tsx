import { Fragment, memo, useState } from 'react';
import { type HostInstance, View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { brandNames } from '@/config/appConstants';
import { useTranslation } from '@/i18n/translate';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';
import { OptionRow } from './OptionRow';
import { QuantityRow } from './QuantityRow';
import { SecondProtein } from './SecondProtein';
import { SectionHeader } from './SectionHeader';
import type { ModifierSection } from './sections';

/** What all sections of a page share. */
export interface SectionPage {
  /** Marks missing choices. */
  isRefused: boolean;
  onToggle: (key: string) => void;
  onCount: (key: string, by: 1 | -1) => void;
  /** Receives the view of each section, to scroll to it. */
  onPlace: (key: string, place: HostInstance | null) => void;
  /** The screen name for analytics; the product page's by default. */
  screenName?: string;
}

interface ListProps {
  sections: readonly ModifierSection[];
  page: SectionPage;
  /** The option that opens these sections; by default those that are always visible. */
  by?: string;
  isInset?: boolean;
}

/** A list of sections, each followed by those that its options open. */
export const SectionList = ({ sections, page, by = '', isInset = false }: ListProps) =>
  sections
    .filter(({ key, kind }) => (kind === 'listed' || kind === 'offer') && key.split(',').slice(0, -1).join() === by)
    .map((section, place) => (
      <QELPDPModifierSection
        // the group's id instead of the section's key, so that the next taco of a pack reuses the rendered sections
        key={section.group.id}
        section={section}
        opened={sections.filter(({ key }) => section.options.some((option) => key.startsWith(`${option.key},`)))}
        page={page}
        isFirst={place === 0}
        isInset={isInset}
      />
    ));

interface Props {
  section: ModifierSection;
  /** All sections that its options open, directly and indirectly. */
  opened: readonly ModifierSection[];
  page: SectionPage;
  isFirst: boolean;
  /** It belongs to an option above it. */
  isInset: boolean;
}

const isSame = (one: ModifierSection, other?: ModifierSection) =>
  one.key === other?.key &&
  one.group === other.group &&
  one.options.every(({ quantity }, place) => quantity === other.options[place]?.quantity);

/** Every change creates new section objects, most of them with the same content as before. */
const hasSame = (before: Props, now: Props) =>
  before.page === now.page &&
  before.opened.length === now.opened.length &&
  isSame(before.section, now.section) &&
  before.opened.every((section, place) => isSame(section, now.opened[place]));

/** A group of options, rendered again only when something in it changes. */
const QELPDPModifierSection = memo(({ section, opened, page, isFirst, isInset }: Props) => {
  const { theme } = useTheme();
  const styles = qelPDPModifierSectionStyle(theme);
  const { t } = useTranslation();
  const { key, kind, group, options, isMissing, isChooseOne, isFull } = section;
  // the smoothie brand's sections start closed, except for the first
  const isFolding = checkAppBrandName(brandNames.pomelin) && !isInset;
  const [isUnfolded, setUnfolded] = useState(isFirst || !isFolding);
  const isMarked = isMissing && page.isRefused;
  const isOpen = isUnfolded || isMarked;

  const [only] = options;
  if (kind === 'offer' && only)
    return (
      <SecondProtein section={section} onToggle={page.onToggle}>
        <SectionList sections={opened} by={only.key} page={page} />
      </SecondProtein>
    );
  const hasPicture = options.some(({ choice }) => choice.images.length > 0);

  const clear = () => {
    for (const { key, quantity } of options) if (quantity > 0) page.onToggle(key);
  };
  return (
    <View
      ref={(view) => page.onPlace(key, view)}
      role={isChooseOne ? 'radiogroup' : 'group'}
      aria-label={group.name}
      tabIndex={-1}
      style={[styles.container, isInset && styles.inset]}
    >
      <SectionHeader
        section={section}
        isInset={isInset}
        isOpen={isOpen}
        onPress={isFolding ? () => setUnfolded(!isOpen) : undefined}
      />
      {isMarked && (
        <View accessible role="alert">
          <QELText style={styles.errorTextStyle}>{t('productDetail.pleaseChooseOption')}</QELText>
        </View>
      )}
      {isOpen &&
        options.map((option) => {
          const row = { place: option.key, choice: option.choice, isFull, hasPicture };
          return (
            <Fragment key={option.choice.id}>
              {group.supportQty ? (
                <QuantityRow {...row} quantity={option.quantity} onCount={page.onCount} />
              ) : (
                <OptionRow
                  {...row}
                  isTaken={option.quantity > 0}
                  isChooseOne={isChooseOne}
                  onPress={page.onToggle}
                  screenName={page.screenName}
                />
              )}
              <SectionList sections={opened} by={option.key} page={page} isInset />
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
}, hasSame);
