import type { Browser } from 'playwright-core';
import { greeted, signIn } from '../e2e/member.ts';
import { createPerson } from '../gateway/carts/person.ts';
import type { Gateway } from '../gateway/gateway.ts';
import { serveGateway } from '../gateway/serve.ts';
import { startAtMenu, tap } from './menu.ts';

/** A host changes an order to which thirty people have added 84 dishes, on a processor slowed so many times. */
export const hostThirty = async (browser: Browser, app: string, slowed: number) => {
  const server = await serveGateway({ port: 0, app });
  const groupOrderId = await gather(server);
  const context = await browser.newContext({ viewport: { width: 360, height: 865 }, isMobile: true, hasTouch: true });
  await context.addInitScript(() => localStorage.setItem('brand', 'pomelin'));
  const page = await context.newPage();
  await startAtMenu(page, server.origin);
  const follow = (link: string) =>
    page.evaluate((detail) => window.dispatchEvent(new CustomEvent('qv:link', { detail })), link);
  await follow('diravedovuvoz://signin');
  await signIn(page);
  await greeted(page);
  await follow(`/group-order/${groupOrderId}/join`);
  await page.waitForSelector(MEMBER);
  await page.waitForTimeout(4000);
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed });

  await page.locator(MEMBER).scrollIntoViewIfNeeded();
  const openMember = await tap(page, MEMBER, `${MEMBER}[aria-expanded="true"]`);
  await page.evaluate(openAll, MEMBER);
  const changeQuantity = await tap(page, '[data-testid="increase"]', '[data-testid="decrease"]:not([aria-disabled])');
  await context.close();
  await server.close();
  return { openMember, changeQuantity };
};

const MEMBER = '[data-testid="member-Guest 1"]';

/** Runs in the page: opens what each of them has chosen, down to the last and back to the top. */
const openAll = async (member: string) => {
  let list = document.querySelector(member)?.parentElement;
  while (list && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
  if (!list) throw new Error('Nothing can be scrolled');
  const frame = () => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
  list.scrollTop = 0;
  while (list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    await frame();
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

/** Fills the group order of the member who will look at it. */
const gather = async (gateway: Gateway) => {
  const host = createPerson(gateway, 'host');
  await host.signIn();
  const order = { orderName: 'Marketing', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId };
  const { groupOrderId } = (await host.call('POST', 'cart/group', order)).data;
  for (let number = 0; number < PEOPLE; number++) {
    const { call } = number ? createPerson(gateway, `guest-${number}`) : host;
    const { participants } = (await call('PUT', 'cart/group/join', { groupOrderId, name: `Guest ${number}` })).data;
    const memberId = participants.find(({ isMine }) => isMine)?.id;
    for (let dish = number; dish < DISHES; dish += PEOPLE) {
      const line = { locationId, productId: dishes[(dish % PEOPLE) % dishes.length], quantity: 1, itemModifiers: [] };
      await call('POST', `cart/group/${groupOrderId}/product/${memberId}`, line);
    }
  }
  return groupOrderId;
};
