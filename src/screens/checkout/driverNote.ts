import type { Instructions } from '@/components/address/QelAddInstructions';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { onDeliveryAddressUpdate } from '@/store/cart/operations';
import { onlyConfirmed, setupOf } from '@/store/cart/selection';
import { done, outcomeOf, type Thunk } from '@/store/operation';
import type { RootState } from '@/store/state';
import { editAddressThunk } from '@/store/user/addresses';
import type { SavedAddress } from '@/types/customer';
import { readAddressLine } from '@/utils/address';

type State = Pick<RootState, 'cartReducer' | 'checkoutReducer' | 'userReducer'>;

export interface DriverNote extends Instructions {
  /** The address for which it is meant: another one has another note. */
  place: string;
  /** The member's saved address that this is; it can keep the note. */
  saved?: SavedAddress;
  /** It is to be kept there. */
  isKept: boolean;
}

/** What the driver is told: what the guest has typed for this address, else what a member has saved with it. */
export const driverNoteOf = ({ cartReducer, checkoutReducer, userReducer }: State): DriverNote => {
  const { line, building } = setupOf(onlyConfirmed(cartReducer.store)).address;
  const place = `${building} ${line}`;
  const known = userReducer.savedAddress.filter((one) => isAt(one, line));
  // another flat's note is none of this driver's business
  const saved =
    known.find(({ address }) => address.address2 === building) ?? known.find(({ address }) => !address.address2);
  const typed = checkoutReducer.driverNote;
  if (typed?.place === place) return { ...typed, saved };
  const { dropOff = '', deliveryInstructions = '' } = saved?.address ?? {};
  return {
    place,
    saved,
    // as it is there
    isKept: Boolean(saved),
    dropOff: dropOff === t('checkout.handittome') ? dropOff : t('checkout.leaveatdoor'),
    note: deliveryInstructions,
  };
};

/** A line that was read from a cart has no state. */
const isAt = ({ address }: SavedAddress, line: string) => {
  const { address1, city, postalCode } = readAddressLine(line);
  return address.address1 === address1 && address.city === city && address.postalCode === postalCode;
};

/** Sends the note with a delivery, and the address with it: each change of the order has wiped it. */
export const tellDriver = (): Thunk<unknown> => async (dispatch, getState) => {
  if (getState().cartReducer.Cart.deliverymode !== serviceConstants.cart.dispatch) return done(undefined);
  const { dropOff, note, saved, isKept } = driverNoteOf(getState());
  const text = note.trim();
  const told = await outcomeOf(dispatch(onDeliveryAddressUpdate([dropOff, text].filter(Boolean).join('. '))));
  const known = saved?.address;
  const { dropOff: way = t('checkout.leaveatdoor'), deliveryInstructions = '' } = known ?? {};
  if (told.ok && isKept && known && (way !== dropOff || deliveryInstructions !== text)) {
    // the order does not wait for it
    void dispatch(editAddressThunk({ saved, changes: { dropOff, deliveryInstructions: text } }));
  }
  return told;
};
