/*
 * Shows a heart on a dish's picture and saves or removes the dish as a favourite. A press on a
 * full heart removes at once, while a press on an empty one opens a sheet where the user types a
 * name or skips it. Both buttons end in the same save, which closes the sheet after a success and
 * otherwise leaves it open with the refusal.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { QELRecentsFavorites } from '@/components/order/QELRecentsFavorites';
import { QELModal } from '@/components/QELModal';
import { useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { reportFavouritePress, useFavouriteDishToggle } from '@/hooks/useFavouriteDishToggle';
import { useSheet } from '@/hooks/useSheet';
import { eventsConstants } from '@/services/eventsConstants';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import type { CartProduct } from '@/types/cart';
import { tID } from '@/utils/testId';
import { AddCustomNameModal } from './AddCustomNameModal';
import type { CartMessages } from './useCartMessages';

/** The heart of a line. It asks for a name before saving, except in a group order. */
export const QELFavouriteProduct = ({ line, messages }: { line: CartProduct; messages: CartMessages }) => {
  const { theme } = useTheme();
  const canSave = useAppSelector(({ cartReducer: { user, groupOrder } }) => !!user.token && !groupOrder.groupOrderId);
  const { show, close, isOpen, modal } = useSheet<true>();
  const [isSaving, run, busyButton] = useBusyButton();
  // Kept here and not in the sheet's content, so a name survives closing the sheet and is there
  // when it opens again. A successful save clears it.
  const [name, setName] = useState('');
  const [refusal, setRefusal] = useState('');
  const { heart, add, remove } = useFavouriteDishToggle({
    showSuccess: messages.showSuccess,
    // The ref is read when the answer arrives, not when the request starts. If the user has closed
    // the sheet by then, the refusal goes to the cart's own messages, as nobody would see it in
    // the sheet.
    showRefusal: (message) => (isOpen.current ? setRefusal(message) : messages.showRefusal({ code: '', message })),
  });
  const { favourite, isFavourite, isChanging } = heart(line);
  if (!canSave) return null;

  const press = () => {
    // A second press while the first change is still running would act on an outdated heart.
    if (isChanging) return;
    reportFavouritePress(isFavourite, eventsConstants.screenName.cartPage);
    if (favourite && isFavourite) return void remove(favourite);
    setRefusal('');
    void show(true);
  };
  // the sheet stays open until the service has answered, so that the typed name is not lost
  const save = (favouriteName: string, button: string) =>
    run(async () => {
      // A false answer ends the save here, with the typed name and the open sheet untouched.
      if (!(await add(line, favouriteName))) return;
      setName('');
      await close();
    }, button);
  return (
    <View style={cartstyles(theme).heart}>
      <QELRecentsFavorites
        isOnPicture
        titleName={line.name}
        favorites={isFavourite}
        onFavePress={press}
        testID={tID('qelproductinfo/favorite')}
      />
      <QELModal
        {...modal}
        Content={
          <AddCustomNameModal
            name={name}
            onChange={(typed) => {
              setName(typed);
              // The refusal was about the earlier name, so it goes as soon as the user types.
              setRefusal('');
            }}
            refusal={refusal}
            busyButton={isSaving ? busyButton : undefined}
            onSave={() => save(name.trim(), 'save')}
            onSkip={() => save(line.name, 'skip')}
            onClose={close}
          />
        }
      />
    </View>
  );
};
