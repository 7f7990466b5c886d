/*
 * Puts the services together into one app and wraps its `fetch`. A call passes the CORS check,
 * then pictures, web pages and control calls are answered directly. Other calls go through a
 * middleware that may substitute, delay or lose the answer and that logs the request, and then
 * reach the services. All of them share `current`, whose state a reset replaces.
 */
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { failure, statusOf } from './answers.ts';
import { createControl } from './control.ts';
import { fillAnswer } from './fullAnswers.ts';
import { describeRequest } from './requestLog.ts';
import { botCheckService } from './services/botCheck.ts';
import { brandServices } from './services/brandServices.ts';
import { oloService } from './services/olo.ts';
import { pictureService } from './services/pictures.ts';
import { placesService } from './services/places.ts';
import { processorService } from './services/processor.ts';
import { settingsServices } from './services/settings.ts';
import { webPages } from './services/webPages.ts';
import { createState, type GatewayState, type PreparedAnswer, type StateOptions } from './state.ts';

/** Marks an answer that must not reach the caller. */
const LOST_HEADER = 'x-lost-answer';
/** Limits the request log, because an open app polls the flags all day. */
const MAX_LOGGED_REQUESTS = 2000;

const delay = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Finds the first prepared answer for this call, and removes it after its last use. */
const takePreparedAnswer = (state: GatewayState, method: string, path: string): PreparedAnswer | undefined => {
  // The path matches anywhere in the call's path, so "/cart" also catches "/cart/12/validate". The
  // earliest prepared answer wins.
  const index = state.preparedAnswers.findIndex((a) => a.method.toUpperCase() === method && path.includes(a.path));
  const prepared = state.preparedAnswers[index];
  if (!prepared) return undefined;
  // The fallback is needed when `times` is passed as undefined, which overrides the 1 set by
  // `control.answer`. An answer with `times: 2` goes to 1 and stays, then to 0 and is removed.
  prepared.times = (prepared.times ?? 1) - 1;
  if (prepared.times <= 0) state.preparedAnswers.splice(index, 1);
  return prepared;
};

/**
 * A body without a code counts as a success.
 */
const codeOf = (body: unknown) =>
  typeof body === 'object' && body !== null && 'code' in body ? String(body.code) : '200';

export interface GatewayOptions extends StateOptions {
  /** Pages from this host may call the gateway, too, not only those from localhost. */
  host?: string;
  /** See `fillAnswer`. */
  hasFullAnswers?: boolean;
}

/**
 * Creates a local replacement for all of the app's backends. `fetch` answers the app's calls, and rejects when
 * `control` makes it lose an answer.
 */
export const createGateway = ({ host = 'localhost', hasFullAnswers, ...options }: GatewayOptions = {}) => {
  const hosts = ['localhost', '127.0.0.1', host];
  // The wrapper lets `reset` swap the state for everyone. Code that keeps `current.state` across
  // calls would go on using the old one.
  const current = { state: createState(options) };
  const control = createControl(current, options);
  const app = new Hono();

  app.use(
    cors({
      // Compares host names only, so any port is accepted. An origin that can't be parsed gives
      // the empty name and is refused.
      origin: (origin) => (hosts.includes(URL.parse(origin)?.hostname ?? '') ? origin : ''),
      allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
    }),
  );

  // Registered before the middleware below, so these routes are neither logged nor replaced by
  // prepared answers.
  app.route('/', pictureService);
  app.route('/', webPages);
  app.get('/_control/requests', (c) => c.json(control.requests()));
  app.post('/_control/:name', async (c) => {
    const { name } = c.req.param();
    // The body must be JSON even for a call without options, such as {} for a reset; otherwise the
    // error handler answers with 500.
    const record = await c.req.json();
    // Only the control's own keys count, so an inherited name such as "toString" gets a 404.
    if (!Object.hasOwn(control, name)) return failure(c, '404', `No control call "${name}"`);
    await (control[name as keyof typeof control] as (record: unknown) => unknown)(record);
    return c.json({});
  });

  app.use(async (c, next) => {
    const request = await describeRequest(c);
    // Held for the whole call, so a call that is still running during a reset is logged in the
    // state it began with.
    const { state } = current;
    const prepared = takePreparedAnswer(state, request.method, request.path);
    // The prepared answer is already taken from the list, so another call can't get the same use
    // of it during the wait.
    await prepared?.until;
    // A status alone is enough and sends an empty object. With neither body nor status the real
    // service answers, and `drop` or `delayMs` still apply.
    if (prepared?.body !== undefined || prepared?.status) {
      c.res = c.json(prepared.body ?? {}, (prepared.status ?? statusOf(codeOf(prepared.body))) as 200);
    } else {
      await next();
    }
    if (prepared?.drop) c.header(LOST_HEADER, 'yes');
    // Logged before the delay, so a slow answer can be seen in the log while the caller still
    // waits.
    state.requests.push({ ...request, status: c.res.status });
    if (state.requests.length > MAX_LOGGED_REQUESTS) state.requests.shift();
    if (prepared?.delayMs) await delay(prepared.delayMs);
  });

  app.route('/', settingsServices(current));
  app.route('/', placesService(current));
  app.route('/', botCheckService);
  app.route('/', processorService(current));
  app.route('/', oloService(current));
  app.route('/', brandServices(current));

  app.notFound((c) => {
    console.warn(`gateway: no answer for ${c.req.method} ${c.req.path}`);
    return failure(c, '404', 'Not found');
  });
  app.onError((error, c) => {
    console.error(`gateway: ${c.req.method} ${c.req.path} failed`, error);
    return failure(c, '500', 'Internal error');
  });

  return {
    control,
    fetch: async (request: Request): Promise<Response> => {
      const answer = await app.fetch(request);
      // The route has run and the call is logged by now, so the caller loses the answer but not
      // its effects.
      if (answer.headers.has(LOST_HEADER)) throw new TypeError('The connection was lost');
      return hasFullAnswers ? fillAnswer(answer) : answer;
    },
  };
};

export type Gateway = ReturnType<typeof createGateway>;
