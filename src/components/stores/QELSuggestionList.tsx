/*
 * Shows how many suggestions were found, then one pressable row for each, in the order received. A
 * press goes from the row to the list, which hands the whole suggestion to the caller and then
 * reports the click. Restaurants are told from addresses by whether they have a `locationName`,
 * both for the report and for the two lines of a row.
 */
import { Pressable, ScrollView } from 'react-native';
import { useIgnoreSecondTap } from '@/hooks/secondTap';
import { t } from '@/i18n/translate';
import { PrivacyView } from '@/platform/PrivacyView';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { searchsuggetionstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import type { SearchSuggestion } from '@/types/places';
import { tID } from '@/utils/testId';
import { BottomInset } from '../BottomInset';
import { QELText } from '../QELText';

interface Props {
  /**
   * The ids serve as React keys, so they must differ within one list. An empty list still shows
   * its heading, with the count 0 and the plural word.
   */
  searchResults: readonly SearchSuggestion[];
  handleSuggestionClick: (suggestion: SearchSuggestion) => void;
}

/** "5 results". */
export const resultsText = (count: number) =>
  `${count} ${t(count === 1 ? 'locationList.result' : 'locationList.results')}`;

/** Suggestions of a search field: restaurants or addresses. */
export const QELSuggestionList = ({ searchResults, handleSuggestionClick }: Props) => {
  const { theme } = useTheme();
  const styles = searchsuggetionstyles(theme);
  // what the list has covered comes under the finger when a suggestion is pressed
  useIgnoreSecondTap(true);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.searchSuggetionContainer}
      testID={tID('qellocation/searchsuggetionlist')}
    >
      <QELText style={styles.searchsuggetionListTextStyle} testID={tID('qellocation/results')}>
        {resultsText(searchResults.length)}
      </QELText>
      <PrivacyView privacy="mask">
        {searchResults.map((suggestion) => (
          <Suggestion
            key={suggestion.id}
            suggestion={suggestion}
            onPress={() => {
              handleSuggestionClick(suggestion);
              // do not send the address itself
              const name = 'locationName' in suggestion ? suggestion.locationName : 'address suggestion';
              // A restaurant is reported by its name, an address only by the fixed text.
              analyticsClick(name, eventsConstants.screenName.selectLocation);
            }}
          />
        ))}
      </PrivacyView>
      <BottomInset />
    </ScrollView>
  );
};

const Suggestion = ({ suggestion, onPress }: { suggestion: SearchSuggestion; onPress: () => void }) => {
  const { theme } = useTheme();
  const styles = searchsuggetionstyles(theme);
  // An address is split at its first comma: "12 Alder Street, Larkfield, NE 68001" gives "12 Alder
  // Street" and "Larkfield, NE 68001". Without a comma, the first pattern changes nothing and the
  // second removes everything, so the whole text is the name and the second line is left out.
  const [name, address] =
    'locationName' in suggestion
      ? [suggestion.locationName, suggestion.locationAddress]
      : [suggestion.name.replace(/,.*/, ''), suggestion.name.replace(/^[^,]*,?\s*/, '')];
  return (
    <Pressable
      role="button"
      aria-label={suggestion.name}
      onPress={onPress}
      style={({ pressed }) => [styles.searchItemStyle, pressed && styles.pressed]}
    >
      <QELText style={styles.locationNameStyle} numberOfLines={1}>
        {name}
      </QELText>
      {!!address && (
        <QELText style={styles.addressStyle} numberOfLines={1}>
          {address}
        </QELText>
      )}
    </Pressable>
  );
};
