/*
 * Serves the loyalty programme: balance, rewards and deals, redemptions, coupons, an unlockable
 * deal and points for receipts. `membersOnly` stands before all routes, so it covers each of them.
 * Handlers refuse by throwing an `ApiError`, which `onError` turns into the answer. Deals and
 * points are kept on the member's account, but used receipts on the brand.
 */
import { randomInt } from 'node:crypto';
import { Hono } from 'hono';
import type { AppliedCurrency, ReceiptPoints, Redemption } from '../../src/types/rewards.ts';
import { UNLOCK_CODE, UNLOCKED_DEAL } from '../accounts/offerSeeds.ts';
import { dealsFor, earnPoints, rewardsOf } from '../accounts/offers.ts';
import { pageOf } from '../accounts/savedLists.ts';
import { statusOf, success } from '../answers.ts';
import { ApiError } from '../apiError.ts';
import { readBody, textOf } from '../body.ts';
import { type BrandEnv, memberOf, membersOnly } from '../caller.ts';
import { issueCoupon } from '../carts/promoCodes.ts';

const ALREADY_SCANNED = 'This receipt has already been scanned by someone else.';

/** The result of scanning each receipt: its points, or an error message. */
const receipts: Record<string, number | string | undefined> = {
  '1000000001': 25,
  '1000000002': ALREADY_SCANNED,
  '1000000003': 'This receipt is too old to be accepted',
  '1000000004': 'We are looking for your check. You will be credited soon and notified.',
  '1000000005': "You aren't allowed to scan multiple receipts in one visit, please try again later.",
  '1000000006': 0,
};

export const rewardsService = new Hono<BrandEnv>()
  // the only service that sends `errors` as texts instead of objects
  .onError((error, c) => {
    // Errors of other kinds have no `code` to answer with, so they are passed on to the app that
    // mounts this service.
    if (!(error instanceof ApiError)) throw error;
    const { code, message } = error;
    return c.json({ code, message, errors: [message] }, statusOf(code));
  })
  .use(membersOnly)
  .get('/balance', (c) => success(c, memberOf(c).balance))
  .get('/', (c) => {
    const { brand, account } = c.var;
    const offers = c.req.query('event_filter') === 'deals' ? dealsFor(brand, account) : rewardsOf(brand);
    // `count` is the number of offers before paging, so it can be larger than the page.
    return success(c, pageOf<object>(offers, c.req.query()), { count: offers.length });
  })
  .post('/redeemable', async (c) => {
    const { id, type } = await readBody(c);
    const { brand, account } = c.var;
    // The same choice as in the list above: a deal sent without the type "deals" is looked for
    // among the rewards.
    const offers = type === 'deals' ? dealsFor(brand, account) : rewardsOf(brand);
    if (!offers.some((offer) => String(offer.id) === textOf(id)))
      throw new ApiError('404', 'This offer is not available.');
    // `randomInt` excludes its upper bound, so the code runs from 1000000000 to 9999999999 and has
    // ten digits.
    const redemption: Redemption = { redemptionTrackingCode: String(randomInt(1_000_000_000, 10_000_000_000)) };
    return success(c, redemption);
  })
  .post('/apply/currency', async (c) => {
    const dollars = Number((await readBody(c)).amount);
    const { brand } = c.var;
    const coupon = issueCoupon(brand.database, memberOf(c), dollars);
    const now = new Date(brand.clock.now()).toISOString();
    // `lastNumber` is read after `issueCoupon` with no `await` between them. An `await` there
    // would let another request change the number first.
    const applied: AppliedCurrency = {
      id: brand.database.lastNumber,
      redeemableId: null,
      name: null,
      value: dollars,
      code: coupon.code,
      status: 'success',
      message: '',
      image: '',
      created: now,
      updated: now,
    };
    return success(c, applied);
  })
  .post('/unlock', async (c) => {
    if (textOf((await readBody(c)).code) !== UNLOCK_CODE) throw new ApiError('422', 'Wrong code');
    const { unlockedDeals } = memberOf(c);
    // Entering the code again succeeds too, but the deal is listed once.
    if (!unlockedDeals.includes(UNLOCKED_DEAL)) unlockedDeals.push(UNLOCKED_DEAL);
    return success(c);
  })
  .post('/earn/barcode', async (c) => {
    const code = textOf((await readBody(c)).code);
    // `hasOwn` keeps a code such as "constructor" from finding a property that every object
    // inherits.
    const result = Object.hasOwn(receipts, code) ? receipts[code] : undefined;
    // A text is itself the refusal, and `undefined` means an unknown receipt. The type is tested,
    // not truthiness, because 0 is a valid result: receipt 1000000006 succeeds with 0 points.
    if (typeof result !== 'number') throw new ApiError('400', result ?? 'Receipt not found.');
    const { usedReceipts } = c.var.brand;
    // The set belongs to the brand, so a receipt scanned by one member is refused for all others
    // of that brand. With no `await` before the `add`, two simultaneous scans cannot both earn
    // points.
    if (usedReceipts.has(code)) throw new ApiError('400', ALREADY_SCANNED);
    usedReceipts.add(code);
    earnPoints(memberOf(c), result);
    const earned: ReceiptPoints = { earnedPoints: result };
    return success(c, earned);
  });
