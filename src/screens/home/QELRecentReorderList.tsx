/*
 * Shows dishes in a carousel with a note on prices below it. The list keeps no state: the dishes
 * and the ids of the busy ones come in as props, and presses go back out through onAdd and
 * onViewAll. A press on a card's button runs through the card's own handler to onAdd with the
 * whole dish, and the parent shows progress by passing that dish's id in busyIds.
 */
import { useWindowDimensions, View } from 'react-native';
import { Carousel } from '@/components/Carousel';
import { Picture } from '@/components/Picture';
import { QELDisclaimerPrice } from '@/components/price/QELDisclaimerPrice';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelrecentordersstyle } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import { choiceLine } from '@/utils/choiceRows';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { priceOfOne, type RecentDish } from './recents';

interface Props {
  /**
   * They appear in the given order. The chainproductId must be unique in the list, because it is
   * the key of a card and also decides which card looks busy.
   */
  dishes: readonly RecentDish[];
  onAdd: (dish: RecentDish) => void;
  /** The ids of the dishes that are being added. */
  busyIds?: readonly string[];
  /**
   * The link also needs at least two dishes; with one there is nothing more to scroll to and it
   * stays hidden even if this is given.
   */
  onViewAll?: () => void;
}

/** The member's last dishes, each with an "add" button. */
export const QELRecentReorderList = ({ dishes, onAdd, busyIds = [], onViewAll }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  // A single card leaves 40 points of the window free, several leave 64 each: in a window 390 wide
  // that makes 350 or 326. The width is read through a hook, so the cards follow a rotation.
  return (
    <View>
      <Carousel
        heading={t('recentReorder.headerText')}
        testIDs={{ title: tID('qelcarousel/header') }}
        items={dishes}
        keyOf={({ chainproductId }) => chainproductId}
        itemWidth={width - (dishes.length > 1 ? 64 : 40)}
        link={
          onViewAll && dishes.length > 1
            ? { text: t('recentReorder.viewAll'), onPress: onViewAll, testID: tID('qelrecentreorder/viewall') }
            : undefined
        }
      >
        {(dish) => <QELRecentCard dish={dish} busy={busyIds.includes(dish.chainproductId)} onAdd={() => onAdd(dish)} />}
      </Carousel>
      <QELDisclaimerPrice containerStyle={qelrecentordersstyle(theme).note} />
    </View>
  );
};

/**
 * Declared below its user, which works because the list reads it while rendering, after the module
 * has been evaluated.
 */
const QELRecentCard = ({ dish, busy, onAdd }: { dish: RecentDish; busy: boolean; onAdd: () => void }) => {
  const { theme } = useTheme();
  const styles = qelrecentordersstyle(theme);
  const { t } = useTranslation();
  const isGrill = checkAppBrandName('doviks');
  const { itemName, subTitle, selections, secondCTA, isAvailable, images, day } = dish;
  // Without a 'Thumbnail' the first image serves. With no images at all this is undefined, hence
  // the optional access to its url below.
  const picture = images.find(({ type }) => type === 'Thumbnail') ?? images[0];
  // The result of onAdd is not awaited, so the event counts presses and not dishes that were
  // really added. Brands other than 'doviks' report nothing from here.
  const press = () => {
    onAdd();
    if (isGrill) analyticsClick(clickName('recentReorder.reorder'), eventsConstants.screenName.recentMenu);
  };
  // An empty secondCTA counts as missing, because of `||`, and the brand's own text takes over.
  const title = secondCTA || t(isGrill ? 'recentReorder.reorder' : 'recentReorder.addToCart');
  // An unavailable dish keeps its texts, price and picture in the `off` style, but loses the
  // button, and its day gives way to the word for unavailable. For 'doviks' the day stands alone,
  // as in 1/6; elsewhere a translated word precedes it. Filtering before the join avoids a stray
  // space when one part is missing.
  return (
    <View role="group" aria-label={itemName} style={styles.card}>
      <View style={[styles.texts, !isAvailable && styles.off]}>
        <QELText numberOfLines={3} style={styles.name} testID={tID('qelrecentreordercard/title')}>
          {itemName}
        </QELText>
        {[subTitle, choiceLine(selections)].map(
          (text) =>
            !!text && (
              <QELText key={text} numberOfLines={2} style={styles.choices}>
                {text}
              </QELText>
            ),
        )}
        <QELText style={styles.price}>{formatPrice(priceOfOne(dish))}</QELText>
        {isAvailable && (
          <QELButton
            kind="second"
            title={title}
            accessibilityLabel={`${title}, ${itemName}`}
            busy={busy}
            onPress={press}
            containerStyle={styles.button}
            titleStyle={styles.buttonTitle}
            testID={tID(isGrill ? 'qelrecentreordercard/reorder' : 'qelrecentreordercard/Add-product')}
          />
        )}
      </View>
      <Picture isDish uri={picture?.url} style={[styles.picture, !isAvailable && styles.off]} />
      <View style={styles.day}>
        <QELText style={styles.dayText}>
          {isAvailable
            ? [!isGrill && t('recentReorder.ordered'), day].filter(Boolean).join(' ')
            : t('productDetail.unavailable')}
        </QELText>
      </View>
    </View>
  );
};
