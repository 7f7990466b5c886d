/** The error messages of the ordering platform by number. */
const messages = {
  101: 'Invalid signature.',
  102: 'Could not load shopping basket',
  103: 'This order has already been placed.',
  104: 'Please sign in again.',
  105: "Please specify the time you'd like this order to be ready",
  106: 'The payment does not cover the order total.',
  107: 'Your card was declined. Please use another payment method.',
  108: 'The gift card balance is too low.',
};

/** An error that the ordering platform answers with. */
export class PlatformError extends Error {
  readonly num: number;

  constructor(num: keyof typeof messages) {
    super(messages[num]);
    this.num = num;
  }
}
