/*
 * Describes a guest's order as a list of named steps, which a caller runs one after another and
 * can do its own work between. Each step starts on the page where the one before it ended, so none
 * can be left out or moved. Paying with a new card is also available by itself, and the field
 * names at the end stand apart from the walk.
 */
import type { Page } from 'playwright-core';
import { addDishWithChoices, press } from './controls.ts';
import { enterCard, fillContactForm } from './member.ts';
import type { Brand } from './phone.ts';
import { orderForTomorrow } from './restaurant.ts';

/**
 * The texts have to match the screen. A dish's name is used as the start of its button in the menu
 * and as the name of its group in the confirmation.
 */
const dishes = {
  pomelin: { category: 'Smoothies', dish: 'Amber Tide', choices: ['Large', 'Turmeric'] },
  doviks: { category: 'Bowls', dish: 'Smoke Road Bowl', choices: ['Charred steak', 'Avocado'] },
} as const;

/** Pays with a new card. A double tap must not place the order. */
export const payWithNewCard = async (page: Page, number = '4111 1111 1111 1111') => {
  // The double click below aims 120 pixels across and 8 down from the button's corner instead of
  // at its middle, so the second tap falls on what appears there.
  await enterCard(page, number);
  // the button that places the order appears under the finger
  await page.getByRole('button', { name: /^use this payment/i }).dblclick({ position: { x: 120, y: 8 } });
};

/** A guest's way through most screens, from the first one to an order for tomorrow and back to the menu. */
export const guestSteps = (brand: Brand): [name: string, walk: (page: Page) => Promise<unknown>][] => {
  const { category, dish, choices } = dishes[brand];
  // A name stands for the page that its step deals with: "dish", for example, starts on the page
  // of the dish and ends in the cart.
  return [
    ['welcome', (page) => press(page, /^continue as guest/i)],
    [
      'restaurants',
      async (page) => {
        await page.getByRole('heading', { name: /set a location/i }).waitFor();
        // Only the permission is given here, no position, so the browser context must already have
        // one. The permission waits for the heading because an earlier one could skip this page.
        await page.context().grantPermissions(['geolocation']);
        await press(page, /^enable location services/i);
        await press(page, /^select location$/i);
      },
    ],
    ['order info', orderForTomorrow],
    ['menu', (page) => press(page, `${category} category`)],
    ['category', (page) => press(page, new RegExp(`^${dish}\\b`))],
    ['dish', (page) => addDishWithChoices(page, choices)],
    [
      'cart',
      async (page) => {
        await press(page, /^(plus|add one) /i);
        // One dish and one press on plus make two. Waiting for the count keeps the checkout from
        // starting with the old quantity.
        await page.getByText('2 items').first().waitFor();
        await press(page, /^checkout, total/i);
      },
    ],
    [
      'checkout',
      async (page) => {
        await fillContactForm(page);
        await press(page, /^select payment/i);
      },
    ],
    ['payment', (page) => payWithNewCard(page)],
    [
      'order',
      async (page) => {
        // The tip can still be chosen, which shows that the double tap in the payment step did not
        // place the order.
        await page.getByRole('radio', { name: /10%/ }).click();
        await press(page, /^place order/i);
        await page.getByRole('heading', { name: /your order$|received|submitted/i }).waitFor();
      },
    ],
    ['confirmation', (page) => page.getByRole('group', { name: dish }).waitFor()],
    [
      'home',
      async (page) => {
        await press(page, /^(close|back)$/i);
        await page.getByTestId(brand === 'pomelin' ? 'menu' : 'Menu').click();
        // The word boundary lets more text follow the name, such as a price, but not a longer
        // word.
        await page.getByRole('button', { name: new RegExp(`^${dish}\\b`) }).waitFor();
      },
    ],
  ];
};

/** The fields that an order needs, in any answer. */
export const neededFields = [
  ...['code', 'data', 'flags', 'reCaptchaScore', 'riskAnalysis', 'score', 'tokenProperties', 'valid'],
  ...['id', 'name', 'vxltId', 'locationId', 'address', 'geoCoordinates', 'latitude', 'longitude'],
  ...['workingHours', 'openIntervals', 'start', 'end', 'schemes', 'type'],
  ...['categories', 'products', 'product', 'sizes', 'itmModGrps', 'itemModifierGroups', 'itemModifiers', 'itmMod'],
  ...['mandatory', 'minSlt', 'maxSlt', 'pathNode', 'path'],
  ...['cartId', 'productId', 'quantity', 'subTotal', 'total', 'allowsTip', 'tip', 'deliverymode', 'timemode'],
  ...['orderId', 'itemName'],
];
