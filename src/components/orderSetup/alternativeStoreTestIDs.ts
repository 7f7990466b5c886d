/*
 * Looks up the test id for a part of the sheet by situation first and by part second. The inner
 * records are partial, so a lookup can give undefined for a part that the situation does not list:
 * `outOfRange` has no `nothing`, and `view` exists only for `nothingInRange`. The prefix of an id
 * does not follow from the key of its situation, so take ids from this table instead of building
 * them from the key.
 */
import { tID } from '@/utils/testId';

/**
 * The outer record needs an entry for each of these, so a situation added here does not compile
 * until the table has it. `outOfRange` and `nothingInRange` use the same ids for `more` and
 * `note`, so those two ids do not tell which of the two situations is on screen; their `title` and
 * `close` ids do.
 */
type Situation = 'outOfRange' | 'nothingInRange' | 'notDelivering' | 'storeClosed' | 'storeClosedForPickup';

/** `nothing` is the message if there is no restaurant to offer. */
type Part = 'view' | 'title' | 'message' | 'nothing' | 'close' | 'accept' | 'another' | 'more' | 'note';
/**
 * The parts that describe the restaurant on offer. `nothingInRange` lists none of them, and no
 * `accept` either, as it has no restaurant to show; the other four situations list all three.
 */
type StorePart = 'address' | 'city' | 'distance';

/** The test ids of `AlternativeStoreSheet`. */
export const alternativeStoreTestIDs: Record<Situation, Partial<Record<Part | StorePart, string>>> = {
  outOfRange: {
    title: tID('qeloutofdeliveryrange/SORRY-YOU-ARE-OUT-OF-THE-DELIVERY-RANGE'),
    message: tID('qeloutofdeliveryrange/TryPickup-Instead'),
    close: tID('qeloutofdeliveryrange/cancel-icon'),
    address: tID('qeloutofdeliveryrange/address'),
    city: tID('qeloutofdeliveryrange/city'),
    distance: tID('qeloutofdeliveryrange/distance'),
    accept: tID('qeloutofdeliveryrange/pickup-here'),
    another: tID('qeloutofdeliveryrange/try-another-restaurant'),
    more: tID('qeloutofdeliveryrange/see-more-restaurants'),
    note: tID('qeloutofdeliveryrange/disclimer'),
  },
  nothingInRange: {
    view: tID('qeldeliverycomponent/handlechange'),
    title: tID('qelstorepickupoutofrange/SORRY-YOU-ARE-OUT-OF-THE-DELIVERY-RANGE'),
    nothing: tID('qelstorepickupoutofrange/SubMessage-try-pickup'),
    close: tID('qelstorepickupoutofrange/close-button'),
    another: tID('qelstorepickupoutofrange/TRY-ANOTHER-ADDRESS'),
    more: tID('qeloutofdeliveryrange/see-more-restaurants'),
    note: tID('qeloutofdeliveryrange/disclimer'),
  },
  notDelivering: {
    title: tID('qeloutofrangewithpickupmodal/not-deliverying-right-now'),
    message: tID('qeloutofrangewithpickupmodal/try-pickup-instead'),
    nothing: tID('qeloutofrangewithpickupmodal/no-locations-found'),
    close: tID('qeloutofrangewithpickupmodal/cancel-icon'),
    address: tID('qeloutofrangewithpickupmodal/address'),
    city: tID('qeloutofrangewithpickupmodal/city'),
    distance: tID('qeloutofrangewithpickupmodal/distance'),
    accept: tID('qeloutofrangewithpickupmodal/pickup-here'),
    another: tID('qeloutofrangewithpickupmodal/try-another-restaurant'),
    more: tID('qeloutofrangewithpickupmodal/see-more-restaurants'),
    note: tID('qeloutofrangewithpickupmodal/disclimer'),
  },
  storeClosed: {
    title: tID('qeloutofrangstoreclosedmodal/not-deliverying-right-now'),
    message: tID('qeloutofrangstoreclosedmodal/try-pickup-instead'),
    nothing: tID('qeloutofrangstoreclosedmodal/no-locations-found'),
    close: tID('qeloutofrangstoreclosedmodal/cancel-icon'),
    address: tID('qeloutofrangstoreclosedmodal/address'),
    city: tID('qeloutofrangstoreclosedmodal/city'),
    distance: tID('qeloutofrangstoreclosedmodal/distance'),
    accept: tID('qeloutofrangstoreclosedmodal/pickup-here'),
    another: tID('qeloutofrangstoreclosedmodal/try-another-restaurant'),
    more: tID('qeloutofrangstoreclosedmodal/see-more-restaurants'),
    note: tID('qeloutofrangstoreclosedmodal/disclimer'),
  },
  storeClosedForPickup: {
    title: tID('qeloutofrangstoreclosedmodalforpickup/no-pickup-right-now'),
    message: tID('qeloutofrangstoreclosedmodalforpickup/change-pickup-location'),
    nothing: tID('qeloutofrangstoreclosedmodalforpickup/no-locations-found'),
    close: tID('qeloutofrangstoreclosedmodalforpickup/cancel-icon'),
    address: tID('qeloutofrangstoreclosedmodalforpickup/address'),
    city: tID('qeloutofrangstoreclosedmodalforpickup/city'),
    distance: tID('qeloutofrangstoreclosedmodalforpickup/distance'),
    accept: tID('qeloutofrangstoreclosedmodalforpickup/pickup-here'),
    another: tID('qeloutofrangstoreclosedmodalforpickup/find-new-location'),
    more: tID('qeloutofrangstoreclosedmodalforpickup/see-more-restaurants'),
    note: tID('qeloutofrangstoreclosedmodalforpickup/disclimer'),
  },
};
