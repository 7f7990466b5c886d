/** For tests: calls the gateway as the app would, from one device, as a guest or a member. */
import type { Cart } from '../src/types/cart.ts';
import type { ServiceError } from '../src/types/envelope.ts';
import type { GroupCart } from '../src/types/groupOrder.ts';
import type { PlacedOrder, PlatformRefusal } from '../src/types/payment.ts';
import type { createGateway } from './gateway.ts';
import type { BrandName } from './state.ts';

interface Answer<T> {
  code: string;
  data: T;
  errors?: ServiceError[];
}

export const testCard = {
  billingmethod: 'creditcard',
  cardnumber: '4111111111111111',
  cvv: '123',
  expirymonth: 12,
  expiryyear: 2030,
  zip: '68001',
  cardtype: 'Visa',
};

/**
 * The brand sets both the header of `call` and the restaurant of `fill`. Two clients with
 * different device ids on one gateway act as two devices.
 */
export const createTestClient = (
  gateway: ReturnType<typeof createGateway>,
  deviceId = 'device-1',
  brand: BrandName = 'pomelin',
) => {
  // Unset means a guest. `signIn` and `signUp` set it, and later calls of `call` and `pay` read
  // it, so a test must await the sign-in before it acts as a member.
  let accessToken: string | undefined;
  const send = async (method: string, path: string, headers: Record<string, string>, body?: object) => {
    const text = body && JSON.stringify(body);
    // The HTTP status is not looked at: a refusal with a JSON body resolves just as a success
    // does, and the test has to read the body. An answer that is not JSON rejects.
    return (await gateway.fetch(new Request(`http://gateway.test${path}`, { method, headers, body: text }))).json();
  };

  /** Calls one of the brand's services. */
  const call = <T = Cart & GroupCart>(method: string, path: string, body?: object): Promise<Answer<T>> =>
    send(
      method,
      `/v1/${path}`,
      {
        'X-ORVALIS-BRAND': brand,
        'X-ORVALIS-APP-DEVICEID': deviceId,
        'x-orvalis-recaptcha': 'dev-bot',
        ...(accessToken && { Authorization: `Bearer ${accessToken}` }),
      },
      body,
    );

  return {
    call,
    signIn: async (username = 'member@example.com') => {
      const request = { scope: 'offline_access', grant_type: 'password', username, password: 'Passw0rd!' };
      accessToken = (await call<{ access_token: string }>('POST', 'auth/token', request)).data.access_token;
    },
    signUp: async () => {
      const request = {
        ...{ first: 'Ada', last: 'Newcomer', email: 'ada@example.com', phone: 5550300001 },
        ...{ password: 'Passw0rd!', passwordVerify: 'Passw0rd!', subscriptions: { email: false, sms: false } },
      };
      accessToken = (await call<{ access_token: string }>('POST', 'auth/register', request)).data.access_token;
    },
    /** Adds products to the cart at the brand's first restaurant, and returns that cart. */
    fill: async (...products: string[]) => {
      const locationId = brand === 'pomelin' ? '10001' : '20001';
      // With no products, the cart comes back just as this first call answered it.
      let { data: cart } = await call('POST', 'cart/getorcreate', { locationId });
      for (const productId of products) {
        const line = { locationId, productId, quantity: 1, itemModifiers: [] };
        // The products go in one after another, since each answer replaces `cart`. The parentheses
        // make this a destructuring assignment; without them the brace would open a block.
        ({ data: cart } = await call('POST', `cart/${cart.cartId}/product`, line));
      }
      return cart;
    },
    /** Places an order for a cart on the ordering platform. */
    pay: async (cartId: string, payment: object = testCard, headers = {}): Promise<PlacedOrder & PlatformRefusal> => {
      // A member's token is first exchanged for another one, which goes into the order's body. For
      // a guest this stays undefined, and no exchange is called.
      const token =
        accessToken && (await call<{ authtoken: string }>('POST', 'auth/token', { grant_type: 'token-exchange-olo' }));
      // The presence of the key decides, not its value: `testCard` has no `billingaccounts`, so it
      // goes to `submit`.
      const endpoint = 'billingaccounts' in payment ? 'submit/multiplepayments' : 'submit';
      // `payment` is spread after the guest's details and can replace them, for example with
      // another `emailaddress`. `authtoken` comes last, so a member's exchanged token wins.
      return send(
        'POST',
        `/olo/v1.1/baskets/${cartId}/${endpoint}`,
        { 'X-Device-Id': deviceId, ...headers },
        {
          usertype: token ? 'user' : 'guest',
          firstname: 'Ada',
          lastname: 'Guest',
          emailaddress: 'ada@example.com',
          contactnumber: '(555) 010-0009',
          ...payment,
          ...(token && { authtoken: token.data.authtoken }),
        },
      );
    },
  };
};
