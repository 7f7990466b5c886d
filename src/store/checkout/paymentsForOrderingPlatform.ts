/*
 * Turns the chosen payments into the billing accounts that are sent with an order. The tip is
 * first divided over the payments by their amounts, then each payment is translated according to
 * its type and joined with its amount and its part of the tip. Order and number of the payments
 * stay the same, because the tip parts are matched to them by index.
 */
import type { BillingAccount, PaymentAccount, SelectedPayment } from '@/types/payment';
import type { BillingScheme } from '@/types/store';
import { toCents, toDollars } from '@/utils/money';
import { giftCardSchemeId } from './payments';

interface Payer {
  /** In dollars. */
  tip: number;
  /**
   * The schemes of the restaurant that gets the order. Wallets and gift cards take their scheme id
   * from here.
   */
  schemes: readonly BillingScheme[];
  /**
   * Only for a member is a newly entered card marked to be kept on file.
   */
  isMember: boolean;
}

/** The chosen payments in the form that the ordering platform expects. */
export const paymentsForOrderingPlatform = (payments: readonly SelectedPayment[], payer: Payer): BillingAccount[] => {
  // Whole cents keep the comparison and subtraction in `shareTip` free of rounding errors.
  const tips = shareTip(
    payments.map(({ amount }) => toCents(amount)),
    toCents(payer.tip),
  );
  return payments.map((payment, index) => ({
    ...accountOf(payment, payer),
    amount: payment.amount,
    tipportion: toDollars(tips[index] ?? 0),
  }));
};

/** Adds the tip to the first payment that can carry it, or spreads it over several. In cents. */
const shareTip = (amounts: readonly number[], tip: number) => {
  // The index is -1 if no single payment is as large as the tip. For amounts of 250 and 200 and a
  // tip of 300, the shares are then 250 and 50.
  const bearer = amounts.findIndex((amount) => amount >= tip);
  let rest = tip;
  return amounts.map((amount, index) => {
    const share = bearer < 0 || bearer === index ? Math.min(amount, rest) : 0;
    rest -= share;
    return share;
  });
};

const accountOf = (payment: SelectedPayment, { schemes, isMember }: Payer): PaymentAccount => {
  switch (payment.paymentType) {
    case 'creditcard': {
      const { metadata, token, billing } = payment.cardDetail;
      return {
        billingmethod: 'creditcard',
        cardnumber: metadata.cardNumber,
        cvv: metadata.cvv,
        expirymonth: metadata.month,
        expiryyear: metadata.year,
        zip: billing.zip,
        cardtype: token.type,
        ...(isMember && { saveonfile: true }),
      };
    }
    case 'creditcardtoken': {
      const { tokenId, metadata, token, billing } = payment.cardTokenDetail;
      // cards kept by the ordering platform have no processor token
      if (!token.value) return { billingmethod: 'billingaccount', billingaccountid: tokenId };
      return {
        billingmethod: 'creditcardtoken',
        token: token.value,
        expirymonth: metadata.month,
        expiryyear: metadata.year,
        cardlastfour: metadata.last4,
        zip: billing.zip,
        cardtype: token.type,
      };
    }
    case 'digitalwallet': {
      // These three stay empty until `generateWalletToken` has added them to the payment.
      const { wallet, cardtype = '', cardlastfour = '', token = '' } = payment.walletDetail;
      // the wallet may have been chosen at another restaurant
      const billingschemeid = schemes.find(({ name }) => name === wallet)?.id ?? payment.walletDetail.billingschemeid;
      return { billingmethod: 'digitalwallet', billingschemeid, cardtype, cardlastfour, token };
    }
    // Both kinds of gift card end here. One without a number is identified by its account id, the
    // other by its number and, if it has one, its pin.
    default: {
      const { number, pin, accountid = '' } = payment.giftcardDetails;
      const billingschemeid = giftCardSchemeId(schemes);
      if (!number) return { billingmethod: 'billingaccount', billingaccountid: accountid, billingschemeid };
      return {
        billingmethod: 'storedvalue',
        billingschemeid,
        billingfields: [{ name: 'number', value: number }, ...(pin ? [{ name: 'pin' as const, value: pin }] : [])],
        saveonfile: true,
      };
    }
  }
};
