/*
 * Builds a large group order through the gateway's API, then opens it in the page as its host and
 * times two taps: one that expands a member, and one that raises a quantity in the expanded list.
 * The order must exist before the page opens the link that joins it. The processor is slowed only
 * after the sign-in and the loading, so these stay fast and outside the results.
 */
import type { Browser } from 'playwright-core';
import { signIn, waitForGreeting } from '../e2e/member.ts';
import type { Gateway } from '../gateway/gateway.ts';
import { createTestClient } from '../gateway/testClient.ts';
import { startAtMenu, tap } from './menu.ts';
import { openPhone, slowDown } from './phone.ts';

/** A host changes a group order of thirty people with 84 dishes. */
export const hostLargeGroup = async (browser: Browser) => {
  const { server, page, close } = await openPhone(browser, { brand: 'pomelin' });
  const groupOrderId = await createGroupOrder(server);
  await startAtMenu(page, server.origin);
  const openLink = (link: string) =>
    page.evaluate((detail) => window.dispatchEvent(new CustomEvent('qv:link', { detail })), link);
  await openLink('diravedovuvoz://signin');
  await signIn(page);
  await waitForGreeting(page);
  await openLink(`/group-order/${groupOrderId}/join`);
  await page.waitForSelector(MEMBER);
  await page.waitForTimeout(4000);
  await slowDown(page);

  await page.locator(MEMBER).scrollIntoViewIfNeeded();
  const openMember = await tap(page, MEMBER, `${MEMBER}[aria-expanded="true"]`);
  await page.evaluate(expandMembers, MEMBER);
  const changeQuantity = await tap(page, '[data-testid="increase"]', '[data-testid="decrease"]:not([aria-disabled])');
  await close();
  return { openMember, changeQuantity };
};

const MEMBER = '[data-testid="member-Guest 1"]';

/** Runs in the page: scrolls through the list, expands each member and returns to the top. */
const expandMembers = async (member: string) => {
  // Climbs from the member to the nearest ancestor that scrolls, because the loop below moves that
  // element and not the window.
  let list = document.querySelector(member)?.parentElement;
  while (list && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
  if (!list) throw new Error('The list of members does not scroll');
  // The first callback still runs before its frame is drawn. The second one runs a frame later,
  // when the last click or scroll has been rendered.
  const nextFrame = () => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
  list.scrollTop = 0;
  // The heights are read again in each pass, since every expanded member makes the list longer.
  // The tolerance of one pixel ends the loop when `scrollTop` is a fraction.
  while (list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    await nextFrame();
    const closed = document.querySelector<HTMLElement>('[data-testid^="member-"][aria-expanded="false"]');
    if (closed) closed.click();
    else list.scrollTop += 300;
  }
  list.scrollTop = 0;
};

const locationId = '10001';
const dishes = ['pro-101', 'pro-102', 'pro-103', 'pro-111', 'pro-112', 'pro-113'];
const PEOPLE = 30;
const DISHES = 84;

/** Starts a group order as the member who later signs in, and adds all members and dishes. */
const createGroupOrder = async (gateway: Gateway) => {
  const host = createTestClient(gateway, 'host');
  await host.signIn();
  const order = { orderName: 'Marketing', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId };
  const { groupOrderId } = (await host.call('POST', 'cart/group', order)).data;
  // Number 0 is the host, who joins as "Guest 0". The measured "Guest 1" is thus the first other
  // person.
  for (let number = 0; number < PEOPLE; number++) {
    const { call } = number ? createTestClient(gateway, `guest-${number}`) : host;
    const { participants } = (await call('PUT', 'cart/group/join', { groupOrderId, name: `Guest ${number}` })).data;
    const memberId = participants.find(({ isMine }) => isMine)?.id;
    // Deals the dishes out in turn: guest 0 gets dishes 0, 30 and 60, while guest 24 gets only 24
    // and 54, because 84 is past the end. So 24 people have three lines and six have two, 84 in
    // total.
    for (let dish = number; dish < DISHES; dish += PEOPLE) {
      const line = { locationId, productId: dishes[(dish % PEOPLE) % dishes.length], quantity: 1, itemModifiers: [] };
      await call('POST', `cart/group/${groupOrderId}/product/${memberId}`, line);
    }
  }
  return groupOrderId;
};
