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

/** What all sections of a page have in common. */
export interface SectionPage {
  /** What is missing is marked. */
  isRefused: boolean;
  onToggle: (key: string) => void;
  onCount: (key: string, by: 1 | -1) => void;
  /** Told where each section stands. */
  onPlace: (key: string, place: HostInstance | null) => void;
  /** In whose name a press of a choice is reported, if not in that of a dish's page. */
  screenName?: string;
}

interface ListProps {
  sections: readonly ModifierSection[];
  page: SectionPage;
  /** The option that opens them; without one, those that are always there. */
  by?: string;
  isInset?: boolean;
}

/** Sections one below the other, each with those that its options open. */
export const SectionList = ({ sections, page, by = '', isInset = false }: ListProps) =>
  sections
    .filter(({ key, kind }) => (kind === 'listed' || kind === 'offer') && key.split(',').slice(0, -1).join() === by)
    .map((section, place) => (
      <QELPDPModifierSection
        // not its own key: the next taco of a pack asks for the same, and only what differs is drawn again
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
  /** All that its options open, and the options of those. */
  opened: readonly ModifierSection[];
  page: SectionPage;
  isFirst: boolean;
  /** It belongs to the option above it. */
  isInset: boolean;
}

const isSame = (one: ModifierSection, other?: ModifierSection) =>
  one.key === other?.key &&
  one.group === other.group &&
  one.options.every(({ quantity }, place) => quantity === other.options[place]?.quantity);

/** Every choice makes new sections, most of them like the last ones. */
const hasSame = (before: Props, now: Props) =>
  before.page === now.page &&
  before.opened.length === now.opened.length &&
  isSame(before.section, now.section) &&
  before.opened.every((section, place) => isSame(section, now.opened[place]));

/** A group of options, drawn again only when something in it has changed. */
const QELPDPModifierSection = memo(({ section, opened, page, isFirst, isInset }: Props) => {
  const { theme } = useTheme();
  const styles = qelPDPModifierSectionStyle(theme);
  const { t } = useTranslation();
  const { key, kind, group, options, isMissing, isChooseOne, isFull } = section;
  // the smoothie brand's lists are folded up but for the first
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
