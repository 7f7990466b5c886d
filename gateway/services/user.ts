/*
 * Serves the member's profile, allergens and dish suggestions, and mounts the wallet and the saved
 * items under the same path. Handlers change the account object in the brand's state directly, so
 * later requests see the result. Routes that read a body to change the account run `membersOnly`
 * first. Suggestions and the list of allergens also work without an account.
 */
import { Hono } from 'hono';
import type { CompletedProfile, SavedProfile } from '../../src/types/session.ts';
import { allergensOf } from '../accounts/allergens.ts';
import { changedProfile, completedProfile } from '../accounts/profile.ts';
import { success } from '../answers.ts';
import { listOf, readBody, recordOf, textOf } from '../body.ts';
import { type BrandEnv, memberOf, membersOnly } from '../caller.ts';
import { isSoldAt, suggestedProducts } from '../menu/brandMenu.ts';
import { findStore } from '../stores/stores.ts';
import { startSession } from './auth.ts';
import { savedItemsService } from './userSavedItems.ts';
import { walletService } from './userWallet.ts';

export const userService = new Hono<BrandEnv>()
  .get('/profile', (c) => success(c, memberOf(c).profile))
  .put('/profile', membersOnly, async (c) => {
    const account = memberOf(c);
    account.profile = changedProfile(c.var.brand, account, await readBody(c));
    const { first_name: firstName, last_name: lastName } = account.profile;
    // The answer carries the names under both spellings; the added copies are not stored in the
    // account.
    const saved: SavedProfile = { ...account.profile, firstName, lastName };
    return success(c, saved);
  })
  .patch('/profile', membersOnly, async (c) => {
    const account = memberOf(c);
    account.profile = completedProfile(c.var.brand, account, await readBody(c));
    // The session starts after the new profile is in place, and its fields win over profile fields
    // of the same name.
    const completed: CompletedProfile = { ...account.profile, ...startSession(c, account, c.var.signIn) };
    return success(c, completed);
  })
  .delete('/', (c) => {
    const { accounts } = c.var.brand;
    // Relies on `memberOf` returning an object from this very array: for a copy, `indexOf` would
    // give -1 and `splice` would remove the last account.
    accounts.splice(accounts.indexOf(memberOf(c)), 1);
    return success(c);
  })
  .get('/preferences/allergens', (c) => success(c, allergensOf(c.var.account?.allergens ?? [])))
  .post('/preferences/allergens', membersOnly, async (c) => {
    const rows = listOf((await readBody(c)).allergenData).map(recordOf);
    // Replaces the whole selection. Rows A with `enable: true` and B with `enable: false` store
    // only A, and an allergen left out of the request is cleared as well.
    memberOf(c).allergens = rows.filter(({ enable }) => enable === true).map(({ allergenId }) => textOf(allergenId));
    return success(c);
  })
  .post('/suggestions', async (c) => {
    const { cart, locationId } = await readBody(c);
    const { menu, stores } = c.var.brand;
    const store = findStore(stores, textOf(locationId));
    const inCart = listOf(cart).map((line) => textOf(recordOf(line).productId));
    // Without a known restaurant, only the dishes already in the cart are left out.
    const offered = suggestedProducts(menu).filter(
      ({ id }) => !inCart.includes(id) && (!store || isSoldAt(store.vxltId, id)),
    );
    return success(c, offered);
  })
  .post('/event', (c) => success(c))
  .route('/wallet', walletService)
  .route('/', savedItemsService);
