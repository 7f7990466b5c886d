import type { DeliveryInstructionValues } from '@/components/address/QelAddInstructions';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { onDeliveryAddressUpdate } from '@/store/cart/operations';
import { shownSetup } from '@/store/cart/selection';
import { success, type Thunk } from '@/store/operation';
import type { RootState } from '@/store/state';
import { editAddressThunk } from '@/store/user/addresses';
import type { SavedAddress } from '@/types/customer';
import { parseAddressLine } from '@/utils/address';

type State = Pick<RootState, 'cartReducer' | 'userReducer'>;

export interface DriverNote extends DeliveryInstructionValues {
  /** The address of the note. Each address has its own. */
  address: string;
  /** The member's saved address, which can keep the note. */
  saved?: SavedAddress;
  /** Whether to save the note with that address. */
  isKept: boolean;
}

/** The instructions for the driver: what the guest typed for this address, otherwise what is saved with it. */
export const driverNoteOf = ({ cartReducer, userReducer }: State): DriverNote => {
  const { line, building } = shownSetup(cartReducer.store).address;
  const place = `${building} ${line}`;
  const savedAddresses = userReducer.savedAddress.filter((one) => isSameAddress(one, line));
  // a note for another flat does not apply
  const saved =
    savedAddresses.find(({ address }) => address.address2 === building) ??
    savedAddresses.find(({ address }) => !address.address2);
  const typed = cartReducer.driverNote?.address === place ? cartReducer.driverNote : undefined;
  const { dropOff = '', deliveryInstructions = '' } = saved?.address ?? {};
  return {
    address: place,
    saved,
    // a saved note stays saved
    isKept: typed?.isKept ?? Boolean(saved),
    dropOff: typed?.dropOff ?? (dropOff === t('checkout.handittome') ? dropOff : t('checkout.leaveatdoor')),
    note: typed?.note ?? deliveryInstructions,
  };
};

/** An address line from a cart has no state. */
const isSameAddress = ({ address }: SavedAddress, line: string) => {
  const { address1, city, postalCode } = parseAddressLine(line);
  return address.address1 === address1 && address.city === city && address.postalCode === postalCode;
};

/** Sends the delivery address with the instructions, because each change of the order removes them. */
export const sendDriverNote = (): Thunk<unknown> => async (dispatch, getState) => {
  if (getState().cartReducer.Cart.deliverymode !== serviceConstants.cart.dispatch) return success(undefined);
  const { dropOff, note, saved, isKept } = driverNoteOf(getState());
  const text = note.trim();
  const outcome = await dispatch(onDeliveryAddressUpdate([dropOff, text].filter(Boolean).join('. ')));
  const { dropOff: savedDropOff, deliveryInstructions = '' } = saved?.address ?? {};
  const changes = {
    ...(dropOff !== (savedDropOff || t('checkout.leaveatdoor')) && { dropOff }),
    ...(text !== deliveryInstructions && { deliveryInstructions: text }),
  };
  // saved in the background
  if (outcome.ok && isKept && saved && Object.keys(changes).length > 0)
    void dispatch(editAddressThunk({ saved, changes }));
  return outcome;
};
