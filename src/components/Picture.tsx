import { Image } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { pictureStyles } from '@/styles/loading';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { ensureHTTPS } from '@/utils/text';
import { Icon } from './Icon';
import { QELText } from './QELText';

interface Props {
  /** The address as the service sends it. */
  uri?: string;
  /** Sets the size, which does not depend on the picture. */
  style: StyleProp<ViewStyle>;
  /** Shows a whole dish on one of the brand's colours. Other pictures fill the area. */
  isDish?: boolean;
  /** There is enough room for a text if the picture is missing. */
  isLarge?: boolean;
  /** The message says that there is no picture. */
  testIDs?: { message?: string };
}

export const Picture = ({ uri = '', style, isDish = false, isLarge = false, testIDs }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const [failed, setFailed] = useState('');
  // each answer can have another signature in the same address: do not load the picture again
  const [address, setAddress] = useState(uri);
  if (address !== uri && (failed === address || unsigned(address) !== unsigned(uri))) setAddress(uri);
  const isMissing = !address || failed === address;
  return (
    <View
      aria-hidden
      style={[
        pictureStyles(theme).frame,
        isDish && { backgroundColor: pickColour(look(theme).behindDishes, unsigned(uri)) },
        style,
        isMissing && pictureStyles(theme).empty,
      ]}
    >
      {isMissing ? (
        <>
          <Icon name="image-unavailable" width={isLarge ? 48 : 24} height={isLarge ? 48 : 24} />
          {isLarge && (
            <QELText style={pictureStyles(theme).note} testID={testIDs?.message}>
              {t('productDetail.imagenotAvaialabe')}
            </QELText>
          )}
        </>
      ) : (
        <Image
          source={ensureHTTPS(address)}
          recyclingKey={address}
          accessibilityLabel=""
          contentFit={isDish ? 'contain' : 'cover'}
          transition={150}
          onError={() => setFailed(address)}
          style={isDish ? styles.dish : styles.whole}
        />
      )}
    </View>
  );
};

const unsigned = (uri: string) => uri.replace(/\?.*/, '');

/** Picks a colour that is always the same for a picture, wherever it is served from. */
const pickColour = (colours: readonly string[], uri: string) => {
  const name = uri.slice(uri.lastIndexOf('/'));
  const sum = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  return colours[sum % colours.length];
};

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%' },
  /** Absolute, because on phones a parent without a height would otherwise grow with it. */
  dish: { position: 'absolute', width: '84%', height: '84%' },
});
