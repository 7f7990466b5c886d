/*
 * Shows a titled list of addresses with one link that applies to the whole list. Without rows it
 * shows nothing, so a caller can render it unconditionally. A press on a row goes back to the
 * caller with the complete row, and analytics learns only whether the address was saved or recent.
 * The rows are masked by `PrivacyView`, the title and the link are not.
 */
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { PrivacyView } from '@/platform/PrivacyView';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { addressListStyles } from '@/styles/address';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { AddressRow } from '@/utils/address';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELText } from '../QELText';

interface Props {
  /**
   * Already translated by the caller, unlike the link's title, which is a key because the click
   * name comes from it, too.
   */
  title: string;
  /** A link for the whole list. */
  link: { title: ClickKey; onPress: () => void; accessibilityLabel: string; testID: string };
  /**
   * Each `id` serves as React's key, so it must be unique within the list.
   */
  rows: readonly AddressRow[];
  onPress: (row: AddressRow) => void;
  testIDs?: { title?: string };
}

/** A list of saved or recently searched addresses. */
export const QELSavedAddressList = ({ title, link, rows, onPress, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = addressListStyles(theme);
  const { t } = useTranslation();
  // Stands after the hooks, because React needs the same hooks in every render, also when the list
  // becomes empty after a press on its link.
  if (!rows.length) return null;
  return (
    <View>
      <View style={styles.head}>
        <QELText accessibilityRole="header" style={styles.title} testID={testIDs?.title}>
          {title}
        </QELText>
        <Pressable
          role="button"
          aria-label={link.accessibilityLabel}
          onPress={() => {
            // The caller's action comes first, and the click is reported afterwards.
            link.onPress();
            analyticsClick(clickName(link.title), eventsConstants.screenName.selectLocation);
          }}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          testID={link.testID}
        >
          <QELText style={styles.linkText}>{t(link.title)}</QELText>
        </Pressable>
      </View>
      <PrivacyView privacy="mask">
        {rows.map((row) => (
          <QELSavedAddressItem key={row.id} listItem={row} onPress={() => onPress(row)} />
        ))}
      </PrivacyView>
    </View>
  );
};

/**
 * One row of the list. With a `placeHolder` that is the prominent text and the address goes below
 * it; without one the address itself takes the prominent style. The label for screen readers joins
 * the same texts and adds which kind of address it is.
 */
const QELSavedAddressItem = ({ listItem: row, onPress }: { listItem: AddressRow; onPress: () => void }) => {
  const { theme } = useTheme();
  const styles = addressListStyles(theme);
  const { t } = useTranslation();
  // Puts the second address line first: "Apt 4" and "12 Main Street" become "Apt 4, 12 Main
  // Street". A recent address has no `saved`, and the filter then prevents a leading comma.
  const line = [row.saved?.address.address2, row.name].filter(Boolean).join(', ');
  return (
    <Pressable
      role="button"
      aria-label={[
        row.placeHolder,
        line,
        t(row.saved ? 'accessiblityLabel.savedAddressItem' : 'accessiblityLabel.suggestionRowItem'),
      ]
        .filter(Boolean)
        .join(', ')}
      onPress={() => {
        onPress();
        // do not send the address itself
        analyticsClick(row.saved ? 'saved address' : 'recent address', eventsConstants.screenName.address);
      }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={tID('qelsavedaddressitem/saved-address-list')}
    >
      <Icon name={row.icon} width={24} height={24} fill={look(theme).subtle} />
      <View style={styles.texts}>
        {!!row.placeHolder && <QELText style={styles.name}>{row.placeHolder}</QELText>}
        <QELText style={row.placeHolder ? styles.line : styles.name} numberOfLines={1}>
          {line}
        </QELText>
      </View>
    </Pressable>
  );
};
