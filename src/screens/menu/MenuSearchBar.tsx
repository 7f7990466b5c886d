/*
 * Draws a controlled search field: the parent owns the text and the search, and the bar itself
 * remembers only whether it has the focus. Each change of the text goes up through onSearchMenu
 * and comes back as the text property.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, TextInput, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { useTranslation } from '@/i18n/translate';
import { platformName } from '@/platform/device';
import { look } from '@/styles/look';
import { qelmenusearchstyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  /**
   * Must follow what onSearchMenu reports, or typed letters would not stay in the field. The clear
   * button shows as soon as this is not empty, even for a single space.
   */
  text: string;
  /**
   * Swaps the magnifier for a spinner of the same size, 18, and marks the bar as busy for screen
   * readers. Typing stays possible meanwhile.
   */
  isSearching: boolean;
  onSearchMenu: (text: string) => void;
  /**
   * Has to empty the text itself, since the bar does not call onSearchMenu with an empty string.
   */
  onClearMenu: () => void;
}

/** The search field of the menu. */
export const MenuSearchBar = ({ text, isSearching, onSearchMenu, onClearMenu }: Props) => {
  const { theme } = useTheme();
  const styles = qelmenusearchstyle(theme);
  const { subtle, accent } = look(theme);
  const { t } = useTranslation();
  const [isFocused, setFocused] = useState(false);
  return (
    <View aria-busy={isSearching} style={[styles.container, isFocused && styles.focused]}>
      {isSearching ? (
        <ActivityIndicator size={18} color={accent} />
      ) : (
        <Icon name="search" width={18} height={18} fill={subtle} />
      )}
      <TextInput
        accessibilityLabel={PLACEHOLDER}
        placeholder={PLACEHOLDER}
        placeholderTextColor={subtle}
        value={text}
        onChangeText={onSearchMenu}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        returnKeyType="search"
        autoCorrect={false}
        // closes the phone's keyboard; in a browser the focus would be lost
        blurOnSubmit={platformName !== 'web'}
        autoComplete="off"
        allowFontScaling={false}
        selectionColor={accent}
        style={styles.textInput}
        testID={tID('menu-search-input')}
      />
      {!!text && (
        <Pressable
          role="button"
          aria-label={t('accessiblityLabel.clear')}
          onPress={onClearMenu}
          style={({ pressed }) => [styles.clear, pressed && styles.pressed]}
          testID={tID('clear-button')}
        >
          <Icon name="close" width={18} height={18} fill={subtle} />
        </Pressable>
      )}
    </View>
  );
};

/** The same in both brands. */
const PLACEHOLDER = 'Search Menu';
