/*
 * Shows a campaign that arrives complete in the route's params, so nothing is loaded here. A
 * picture and a gradient come first, then a scrolling column with the texts, the button and the
 * terms, and last the close button, which therefore lies over the column and stays put while it
 * scrolls. The main button leads to the home or the menu tab, depending on a flag in the cart's
 * state; the close button goes to QELMenu.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { Pressable, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/Icon';
import { PromotionTerms } from '@/components/menu/PromotionTerms';
import { Picture } from '@/components/Picture';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { navigate, navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { Gradient } from '@/platform/Gradient';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { campaignBackground, qelcampaignpromotionalbanerstyle } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';

/** The full page of the campaign. */
export const QELCampaignPromotionalBaner = () => {
  const { theme } = useTheme();
  const styles = qelcampaignpromotionalbanerstyle(theme);
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  // Whoever navigates here has to pass the whole campaign. Its ctas may be an empty array but not
  // absent, because the first entry is looked up without a check on the array.
  const { params: campaign } = useRoute<RouteProp<RouteParams, 'QELCampaignPromotionalBaner'>>();
  const { title, fullScreenTitle, description, expirationDate, ctas, tac, backgroundTakeoverImage } = campaign;
  const mustAsk = useAppSelector(({ cartReducer }) => cartReducer.isStartOrder);
  const start = () => {
    // While isStartOrder is set, the home tab is opened with startsOrder, so that the request
    // travels with the navigation; otherwise the menu opens directly.
    if (mustAsk) navigateToTab('home', { startsOrder: true });
    else navigateToTab('menu');
    // Both branches reach this call, so the click is reported wherever the button led.
    analyticsClick('CampaignPromotionalBaner', eventsConstants.screenName.home);
  };
  // The insets are added to fixed distances to keep clear of notches and system bars: with a top
  // inset of 47 the close button sits at 59 and the text starts at 119. An empty fullScreenTitle
  // falls back to title. For 'doviks' the expiration date is printed as it comes, for other brands
  // a translated word goes before it.
  return (
    <View style={styles.page}>
      <Picture uri={backgroundTakeoverImage.file.url} style={styles.picture} />
      <Gradient colors={['transparent', campaignBackground(theme)]} stops={[0.3, 0.74]} style={styles.linearGradient} />
      <ScrollView
        bounces={false}
        contentContainerStyle={[styles.viewContentBtm, { paddingTop: top + 72, paddingBottom: bottom + 24 }]}
      >
        <QELText accessibilityRole="header" style={[styles.textTitle, !ctas[0]?.text && styles.descriptionContent]}>
          {fullScreenTitle || title}
        </QELText>
        {!!description && <QELText style={styles.textDescription}>{description}</QELText>}
        {!!expirationDate && (
          <QELText style={styles.textDate}>
            {checkAppBrandName('doviks') ? expirationDate : `${t('deals.expires')} ${expirationDate}`}
          </QELText>
        )}
        {!!ctas[0]?.text && (
          <QELButton title={ctas[0].text} onPress={start} containerStyle={styles.btnContent} testID="menu" />
        )}
        <PromotionTerms text={tac} style={styles.textTremsConditions} />
      </ScrollView>
      <Pressable
        role="button"
        aria-label={t('accessiblityLabel.close')}
        onPress={() => navigate('QELMenu')}
        style={({ pressed }) => [styles.viewTouchBurgerBtn, { top: top + 12 }, pressed && styles.pressed]}
        testID="burger-button"
      >
        <Icon name="cancel-icon" width={24} height={24} fill={theme.colors.white} />
      </Pressable>
    </View>
  );
};
