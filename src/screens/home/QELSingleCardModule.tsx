/*
 * Turns a deal module into a card. The wording comes from dealTexts, which may also decide that
 * there is nothing to show, and the colours from dealColours, by the module's style. The brand
 * then selects between two ways to handle long texts and between two rules for the link to more
 * deals. Both the button and that link go through one helper, which runs the parent's callback and
 * then reports the click.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { PromotionTerms } from '@/components/menu/PromotionTerms';
import { ExpandableText } from '@/components/offers/ExpandableText';
import { Picture } from '@/components/Picture';
import { QELButton } from '@/components/QELButton';
import { QELPdpBadge } from '@/components/QELPdpBadge';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { dealColours, dealsStyle } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import type { SingleCardModule } from '@/types/content';
import { tID } from '@/utils/testId';
import { dealTexts } from './dealTexts';

interface Props {
  /**
   * Its entity list holds the deals: dealTexts takes the first one, while the length of the list
   * decides on the link and its count.
   */
  module: SingleCardModule;
  /** Without it the card has no button. */
  onPress?: () => void;
  /**
   * Giving this is not enough for the link to appear, as the number of deals must also pass the
   * brand's limit.
   */
  onViewAll?: () => void;
}

/** The promotion of a deal. */
export const QELSingleCardModule = ({ module, onPress, onViewAll }: Props) => {
  const { theme } = useTheme();
  const styles = dealsStyle(theme);
  const { t } = useTranslation();
  const { icon, heading, celebration, ctas, entity, tac } = module;
  // No texts means that the title depends on a deal and the list is empty, so the card vanishes.
  // The hooks stand above the return because they have to run in the same order on every render.
  const texts = dealTexts(module);
  if (!texts) return null;
  const { ground, titleText, text, button, onButton } = dealColours(theme, module.style);
  const color = { color: text };
  // Builds a handler and does not act itself, so it can be called while rendering. The action
  // button passes its visible label as the name, so a new label in the content also changes the
  // name that is reported; the link passes a fixed one.
  const press = (name: string, act: () => void) => () => {
    act();
    analyticsClick(name, eventsConstants.screenName.home);
  };
  // A missing entry and an empty text both end up as '', which leaves the button out.
  const action = ctas[0]?.text ?? '';
  const isGrill = checkAppBrandName('doviks');
  // False for 'doviks', and filter then drops it along with its space. Elsewhere three deals put a
  // 3 between the two translated parts.
  const count = !isGrill && entity.length;
  const viewAllText = [t('home.viewAllText'), count, t('home.dealsText')].filter(Boolean).join(' ');
  // With 'doviks' the title has no line limit and the description can be expanded; other brands
  // cut them at two and three lines. An icon takes the place of both the heading and the gift
  // mark, which appear just when there is none. With exactly one deal the link shows for 'doviks',
  // whose limit is 0, but not for the others, whose limit is 1.
  return (
    <View
      style={[styles.card, { backgroundColor: ground }]}
      testID={tID(isGrill ? 'qelsinglecardmodule/container' : 'qelsinglecarduimodule/container')}
    >
      <View style={styles.top}>
        <View style={styles.texts}>
          <QELPdpBadge
            text={texts.badge}
            viewStyle={styles.badge}
            testIDs={{ text: tID('qelsinglecardmodulewrapper/expiringSoon') }}
          />
          {!icon && !!heading && (
            <QELText style={[styles.headerStyle, color]} testID={tID('qelsinglecardmodulewrapper/headerTitle')}>
              {heading}
            </QELText>
          )}
          <QELText
            accessibilityRole="header"
            numberOfLines={isGrill ? undefined : 2}
            style={[styles.textTitle, { color: titleText }]}
            testID={tID('qelsinglecardmodulewrapper/title')}
          >
            {texts.title}
          </QELText>
          {!!texts.expiry && (
            <QELText style={[styles.linkText, color]} testID={tID('qelsinglecardmodulewrapper/birthdayMessage')}>
              {texts.expiry}
            </QELText>
          )}
          {isGrill ? (
            <ExpandableText
              letterWidth={6.7}
              style={[styles.textMessagesPromotion, color]}
              linkStyles={{ containerStyle: styles.more, titleStyle: color }}
              testIDs={{ more: tID('qeldealdetailmodal/show-less-more') }}
            >
              {texts.description}
            </ExpandableText>
          ) : (
            !!texts.description && (
              <QELText
                numberOfLines={3}
                style={[styles.textMessagesPromotion, color]}
                testID={tID('qelsinglecardmodulewrapper/testMessagePromotion')}
              >
                {texts.description}
              </QELText>
            )
          )}
        </View>
        {icon ? (
          <Picture uri={icon.file.url} style={styles.icon} />
        ) : (
          celebration && (
            <View style={styles.mark}>
              <Icon name="gift-icon" width={64} height={64} fill={text} />
            </View>
          )
        )}
      </View>
      <View style={styles.actions}>
        {onPress && !!action && (
          <QELButton
            title={action}
            onPress={press(action, onPress)}
            containerStyle={[styles.button, { backgroundColor: button }]}
            titleStyle={[styles.buttonTitle, { color: onButton }]}
            testID={tID('qelsinglecardmodulewrapper/ctaBtn')}
          />
        )}
        {onViewAll && entity.length > (isGrill ? 0 : 1) && (
          <Pressable
            role="link"
            onPress={press(clickName('home.viewAllText'), onViewAll)}
            style={({ pressed }) => [styles.link, pressed && styles.pressed]}
            testID={tID('qelsinglecardmodulewrapper/viewAll')}
          >
            <QELText style={[styles.linkText, color]}>{viewAllText}</QELText>
            <Icon name="chevron-right" width={16} height={16} fill={text} />
          </Pressable>
        )}
      </View>
      <PromotionTerms text={tac} style={color} testIDs={{ text: tID('qelsinglecardmodulewrapper/tncString') }} />
    </View>
  );
};
