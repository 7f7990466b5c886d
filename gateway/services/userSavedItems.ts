/*
 * Manages the lists on a member's account: addresses, cars, favourite restaurants and favourite
 * dishes. Recent restaurants are not stored but derived from the orders. Additions and changes
 * read the body behind `membersOnly` and then update the account. Deletions by id look up the
 * entry with `findSaved` and replace the list with a filtered copy. The helpers at the end may be
 * declared after the service because handlers call them only when requests arrive.
 */
import { Hono } from 'hono';
import type { Vehicle } from '../../src/types/customer.ts';
import type { Account } from '../accounts/accounts.ts';
import { addAddress, changeAddress } from '../accounts/addresses.ts';
import { favouriteOf, favouriteRecord } from '../accounts/favourites.ts';
import { checkLimit, findSaved, newId, pageOf } from '../accounts/savedLists.ts';
import { success } from '../answers.ts';
import { ApiError } from '../apiError.ts';
import { type Body, readBody, textOf } from '../body.ts';
import { type BrandContext, type BrandEnv, memberOf, membersOnly } from '../caller.ts';
import { ordersOf } from '../carts/cartDatabase.ts';
import { storeOf } from '../carts/carts.ts';
import { createLine } from '../carts/lines.ts';
import { readChoices } from '../carts/readChoices.ts';
import { findStore, storeRecord } from '../stores/stores.ts';

/**
 * Applies when a car is added; changing a saved one is not checked against it.
 */
const MAX_VEHICLES = 5;

/** A member's saved addresses, cars, restaurants and dishes. */
export const savedItemsService = new Hono<BrandEnv>()
  .get('/address', (c) => success(c, memberOf(c).addresses))
  .post('/address', membersOnly, async (c) =>
    success(c, addAddress(memberOf(c), await readBody(c), c.var.brand.clock.now(), c.var.state.places)),
  )
  .put('/address/:id', membersOnly, async (c) =>
    success(
      c,
      changeAddress(memberOf(c), c.req.param('id'), await readBody(c), c.var.brand.clock.now(), c.var.state.places),
    ),
  )
  .delete('/address/:id', (c) => {
    const account = memberOf(c);
    const removed = findSaved(account.addresses, c.req.param('id'));
    // Compares objects, not ids, so it relies on `findSaved` returning the entry itself. The other
    // deletions by id work the same way.
    account.addresses = account.addresses.filter((other) => other !== removed);
    return success(c, account.addresses);
  })

  .get('/vehicle', (c) => success(c, memberOf(c).vehicles))
  .post('/vehicle', membersOnly, async (c) => {
    const account = memberOf(c);
    // The body is checked before the limit, so an incomplete car gets its own error even when the
    // list is full. `vehicleOf` returns no `id`, so a request cannot override the new one.
    const vehicle: Vehicle = { id: newId(), ...vehicleOf(await readBody(c)) };
    // Kept after the `await` and right before the `push`, so that two simultaneous requests are
    // counted one after the other.
    checkLimit(account.vehicles, MAX_VEHICLES, 'vehicles');
    account.vehicles.push(vehicle);
    return success(c, vehicle);
  })
  .put('/vehicle/:id', membersOnly, async (c) => {
    const vehicle = findSaved(memberOf(c).vehicles, c.req.param('id'));
    // `vehicleOf` throws before `Object.assign` runs, so a refused body leaves the car as it was.
    // All three fields must be sent, even to change one; the `id` stays.
    return success(c, Object.assign(vehicle, vehicleOf(await readBody(c))));
  })
  .delete('/vehicle/:id', (c) => {
    const account = memberOf(c);
    const removed = findSaved(account.vehicles, c.req.param('id'));
    account.vehicles = account.vehicles.filter((other) => other !== removed);
    return success(c, account.vehicles);
  })

  .get('/location/favourite', (c) => success(c, storesOf(c, memberOf(c).favouriteStores)))
  .post('/location/favourite', membersOnly, async (c) => {
    // Whatever id the request uses, the list stores the restaurant's `vxltId`, which is also what
    // the deletion compares.
    const { vxltId } = storeOf(c.var.brand.database, textOf((await readBody(c)).locationId));
    setFavouriteStore(memberOf(c), vxltId, true);
    return success(c);
  })
  .delete('/location/favourite/:store', (c) => {
    setFavouriteStore(memberOf(c), storeOf(c.var.brand.database, c.req.param('store')).vxltId, false);
    return success(c);
  })
  .get('/location/recent', (c) => {
    const orders = ordersOf(c.var.brand.database, memberOf(c).profile.user_id);
    // A `Set` keeps the first occurrence of each value: orders at A, B and A give A and B, in the
    // order of `ordersOf`.
    return success(c, storesOf(c, [...new Set(orders.map(({ locationId }) => locationId))]));
  })

  .get('/favorite/product', (c) => {
    const { locationId } = c.req.query();
    const store = locationId ? storeOf(c.var.brand.database, locationId) : undefined;
    // Without a `locationId`, favourites of all restaurants are listed.
    const saved = memberOf(c).favouriteProducts.filter(({ storeId }) => !store || storeId === store.vxltId);
    // `favouriteRecord` returns an array, so a favourite with an empty one drops out before
    // paging.
    const records = saved.flatMap((favourite) => favouriteRecord(c.var.brand.menu, favourite));
    return success(c, pageOf(records, c.req.query()));
  })
  .post('/favorite/product', membersOnly, async (c) => {
    const request = await readBody(c);
    const { menu, database } = c.var.brand;
    const store = storeOf(database, textOf(request.locationId));
    const detail = menu.details[textOf(request.id)];
    if (!detail) throw new ApiError('404', 'This product is not on the menu.');
    // The line only serves to build the favourite from the dish and its chosen modifiers; it is
    // not put in a cart here.
    const line = createLine(detail, { quantity: 1, itemModifiers: readChoices(request.itemModifiers) }, 1);
    const favourite = favouriteOf(line, textOf(request.name), store.vxltId);
    // The newest comes first. Saving the same dish again adds another entry.
    memberOf(c).favouriteProducts.unshift(favourite);
    return success(c, favouriteRecord(menu, favourite)[0]);
  })
  .delete('/favorite/product/:id', (c) => {
    const account = memberOf(c);
    const removed = findSaved(account.favouriteProducts, c.req.param('id'));
    account.favouriteProducts = account.favouriteProducts.filter((other) => other !== removed);
    return success(c);
  });

/**
 * Picks the three fields by name, so anything else in the body is dropped, and refuses the car if
 * one of them is empty.
 */
const vehicleOf = ({ make, model, color }: Body) => {
  const vehicle = { make: textOf(make), model: textOf(model), color: textOf(color) };
  if (!vehicle.make || !vehicle.model || !vehicle.color) {
    throw new ApiError('400', 'Please enter the make, the model and the color.');
  }
  return vehicle;
};

/**
 * Keeps the order of the ids and skips those without a restaurant: A, X, B with an unknown X gives
 * A, B.
 */
const storesOf = (c: BrandContext, ids: string[]) =>
  ids.flatMap((id) => findStore(c.var.brand.stores, id) ?? []).map((store) => storeRecord(store, c.var.state.home));

/** Puts the restaurant first in the member's list, or removes it. */
const setFavouriteStore = (account: Account, id: string, isFavourite: boolean) => {
  // Taking the id out first prevents duplicates: adding B to [A, B] gives [B, A]. Removing an id
  // that is not listed changes nothing.
  const others = account.favouriteStores.filter((other) => other !== id);
  account.favouriteStores = isFavourite ? [id, ...others] : others;
};
