/*
 * Draws rows of dishes and handles what their cards report: a press on "add" goes to the cart, and
 * a press on a heart adds a favourite or first asks before removing one. Results come back as
 * toasts through the parent's function. Without rows, a failure panel, a placeholder or the
 * parent's empty view takes the list's place.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { MessagePanel } from '@/components/MessagePanel';
import { QELModal } from '@/components/QELModal';
import type { ToastOptions } from '@/components/QELToastMessage';
import { VirtualList } from '@/components/VirtualList';
import { screenNames } from '@/config/appConstants';
import { useBusyItems } from '@/hooks/useBusyItems';
import { useCart } from '@/hooks/useCart';
import { reportFavouritePress, useFavouriteDishToggle } from '@/hooks/useFavouriteDishToggle';
import { useOnChange } from '@/hooks/useOnChange';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { qelMenuRecentsItemStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { FavouriteProduct } from '@/types/customer';
import { nameInSentence } from '@/utils/favourites';
import { DishCard } from './DishCard';
import type { DishRow } from './dishRows';
import { DishesPlaceholder } from './placeholders';
import { QELUnFaveModal } from './QELUnFaveModal';

interface Props {
  rows: readonly DishRow[];
  /**
   * Passed on to the cart together with the product when a dish is added.
   */
  from: 'favorites' | 'recents';
  /**
   * False while it is still open whether there are dishes; an empty list then shows the
   * placeholder instead of the empty view.
   */
  isKnown: boolean;
  /** Why the list could not be loaded. */
  failure: string;
  reload: () => void;
  /** Shown if the list is empty. */
  empty: ReactNode;
  toast: (toast: ToastOptions) => void;
  testID: string;
}

/** The member's past or favourite dishes, with hearts and "add" buttons. */
export const DishList = ({ rows, from, isKnown, failure, reload, empty, toast, testID }: Props) => {
  const { addPastOrFavouriteDish } = useCart();
  const { theme } = useTheme();
  const { t } = useTranslation();
  const [busyKeys, run] = useBusyItems();
  const showSuccess = (message: string) => toast({ message, timeout: 6000 });
  // A refusal stays until it is dismissed, whereas a success disappears after 6000 ms.
  const showRefusal = (message: string) => toast({ type: 'error', message, staysOpen: true });
  const { heart, add, remove } = useFavouriteDishToggle({ showSuccess, showRefusal });
  // The sheet holds the favourite it asks about. Its content is also built while there is none,
  // hence the empty name as a fallback in the message.
  const { shown: favouriteToRemove, show: askToRemove, close, modal } = useSheet<FavouriteProduct>();

  const hasRows = rows.length > 0;
  const navigation = useNavigation();
  // With rows on screen a failed reload leaves them in place and is reported by a toast. Without
  // rows the panel below shows the same text, and a screen out of focus stays quiet.
  useOnChange([failure], () => {
    if (failure && hasRows && navigation.isFocused()) toast({ type: 'error', message: failure });
  });

  // Busy state is kept by row key, so only the pressed card looks busy. This needs keys that are
  // unique within the list.
  const addToCart = ({ key, product }: DishRow) =>
    run(key, async () => {
      const outcome = await addPastOrFavouriteDish(product, from);
      if (outcome.ok) toast({ message: t('recentsAddToCart.itemadded') });
      else if (outcome.message) showRefusal(outcome.message);
    });
  // The heart's state and the adding of a favourite must describe a dish in the same way, by
  // product and selections, so both take it from here.
  const dishOf = ({ product: { chainproductId: productId, selections } }: DishRow) => ({ productId, selections });
  const pressHeart = (row: DishRow) => {
    const { favourite, isFavourite, isChanging } = heart(dishOf(row));
    // A second press while the first change is still running is dropped, and is not reported
    // either.
    if (isChanging) return;
    // Reports the state from before the press.
    reportFavouritePress(isFavourite);
    if (favourite && isFavourite) void askToRemove(favourite);
    else void add(dishOf(row), row.name);
  };

  // These returns must stay below the hooks, which have to run in the same order on each render.
  if (!hasRows && failure)
    return (
      <MessagePanel
        iconName="tomato-splat"
        screen={screenNames.somethingWrong}
        title={failure}
        button={{ title: t('networkError.tryAgain'), onPress: reload }}
      />
    );
  if (!hasRows) return isKnown ? empty : <DishesPlaceholder />;
  return (
    <>
      <VirtualList
        data={rows}
        keyExtractor={({ key }) => key}
        // presses change how rows look, but not their data
        extraData={[heart, busyKeys]}
        contentContainerStyle={qelMenuRecentsItemStyle(theme).list}
        renderItem={({ item: row }) => (
          <DishCard
            row={row}
            isFavourite={heart(dishOf(row)).isFavourite}
            onHeart={pressHeart}
            isBusy={busyKeys.includes(row.key)}
            onAdd={addToCart}
          />
        )}
        testID={testID}
      />
      <QELModal
        {...modal}
        Content={
          <QELUnFaveModal
            message={t('QELUnFaveModal.removeMessage', { choosenTitle: nameInSentence(favouriteToRemove?.name ?? '') })}
            onRemove={() => {
              // Closing is not awaited. The favourite was captured by this render, so it is still
              // known when the removal starts.
              void close();
              if (favouriteToRemove) void remove(favouriteToRemove);
            }}
            onClose={close}
          />
        }
      />
    </>
  );
};
