/*
 * Posts orders and gift card checks to the ordering platform. The methods choose the URL and name
 * the expected answer, and `ask` does the sending.
 */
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

/** The ordering platform, which takes the orders and knows the gift cards. Its answers have no envelope. */
export const orderingPlatformAPI = {
  submitOrder: (basketId: string, order: SubmitOrderRequest) =>
    ask<PlacedOrder>(endpoints.getOloSubmitOrderUrl(basketId), order),
  submitSplitOrder: (basketId: string, order: SubmitSplitOrderRequest) =>
    ask<PlacedOrder>(endpoints.submitWithSeveralPayments(basketId), order),
  validateGiftCardPin: (schemeId: string, card: GiftCardPinRequest) =>
    ask<GiftCardPinRule>(endpoints.validateGiftCardPin(schemeId), card),
  retriveGiftCardBalance: (basketId: string, schemeId: string, card: GiftCardBalanceRequest) =>
    ask<GiftCardBalance>(endpoints.retriveGiftCardBalance(basketId, schemeId), card),
};

/**
 * `Body` cannot be inferred from the arguments, so each method names it. The union makes callers
 * rule out a refusal before they use fields that only the expected answer has.
 */
const ask = <Body>(url: string, body: object) => configuration.postMethod<Body | PlatformRefusal>(url, body);
