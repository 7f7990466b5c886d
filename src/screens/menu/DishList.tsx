import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { QELModal } from '@/components/QELModal';
import type { Toast } from '@/components/QELToastMessage';
import { RowList } from '@/components/RowList';
import { StatePanel } from '@/components/StatePanel';
import { screenNames } from '@/config/appConstants';
import { useAppDispatch } from '@/hooks/store';
import { useBusyEach } from '@/hooks/useBusyEach';
import { reportHeart, useHearts } from '@/hooks/useHearts';
import { useOnChange } from '@/hooks/useOnChange';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { addAgain } from '@/store/order/again';
import { qelMenuRecentsItemStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { FavouriteProduct } from '@/types/customer';
import { spokenName } from '@/utils/favourites';
import { DishCard } from './DishCard';
import type { DishRow } from './dishRows';
import { DishesPlaceholder } from './placeholders';
import { QELUnFaveModal } from './QELUnFaveModal';

interface Props {
  rows: readonly DishRow[];
  from: 'favorites' | 'recents';
  /** Whether the list has been loaded, and why not. */
  isKnown: boolean;
  failure: string;
  reload: () => void;
  /** Shown if the list is empty. */
  empty: ReactNode;
  toast: (toast: Toast) => void;
  testID: string;
}

/** The member's past or favourite dishes, with hearts and "add" buttons. */
export const DishList = ({ rows, from, isKnown, failure, reload, empty, toast, testID }: Props) => {
  const dispatch = useAppDispatch();
  const { theme } = useTheme();
  const { t } = useTranslation();
  const [busy, run] = useBusyEach();
  const refuse = (message: string) => toast({ type: 'error', message, stays: true });
  const { heart, add: save, remove } = useHearts({ succeed: (message) => toast({ message, timeout: 6000 }), refuse });
  const { shown: asked, show: ask, close, modal } = useSheet<FavouriteProduct>();

  const hasRows = rows.length > 0;
  const navigation = useNavigation();
  useOnChange([failure], () => {
    if (failure && hasRows && navigation.isFocused()) toast({ type: 'error', message: failure });
  });

  const addToCart = ({ key, product }: DishRow) =>
    run(key, async () => {
      const added = await dispatch(addAgain(product, from));
      if (added.ok) toast({ message: t('recentsAddToCart.itemadded') });
      else if (added.message) refuse(added.message);
    });
  const dishOf = ({ product: { chainproductId: productId, selections } }: DishRow) => ({ productId, selections });
  const press = (row: DishRow) => {
    const { favourite, isFavourite, isChanging } = heart(dishOf(row));
    if (isChanging) return;
    reportHeart(isFavourite);
    if (favourite && isFavourite) void ask(favourite);
    else void save(dishOf(row), row.name);
  };

  if (!hasRows && failure)
    return (
      <StatePanel
        iconName="tomato-splat"
        screen={screenNames.somethingWrong}
        title={failure}
        button={{ title: t('networkError.tryAgain'), onPress: reload }}
      />
    );
  if (!hasRows) return isKnown ? empty : <DishesPlaceholder />;
  return (
    <>
      <RowList
        data={rows}
        keyExtractor={({ key }) => key}
        // presses change how rows look, but not their data
        extraData={[heart, busy]}
        contentContainerStyle={qelMenuRecentsItemStyle(theme).list}
        renderItem={({ item: row }) => (
          <DishCard
            row={row}
            isFavourite={heart(dishOf(row)).isFavourite}
            onHeart={press}
            isBusy={busy.includes(row.key)}
            onAdd={addToCart}
          />
        )}
        testID={testID}
      />
      <QELModal
        {...modal}
        Content={
          <QELUnFaveModal
            message={t('QELUnFaveModal.removeMessage', { choosenTitle: spokenName(asked?.name ?? '') })}
            onRemove={() => {
              void close();
              if (asked) void remove(asked);
            }}
            onClose={close}
          />
        }
      />
    </>
  );
};
