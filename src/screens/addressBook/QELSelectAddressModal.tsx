/*
 * Searches for an address and hands the confirmed one to the screen that opened it. A found place
 * is first resolved to a full address, which then opens a sheet where the member can enter the
 * building. Confirming closes the sheet, calls the opener's callback and goes back; dismissing
 * only closes the sheet, so the search can continue. Nothing is saved here.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { View } from 'react-native';
import { AddressFinder } from '@/components/address/AddressFinder';
import { DeliveryAddressModal } from '@/components/address/DeliveryAddressModal';
import { QELModal } from '@/components/QELModal';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useNavigations } from '@/hooks/useNavigations';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { findFullAddress, type PlaceToDeliverTo } from '@/store/location/delivery';
import { qelaccountstyles } from '@/styles/accountMenu';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';

/** The search for an address to save. */
export const QELSelectAddressModal = () => {
  const { isEdit, onUse } = useRoute<RouteProp<RouteParams, 'QELSelectAddressModal'>>().params ?? {};
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  const toast = useRef<ToastHandle>(null);
  // The sheet carries the address line itself, so opening it and setting its content are one step.
  // The '' covers the time before the first result.
  const { shown: line = '', isOpen, show, close, modal } = useSheet<string>();

  const find = async (place: PlaceToDeliverTo, isLatest: () => boolean) => {
    const outcome = await findFullAddress(place);
    // Checked after the await, because the member may have gone on meanwhile. An older answer is
    // dropped, and so is one that arrives while the sheet is open, or it would replace the line
    // being confirmed. isOpen is a ref, so it gives the present state rather than that of the
    // render.
    if (!isLatest() || isOpen.current) return;
    if (outcome.ok) void show(outcome.value);
    else toast.current?.toast({ type: 'error', message: outcome.message, timeout: 6000 });
  };
  const confirm = async (building: string) => {
    // Awaited, so the sheet has closed before the screen under it goes away. line still holds the
    // confirmed address, as this function keeps the value from its own render.
    await close();
    // Called before going back, so the form already has the new address when it is shown again.
    onUse?.(line, building);
    backHandler();
    return '';
  };
  const dismiss = () => void close();
  return (
    <View style={styles.page} testID="qel-select-address-modal">
      <QELTopNavigation
        title={t(isEdit ? 'savedAddressPage.editAddress' : 'savedAddressPage.addNewAddress')}
        leftIcon="arrow-left"
        testIDs={{ back: tID('qelAddAddressModal/back'), title: tID('qelAddAddressModal/add-new-address') }}
        onIconClick={backHandler}
      />
      <QELToastMessage ref={toast} inFlow />
      <AddressFinder
        onFound={find}
        offersPosition
        testIDs={{
          position: tID('qel-select-address-modal/find-my-location'),
          recents: tID('qelselectaddressmodal/recentsSearches'),
          clear: tID('qelselectaddressmodal/clear'),
        }}
      />
      <QELModal
        {...modal}
        Content={
          <DeliveryAddressModal
            address={{ line, building: '', saved: null }}
            titles={['newAddressPage.useAddress', 'newAddressPage.reEnter']}
            onConfirm={confirm}
            onSearchAgain={dismiss}
            onClose={dismiss}
          />
        }
      />
    </View>
  );
};
