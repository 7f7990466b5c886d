/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { QELText } from '@/components/QELText';
import { home, keys } from '@/config/appConstants';
import { useIsMember } from '@/hooks/useIsMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useTextWithPauseDate } from '@/hooks/useTextWithPauseDate';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { HomeTemplate } from '@/types/content';
import { getData } from '@/utils/storage';
import { tID } from '@/utils/testId';
import { typeRamp } from './theme';
import { useTranslation } from './translate';

/** Says until when the rewards programme is paused, on the picture of the home page's campaign. */
export const QELLoyaltyMaintenance = () => {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { top } = useSafeAreaInsets();
  const { backHandler } = useNavigations();
  const isMember = useIsMember();
  // An empty string means no picture: the page then shows only the shade and the texts.
  const [picture, setPicture] = useState('');

  // Members and guests have separate stored templates, so the picture is looked up again when the
  // user signs in or out.
  useEffect(() => {
    // The second handler covers a failed read, text that is not JSON and a campaign without the
    // expected image fields. The page then falls back to no picture instead of leaving a rejected
    // promise unhandled.
    void findCampaignPicture(isMember ? keys.loginModulManifest : keys.guestModulManifest).then(setPicture, () =>
      setPicture(''),
    );
  }, [isMember]);

  const white = { color: theme.colors.white, textAlign: 'center' } as const;
  // Later siblings are painted over earlier ones, so the order has to stay picture, shade, then
  // button and texts. useTextWithPauseDate is a hook called inside this markup: do not make its
  // text conditional or add an early return above.
  return (
    <View style={styles.page}>
      {!!picture && <Picture uri={picture} style={StyleSheet.absoluteFill} />}
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <Pressable
        role="button"
        aria-label={t('accessiblityLabel.close')}
        onPress={backHandler}
        testID={tID('burger-button')}
        style={[styles.close, { marginTop: top, backgroundColor: look(theme).ink }]}
      >
        <Icon name="close" width={24} height={24} fill={theme.colors.white} />
      </Pressable>
      <View style={styles.texts}>
        <QELText style={[typeRamp.headLine2, white]} accessibilityRole="header">
          {t('maintenanceMessage.homePageMsg')}
        </QELText>
        <QELText style={[typeRamp.body2SemiBold, white]}>
          {useTextWithPauseDate(t('maintenanceMessage.homePageDesc'))}
        </QELText>
      </View>
    </View>
  );
};

/** The campaign's picture in the home page that is stored on this device; empty if there is none. */
const findCampaignPicture = async (manifest: string) => {
  // With nothing stored, '{}' is parsed instead. It has no modules, which is why the type is
  // Partial and why the lookups below end in an empty string.
  const template: Partial<HomeTemplate> = JSON.parse((await getData(manifest)) ?? '{}');
  // Takes the first module whose `ui` equals home.modal; later ones are ignored.
  const campaign = template.modules?.find((module) => module.ui === home.modal);
  return campaign?.backgroundTakeoverImage.file.url ?? '';
};

/**
 * The picture and the shade are positioned absolutely and take no space, so space-between acts on
 * the other two children: the button goes to the top, the texts to the bottom. A radius of 24 on a
 * 48 square makes the button round.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', padding: 20 },
  shade: { backgroundColor: '#000000B3' },
  close: {
    alignSelf: 'flex-end',
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { gap: 12, marginBottom: '13%' },
});
