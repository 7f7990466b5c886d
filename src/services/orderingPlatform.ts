import type {
  GiftCardBalance,
  GiftCardBalanceRequest,
  GiftCardPinRequest,
  GiftCardPinRule,
  PlacedOrder,
  PlatformRefusal,
  SubmitOrderRequest,
  SubmitSplitOrderRequest,
} from '@/types/payment';
import { configuration } from './configuration';
import { endpoints } from './endpoints';
import { flag, number, optional, type Reader, readValue, record, text } from './records/read';

/** The outside ordering platform, which takes orders and checks gift cards. It does not wrap its answers. */
export const orderingPlatformAPI = {
  submitOrder: (basketId: string, order: SubmitOrderRequest) =>
    postToPlatform(placedOrder, endpoints.getOloSubmitOrderUrl(basketId), order),
  submitSplitOrder: (basketId: string, order: SubmitSplitOrderRequest) =>
    postToPlatform(placedOrder, endpoints.submitWithSeveralPayments(basketId), order),
  validateGiftCardPin: (schemeId: string, card: GiftCardPinRequest) =>
    postToPlatform(pinRule, endpoints.validateGiftCardPin(schemeId), card),
  retriveGiftCardBalance: (basketId: string, schemeId: string, card: GiftCardBalanceRequest) =>
    postToPlatform(balance, endpoints.retriveGiftCardBalance(basketId, schemeId), card),
};

/** If the answer cannot be read by `reader`, returns it as a refusal, or undefined if it is none. */
const postToPlatform = async <Body>(reader: Reader<Body>, url: string, body: object) => {
  const answer = await configuration.postMethod<unknown>(url, body);
  return readValue(reader, answer) ?? readValue(refusal, answer) ?? { code: '', message: '' };
};

const refusal = record<PlatformRefusal>({ code: '', message: '', num: optional(number) });

const placedOrder = record<PlacedOrder>({
  id: text,
  oloid: '',
  timemode: 'asap',
  deliverymode: 'pickup',
  subtotal: 0,
  discount: 0,
  tip: 0,
  total: 0,
});
const pinRule = record<GiftCardPinRule>({ ispinrequired: flag });
const balance = record<GiftCardBalance>({ success: flag, balance: 0, message: '' });
