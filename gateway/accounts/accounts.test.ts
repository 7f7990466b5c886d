/*
 * Tests the gateway's account, payment and rewards services through real Request objects, without
 * a network server. Each test creates its own gateway, signs in or registers, and passes the
 * received token on as a bearer header. State lives in that gateway, so the calls within a test
 * build on each other and their order matters. Time is moved either with the gateway's clock
 * control or by mocking Date.now.
 */
import type { ProcessorCardToken } from '@/types/cardProcessor';
import type { PlatformCard, SavedAddress, WalletCard } from '@/types/customer';
import type { Balance, Deal } from '@/types/rewards';
import type { CompletedProfile, IncompleteSession, Profile, Session, SessionTokens } from '@/types/session';
import { createGateway, type Gateway } from '../gateway';

/**
 * 18:00 UTC is noon at six hours behind UTC. The fixed start keeps results that depend on the date
 * repeatable.
 */
const atNoon = () => createGateway({ now: '2025-01-08T18:00:00.000Z' });

/** Calls a service from one device: `send(gateway, 'POST auth/token', {…})`. */
const send = async <T = undefined>(gateway: Gateway, call: string, body?: unknown, headers: object = {}) => {
  // The call is split at its space, so a path must not contain one itself. Query strings stay part
  // of the path.
  const [method, path] = call.split(' ');
  // The given headers come last and replace the defaults, but only if the name is spelled in the
  // same case. Otherwise both values would be joined into one header.
  const response = await gateway.fetch(
    new Request(`http://gateway.test/v1/${path}`, {
      method,
      headers: {
        'X-ORVALIS-BRAND': 'doviks',
        'X-ORVALIS-APP-DEVICEID': 'phone',
        'x-orvalis-recaptcha': 'dev-bot',
        ...headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    }),
  );
  // Parsing fails on an empty body, so this helper only suits calls that answer with JSON.
  const answer: { code: string; message: string; data: T; count?: number; errors?: unknown[] } = await response.json();
  // The status is the HTTP number, while code is the string from the body. They can differ, as
  // with 200 and '206' for an incomplete account.
  return { status: response.status, ...answer };
};

const bearer = (token: string) => ({ Authorization: `Bearer ${token}` });

/**
 * The default applies only when the password is undefined. An empty string is sent as it is, which
 * the social member's case needs.
 */
const withPassword = (username: string, password = 'Passw0rd!') => ({ grant_type: 'password', username, password });

/**
 * Does not check the answer. After a rejected sign-in there is no data, and reading the token from
 * it throws.
 */
const signIn = async (gateway: Gateway, username = 'member@example.com') =>
  (await send<Session>(gateway, 'POST auth/token', withPassword(username))).data;

const newMember = {
  first: 'Ada',
  last: 'Newcomer',
  email: 'Ada@example.com',
  phone: 5550300001,
  password: 'Passw0rd!',
  passwordVerify: 'Passw0rd!',
  subscriptions: { email: true, sms: false },
};

test('rejects calls with a code, a message and the matching HTTP status', async () => {
  const gateway = atNoon();
  // One session serves all cases below. Combined with the other brand's header, the same token
  // must be refused.
  const member = bearer((await signIn(gateway)).access_token);
  const pomelin = { 'X-ORVALIS-BRAND': 'pomelin' };
  const bot = (token: string) => ({ 'x-orvalis-recaptcha': token });
  const cases: [code: string, message: string, call: string, body?: unknown, headers?: object][] = [
    ['400', 'This brand is unknown.', 'GET user/profile', undefined, { 'X-ORVALIS-BRAND': 'other' }],
    ['400', 'The device id is missing.', 'GET user/profile', undefined, { 'X-ORVALIS-APP-DEVICEID': '' }],
    ['403', 'Please sign in.', 'GET user/profile'],
    ['403', 'Please sign in.', 'POST user/address', {}],
    ['403', 'Please sign in.', 'GET payment/consumer/token'],
    ['403', 'Please sign in.', 'POST auth/token', { grant_type: 'token-exchange-olo' }],
    ['401', 'Your session has ended. Please sign in again.', 'GET location/all', undefined, bearer('x.y.z')],
    // the brands share no members
    ['401', 'Your session has ended. Please sign in again.', 'GET location/all', undefined, { ...member, ...pomelin }],
    ['409', 'The bot check failed. Please try again.', 'POST auth/register', newMember, bot('dev-bot-bad')],
    ['409', 'The bot check failed. Please try again.', 'POST user/wallet/token', {}, { ...member, ...bot('') }],

    ['400', 'This grant type is unknown.', 'POST auth/token'],
    ['400', 'The email or password entered is incorrect.', 'POST auth/token', withPassword('nobody@example.com')],
    // a member who signs in through another service cannot use an empty password
    ['400', 'The email or password entered is incorrect.', 'POST auth/token', withPassword('social@example.com', '')],
    ['401.1', 'Account locked. Try again after 1 hour.', 'POST auth/token', withPassword('locked@example.com')],

    ['400', 'Email is already registered', 'POST auth/register', { ...newMember, email: 'MEMBER@example.com' }],
    ['400', 'Email has already been taken', 'POST auth/register', { ...newMember, email: 'new@example.com' }, pomelin],
    [
      '400',
      'This account has been deactivated.',
      'POST auth/register',
      { ...newMember, email: 'deactivated@example.com' },
    ],
    ['400', 'Phone has already been taken', 'POST auth/register', { ...newMember, phone: 5550100001 }],
    ['400', 'The passwords do not match.', 'POST auth/register', { ...newMember, passwordVerify: 'other' }],

    ['400', 'Please enter a street, a city and a ZIP code.', 'POST user/address', [1], member],
    ['404', 'This entry no longer exists.', 'DELETE user/vehicle/none', undefined, member],
    ['404', 'No locations found.', 'POST user/location/favourite', { locationId: 7 }, member],
    ['422', 'Wrong code', 'POST rewards/unlock', { code: 'GUESS' }, member],
    ['400', 'This receipt is too old to be accepted', 'POST rewards/earn/barcode', { code: '1000000003' }, member],
  ];
  for (const [code, message, call, body, headers] of cases) {
    // The rewards services list their errors as plain strings, the others as objects with a
    // message.
    const errors = [call.includes('rewards') ? message : { message }];
    // The HTTP status is the whole part of the code, so '401.1' must come with status 401.
    const rejected = expect.objectContaining({ status: Number.parseInt(code, 10), code, message, errors });
    const answer = await send(gateway, call, body, headers);
    // The call is compared along with the answer so that a failure shows which case it belongs to.
    expect([call, answer]).toEqual([call, rejected]);
    expect(answer).not.toHaveProperty('data');
  }
});

test('a new member signs up, saves an address and a card, and signs out', async () => {
  const gateway = atNoon();
  const { data: session } = await send<Session>(gateway, 'POST auth/register', newMember);
  const me = bearer(session.access_token);

  const birthday = { firstname: 'Ada', lastname: 'Newcomer', birthmonth: '02', birthday: '9' };
  await send(gateway, 'PUT user/profile', birthday, me);
  // The second update changes the first name but not the birthday, which stays on the 9th once it
  // is set.
  await send(gateway, 'PUT user/profile', { ...birthday, firstname: 'Adele', birthday: '10' }, me);
  expect((await send<Profile>(gateway, 'GET user/profile', undefined, me)).data).toMatchObject({
    first_name: 'Adele',
    email: 'ada@example.com',
    phone: '5550300001',
    birthday: '1904-02-09',
    marketing_email_subscription: true,
  });

  const home = {
    locationName: 'Home',
    address1: '12 Alder Street',
    city: 'Larkfield',
    state: 'NE',
    postalCode: '68001',
  };
  const { data: first } = await send<SavedAddress>(gateway, 'POST user/address', { ...home, default: true }, me);
  // Both addresses ask to be the default, and the later one takes that over from the first.
  await send(gateway, 'POST user/address', { ...home, address1: '7 Quarry Road', default: true }, me);
  const { data: addresses } = await send<SavedAddress[]>(gateway, 'GET user/address', undefined, me);
  // The two share a ZIP code, so matching by ZIP alone would give them the same place. The
  // different ids show that the street was matched.
  expect(addresses.map(({ placeId, address }) => [placeId, address.default])).toEqual([
    ['place-1', false],
    ['place-3', true],
  ]);
  // Deleting answers with the addresses that are left.
  expect((await send<SavedAddress[]>(gateway, `DELETE user/address/${first.id}`, undefined, me)).data).toHaveLength(1);

  // The payment processor has its own access token, which the user service hands out to a
  // signed-in member.
  const { access_token } = (await send<{ access_token: string }>(gateway, 'GET payment/consumer/token', undefined, me))
    .data;
  // Returns the bare response, because the processor's answers lack the code and message that send
  // expects, and a deletion has no body at all.
  const processor = async (method: string, path: string, body?: object) =>
    gateway.fetch(
      new Request(`http://gateway.test/wallet/TokenService/api/v1/consumers/tokens${path}`, {
        method,
        headers: { 'Content-Type': 'application/json', ...bearer(access_token) },
        body: body && JSON.stringify(body),
      }),
    );
  // Saves a card in two steps: the processor turns the number into a token, then the wallet stores
  // that token with the last four digits. The second request is sent even if the first one failed.
  const save = async (cardNumber: string) => {
    const card = { cardNumber, expiryMonth: 8, expiryYear: 2027, nameOnCard: 'Ada', isPreferred: true };
    const response = await processor('POST', '', card);
    const stored: ProcessorCardToken = await response.json();
    const { token: value, cardType: type, tokenExpirationDate: expiration, maskedCardNumber } = stored;
    const request = {
      default: stored.isPreferred,
      metadata: { name: 'Ada', month: 8, year: 2027, last4: maskedCardNumber?.slice(-4) },
      token: { value, type, expiration },
    };
    const answer = await send<WalletCard>(gateway, 'POST user/wallet/token', request, me);
    return { stored: response.status, saved: answer.status, value };
  };
  // The processor itself refuses this number, so the wallet request has no valid token and fails
  // too.
  expect(await save('4000000000000069')).toMatchObject({ stored: 400, saved: 400 });
  const unsaved = await save('4000000000000127');
  expect(unsaved).toMatchObject({ stored: 200, saved: 400 });
  // The processor stored this card although the wallet refused it, so its token has to be deleted
  // there separately.
  expect((await processor('DELETE', `/${unsaved.value}`)).status).toBe(204);
  expect(await save('378282246310005')).toMatchObject({ stored: 200, saved: 200 });
  // Only the third card reached the wallet. Its number ends in 0005 and has the 15 digits of an
  // American Express card.
  expect((await send<WalletCard[]>(gateway, 'GET user/wallet', undefined, me)).data).toMatchObject([
    { default: true, metadata: { last4: '0005' }, token: { type: 'American Express' } },
  ]);

  expect(await send(gateway, 'DELETE auth/logout', undefined, me)).toMatchObject({ status: 200, code: '200' });
  expect(await send(gateway, 'GET user/profile', undefined, me)).toMatchObject({ status: 401 });
  const refresh = { grant_type: 'refresh_token', refresh_token: session.refresh_token };
  // Signing out ends the refresh token as well as the access token.
  expect(await send(gateway, 'POST auth/token', refresh)).toMatchObject({ status: 401 });
});

test('an access token expires after its time, and a refresh token works once', async () => {
  const gateway = atNoon();
  // This has to come before the sign-in, since the setting applies to new access tokens.
  gateway.control.session({ email: 'member@example.com', accessSeconds: 90 });
  const session = await signIn(gateway);
  const profile = ({ access_token }: SessionTokens) =>
    send(gateway, 'GET user/profile', undefined, bearer(access_token));
  const refresh = ({ refresh_token }: SessionTokens) =>
    send<SessionTokens>(gateway, 'POST auth/token', { grant_type: 'refresh_token', refresh_token });

  const now = Date.now();
  // The times lie one second either side of the 90-second limit: at 89 seconds the token still
  // works, at 91 it does not.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 89_000);
  expect(await profile(session)).toMatchObject({ status: 200 });
  clock.mockReturnValue(now + 91_000);
  expect(await profile(session)).toMatchObject({ status: 401 });

  // The refresh token outlives the access token, so it still works here. Using it again is
  // refused, while the renewed pair's own refresh token is accepted.
  const { data: renewed } = await refresh(session);
  expect(await profile(renewed)).toMatchObject({ status: 200 });
  expect(await refresh(session)).toMatchObject({ status: 401 });
  expect(await refresh(renewed)).toMatchObject({ status: 200 });
  gateway.control.session({ email: 'member@example.com', revoke: true });
  expect(await profile(renewed)).toMatchObject({ status: 401 });
  // Gives the real Date.now back to the tests that follow.
  clock.mockRestore();
});

test('an incomplete account can only complete its profile, which signs it in', async () => {
  const gateway = atNoon();
  const { code, status, data } = await send<IncompleteSession>(gateway, 'POST auth/token', {
    grant_type: 'authorization_code',
    code: 'dev-social-new',
    user_profile: { external_source_id: '1', first_name: 'Kim', last_name: 'Apple' },
  });
  // The sign-in succeeds over HTTP, but code '206' marks the account as incomplete, and the answer
  // holds an audience token instead of an access token.
  expect([status, code]).toEqual([200, '206']);
  expect(data).not.toHaveProperty('access_token');
  const me = bearer(data.audience_token);
  expect(await send(gateway, 'GET user/profile', undefined, me)).toMatchObject({ status: 401 });
  // The audience token is accepted for this call, but the phone number is missing, so the answer
  // is 400 rather than 401.
  expect(await send(gateway, 'PATCH user/profile', { email: 'kim@example.com' }, me)).toMatchObject({ status: 400 });

  const details = { email: 'kim@example.com', phone: '5550300002' };
  const { data: completed } = await send<CompletedProfile>(gateway, 'PATCH user/profile', details, me);
  // The first name was not sent again; it comes from the user profile given at sign-in.
  expect(completed).toMatchObject({ first_name: 'Kim', ...details });
  expect(await send(gateway, 'GET user/profile', undefined, bearer(completed.access_token))).toMatchObject({
    data: details,
  });
});

test('locks an account for an hour after five wrong passwords', async () => {
  const gateway = atNoon();
  // Called without an argument, this sends the correct password.
  const codeOf = async (password?: string) =>
    (await send(gateway, 'POST auth/token', withPassword('new@example.com', password))).code;
  const codes = [];
  // The attempts are awaited one by one, so that they are counted in order. The fifth wrong
  // password already gets the locked answer.
  for (let time = 1; time <= 5; time += 1) codes.push(await codeOf('guess'));
  expect(codes).toEqual(['400', '400', '400', '400', '401.1']);
  // While the lock lasts, even the correct password is refused.
  expect(await codeOf()).toBe('401.1');
  // The clock advances in minutes, so 61 goes just past the hour.
  gateway.control.clock({ advance: 61 });
  expect(await codeOf()).toBe('200');
});

test('deals expire, gold members get more of them, and a receipt earns points once', async () => {
  const gateway = atNoon();
  const me = bearer((await signIn(gateway)).access_token);
  const deals = async () => {
    const { data, count } = await send<Deal[]>(
      gateway,
      'GET rewards?event_filter=deals&offset=0&limit=10',
      undefined,
      me,
    );
    // Every call also checks that the count agrees with the list.
    expect(count).toBe(data.length);
    return data.map(({ id }) => id);
  };
  expect(await deals()).toEqual([101, 102, 103, 104, 105]);
  await send(gateway, 'POST rewards/unlock', { code: 'UNLOCK1' }, me);
  // After 25 hours deal 102 has expired, and 106 is there because of the unlock code.
  gateway.control.clock({ advance: 25 * 60 });
  expect(await deals()).toEqual([101, 103, 104, 105, 106]);

  const balance = async () => (await send<Balance>(gateway, 'GET rewards/balance', undefined, me)).data;
  const scan = async () => (await send(gateway, 'POST rewards/earn/barcode', { code: '1000000001' }, me)).message;
  // The array's elements are awaited in order, so the second scan starts after the first has been
  // credited.
  expect([await scan(), await scan()]).toEqual(['OK', 'This receipt has already been scanned by someone else.']);
  expect(await balance()).toMatchObject({ points: { available: 1275, term: 725 } });
  const gold = bearer((await signIn(gateway, 'gold@example.com')).access_token);
  const goldDeals = await send<Deal[]>(gateway, 'GET rewards?event_filter=deals&limit=50', undefined, gold);
  // The limit of 50 is well above the eight deals expected, so it cannot cut the list short.
  expect(goldDeals.count).toBe(8);
});

test('removes a card from the wallet or from the ordering platform', async () => {
  const gateway = atNoon();
  const me = bearer((await signIn(gateway)).access_token);
  const cards = async () =>
    (await send<WalletCard[]>(gateway, 'GET user/wallet?limit=10&offset=0', undefined, me)).data;
  // The same path as for the wallet. The cart id and payment method in the query select the
  // ordering platform's cards instead.
  const platformCards = async () =>
    (await send<PlatformCard[]>(gateway, 'GET user/wallet?cartId=1&paymentMethod=ext1', undefined, me)).data;
  const [visa, mastercard] = await cards();
  const [kept] = await platformCards();
  // If a card were missing, the path would contain 'undefined' and the expected code would not
  // come back.
  expect(await send(gateway, `PUT user/wallet/token/${mastercard?.tokenId}`, { isDefault: true }, me)).toMatchObject({
    code: '200',
  });
  // Making the second card the default takes that from the first, without changing their order.
  expect((await cards()).map((card) => card.default)).toEqual([false, true]);
  await send(gateway, `DELETE user/wallet/token/${visa?.tokenId}`, undefined, me);
  // The same endpoint takes both kinds of id: a wallet token id, or a billing account id for a
  // platform card.
  await send(gateway, `DELETE user/wallet/token/${kept?.billingAccountIdString}`, undefined, me);
  expect((await cards()).map(({ metadata }) => metadata.last4)).toEqual(['4444']);
  expect((await platformCards()).map(({ last4 }) => last4)).toEqual(['4444']);
});
