import { type ComponentRef, type Ref, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, TextInput, useWindowDimensions, View } from 'react-native';
import { serviceConst } from '@/config/serviceConst';
import { useTranslation } from '@/i18n/translate';
import { platformName } from '@/platform/device';
import { PrivacyView } from '@/platform/PrivacyView';
import type { StoreAndPlaceSuggestions } from '@/store/location/suggestions';
import { look } from '@/styles/look';
import { qelsearchbarstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { formatTextWithEllipsis } from '@/utils/text';
import { trackLatest } from '@/utils/trackLatest';
import { Icon } from '../Icon';
import { QELErrorContainer } from '../QELErrorContainer';
import { ScreenReaderText } from '../ScreenReaderText';
import { resultsText } from './QELSuggestionList';

interface Props {
  /** The text field's own ref, for a screen that focuses it. */
  ref?: Ref<ComponentRef<typeof TextInput>>;
  /** The text in the field. The screen can set it without starting a search. */
  inputText: string;
  onChangeText: (text: string) => void;
  /** Called when the guest stops typing, presses return or clears the field. The promise resolves with the answer. */
  onSearch: (text: string) => unknown;
  /** The result of the last search. */
  result: StoreAndPlaceSuggestions;
  /** This screen searches only for addresses. */
  addressModal?: boolean;
  maxLength?: number;
}

/** The search field for restaurants and delivery addresses. */
export const QELSearchBar = ({ ref, inputText, onChangeText, onSearch, result, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = qelsearchbarstyles(theme);
  const { subtle, accent, error: red } = look(theme);
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const [isFocused, setFocused] = useState(false);
  const [startRequest] = useState(trackLatest);
  /** Whether `result` belongs to an earlier text. */
  const [isOutdated, setOutdated] = useState(false);

  const search = async (text: string) => {
    setTyped('');
    const isLatest = startRequest();
    await onSearch(text.trim());
    if (isLatest()) setOutdated(false);
  };

  // text that was typed but not yet searched for
  const [typed, setTyped] = useState('');
  if (typed && typed !== inputText) setTyped('');
  const searchTyped = useEffectEvent(() => void search(typed));
  useEffect(() => {
    if (!typed) return;
    const timer = setTimeout(searchTyped, TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [typed]);

  const change = (text: string) => {
    startRequest();
    onChangeText(text);
    setOutdated(true);
    setTyped(text);
    if (!text) void search('');
  };

  const failure = props.addressModal
    ? t('search.autoSuggestionNotWorkingForAddressModal')
    : t('search.autoSuggestionNotWorking');
  const error = isOutdated ? '' : result.isFailed ? failure : result.notFound;
  const count = isOutdated ? 0 : result.suggestions.length;
  return (
    <View style={styles.container}>
      <PrivacyView privacy="mask">
        <View style={[styles.frame, isFocused && styles.frameFocused, !!error && styles.frameError]}>
          <Icon name="search" width={18} height={18} fill={error ? red : subtle} />
          <TextInput
            ref={ref}
            accessibilityLabel={t('search.placeholderSearch')}
            placeholder={t('search.placeholderSearch')}
            placeholderTextColor={subtle}
            value={isFocused ? inputText : shortened(inputText, width)}
            onChangeText={change}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            onSubmitEditing={() => void search(inputText)}
            returnKeyType="search"
            autoCapitalize="none"
            autoComplete="off"
            autoCorrect={false}
            // closes the phone's keyboard; in a browser the focus would be lost
            blurOnSubmit={platformName !== 'web'}
            allowFontScaling={false}
            maxLength={props.maxLength}
            selectionColor={accent}
            style={styles.textInput}
            testID={tID('qelstoresearch/street-city-state-zip')}
          />
          {!!inputText && (
            <Pressable
              role="button"
              aria-label={t('accessiblityLabel.clear')}
              onPress={() => change('')}
              style={({ pressed }) => [styles.clear, pressed && styles.pressed]}
              testID={tID('qelstoresearch/close-icon')}
            >
              <Icon name="close" width={18} height={18} fill={subtle} />
            </Pressable>
          )}
        </View>
      </PrivacyView>
      {!!error && <QELErrorContainer errorText={error} />}
      <ScreenReaderText text={count ? resultsText(count) : ''} />
    </View>
  );
};

/** Milliseconds without typing before a search starts. */
const TYPING_PAUSE = 300;

/** Android shows the end of a text that is too long for its field, so shorten it. */
const shortened = (text: string, width: number) => {
  if (platformName !== 'android') return text;
  const { searchbarAndroidMaxLength: wide, searchbarAndroidMaxLength1: usual } = serviceConst;
  const { searchbarAndroidMaxLength2: small, searchbarAndroidMaxLength3: tiny } = serviceConst;
  return formatTextWithEllipsis(text, width > 410 ? wide : width > 390 ? usual : width >= 360 ? small : tiny);
};
