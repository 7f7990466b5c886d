/*
 * Tests the gateway from outside through its `fetch`, with `control` to prepare answers, read the
 * request log and reset. The tests cover the order in which prepared answers are used up, what the
 * log keeps of a request, and the pages behind the app's legal links.
 */
import { legalLinks } from '../src/config/links';
import { createGateway } from './gateway';

const send = (gateway: ReturnType<typeof createGateway>, path: string, init?: RequestInit) =>
  gateway.fetch(new Request(`http://gateway.test${path}`, init));

test('sends a prepared answer as often as requested, then real answers again', async () => {
  const gateway = createGateway();
  gateway.control.answer({ method: 'GET', path: '/ip', times: 2, body: { code: '400.13', message: 'No' } });
  // Without a body or status the real route still runs, and only its answer is lost. `times`
  // defaults to 1.
  gateway.control.answer({ method: 'GET', path: '/ip', drop: true });

  // Calls one and two use up the first prepared answer, the third is lost, and the fourth is real.
  // The status 400 is derived from the code 400.13.
  expect((await send(gateway, '/ip')).status).toBe(400);
  expect(await (await send(gateway, '/ip')).json()).toEqual({ code: '400.13', message: 'No' });
  await expect(send(gateway, '/ip')).rejects.toThrow(TypeError);
  expect(await (await send(gateway, '/ip')).text()).toBe('127.0.0.1');
});

test('logs calls without their secrets until a reset', async () => {
  const gateway = createGateway();
  // Silences the warning that an unknown path causes, and lets the test count it.
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const body = { username: 'a@example.com', password: 'p4ss', code: 'c0de', nested: [{ cvv: '123', pin: '0123' }] };
  const answer = await send(gateway, '/elsewhere/auth/token', {
    method: 'POST',
    headers: { Authorization: 'Bearer t0ken' },
    body: JSON.stringify(body),
  });

  expect(answer.status).toBe(404);
  expect(warn).toHaveBeenCalledTimes(1);
  const [call] = gateway.control.requests();
  expect(call).toMatchObject({
    method: 'POST',
    path: '/elsewhere/auth/token',
    status: 404,
    body: { username: 'a@example.com' },
  });
  // Searches the whole entry as text, so a secret would also be found in a nested field or a
  // header. The 123 covers both the cvv and the pin.
  expect(JSON.stringify(call)).not.toMatch(/p4ss|c0de|123|t0ken/);

  gateway.control.reset();
  expect(gateway.control.requests()).toEqual([]);
  warn.mockRestore();
});

test('names the page behind each legal and help link of the app', async () => {
  const gateway = createGateway();
  const titleOf = async (link: string) =>
    /<title>(.*)<\/title>/.exec(await (await gateway.fetch(new Request(link))).text())?.[1];
  const titles = await Promise.all(Object.values(legalLinks()).map(titleOf));
  expect(titles).toEqual(expect.arrayContaining(['Frequently asked questions', 'Contact us', 'Privacy policy']));
  // A page without a title gives undefined.
  expect(titles).not.toContain(undefined);
});
