/*
 * Draws a promotion as a card with picture, badge, title, button and terms, in one of two brand
 * styles. The first call to action decides whether the card is shown and whether it has a button,
 * and its link is resolved for members and guests separately. Pressing the button hands the
 * resolved target to the caller, which does the navigation or whatever else the deal needs.
 */
import { View } from 'react-native';
import { PromotionTerms } from '@/components/menu/PromotionTerms';
import { findPromotionTarget, isPromotionForGuests, type PromotionTarget } from '@/components/menu/promotion';
import { Picture } from '@/components/Picture';
import { QELButton } from '@/components/QELButton';
import { QELPdpBadge } from '@/components/QELPdpBadge';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useIsMember } from '@/hooks/useIsMember';
import { useTranslation } from '@/i18n/translate';
import { Gradient } from '@/platform/Gradient';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { heroColours, qelmenupromotion } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { HeroPromoModule } from '@/types/content';
import { tID } from '@/utils/testId';

interface Props {
  promotion: HeroPromoModule;
  onUseDeal: (target: PromotionTarget) => void;
}

/** The promotion above the menu. Without a target it has no button. */
export const QELMenuPromotion = ({ promotion, onUseDeal }: Props) => {
  const { theme } = useTheme();
  const styles = qelmenupromotion(theme);
  const { t } = useTranslation();
  // Selects the brand's style throughout: the grill card has a gradient over the picture and takes
  // the first entry of badge, the other card has a description line and uses badgeLabel.
  const isGrill = checkAppBrandName('doviks');
  const { title, image, badge, badgeLabel, badgeVariant, ctas, tac, tacLink } = promotion;
  // The grill brand passes no variant, so a badgeVariant in the content has no effect on its
  // colours.
  const { ground, titleText, text, button, onButton } = heroColours(theme, isGrill ? undefined : badgeVariant);
  const isMember = useIsMember();
  // Undefined if ctas is empty, hence the optional access to its link and text below.
  const [action] = ctas;
  // Must stay below the hooks. If membership changes while the card is mounted, an earlier return
  // would change the number of hooks called and React would fail.
  if (isMember && isPromotionForGuests(action?.deeplink)) return null;
  // Without a target the button is left out, while the rest of the card remains.
  const target = findPromotionTarget(action?.deeplink, isMember);
  const testIDs = isGrill ? grillTestIDs : smoothieTestIDs;
  return (
    <View style={[styles.bannerContainer, { backgroundColor: ground }]} testID={testIDs.card}>
      <Picture uri={image.file.url} isDish={!isGrill} style={styles.picture} />
      {isGrill && <Gradient horizontal colors={[ground, 'transparent']} stops={[0.26, 1]} style={styles.overlay} />}
      <View style={styles.content}>
        <QELPdpBadge
          text={isGrill ? badge[0] : badgeLabel}
          viewStyle={styles.badge}
          testIDs={{ text: testIDs.badge }}
        />
        <QELText accessibilityRole="header" style={[styles.titleText, { color: titleText }]} testID={testIDs.title}>
          {title}
        </QELText>
        {!isGrill && (
          <QELText
            style={[styles.text, { color: text }]}
            testID={tID('qelsinglecardmodulewrapper/testMessagePromotion')}
          >
            {t('accessiblityLabel.heroPromotionDescription')}.
          </QELText>
        )}
        {target && (
          <QELButton
            title={action?.text || t('menu.menuPromotionCTA')}
            onPress={() => {
              // The target is a constant that was checked before the button was rendered, so it is
              // defined here. The click is reported under the promotion's title, not the button's
              // text.
              onUseDeal(target);
              analyticsClick(title, eventsConstants.screenName.menu);
            }}
            containerStyle={[styles.buttonContainer, { backgroundColor: button }]}
            titleStyle={{ color: onButton }}
            testID={testIDs.button}
          />
        )}
        <PromotionTerms text={tac} link={tacLink} style={{ color: text }} />
      </View>
    </View>
  );
};

/**
 * Both sets need the same keys, since the component picks one and reads it without checking the
 * brand again.
 */
const grillTestIDs = {
  card: tID('qelmenupromotion'),
  badge: tID('qelmenupromotion/badge'),
  title: tID('qelmenupromotion/menuTitle'),
  button: tID('qelmenupromotion/useDeal'),
};

const smoothieTestIDs = {
  card: tID('qelsinglecarduimodule/container'),
  badge: tID('qelsinglecardmodulewrapper/expiringSoon'),
  title: tID('qelsinglecardmodulewrapper/title'),
  button: tID('qelsinglecardmodulewrapper/buttonText'),
};
