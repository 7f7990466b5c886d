import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { createGateway, type GatewayOptions } from './gateway.ts';

export interface ServeOptions extends GatewayOptions {
  /** 0 picks a free one. */
  port: number;
  /** This machine's address in the local network, for phones. By default only this machine can reach the gateway. */
  host?: string;
  /** The folder of a built app to serve on the same port. */
  app?: string;
  /** Delays each answer by up to this many milliseconds: first the request on its way here, then the answer. */
  maxDelay?: number;
}

/** Starts a server with a new gateway, and with a built app if `app` is set. */
export const serveGateway = async ({ port, app, host, maxDelay = 0, ...options }: ServeOptions) => {
  const gateway = createGateway({ ...options, host });
  const page = app && (await readFile(`${app}/index.html`, 'utf8'));
  const router = new Hono();
  const wait = () => setTimeout((Math.random() * maxDelay) / 2);
  if (maxDelay)
    router.use(async (_, next) => {
      await wait();
      await next();
      await wait();
    });
  if (app) router.use(serveStatic({ root: app }));
  router.notFound((c) => {
    // addresses without a file, such as links to group orders, open the app
    if (page && c.req.method === 'GET' && c.req.header('accept')?.includes('text/html')) return c.html(page);
    const { outgoing } = c.env as { outgoing: ServerResponse };
    return gateway.fetch(c.req.raw).catch(() => {
      // if a reused connection ends without any data, the browser repeats the call by itself
      outgoing.socket?.end('lost');
      return new Response();
    });
  });

  const server = serve({ fetch: router.fetch, port, hostname: host ?? '127.0.0.1' });
  await new Promise((resolve, reject) => server.once('listening', resolve).once('error', reject));
  const { port: actualPort } = server.address() as AddressInfo;
  return {
    ...gateway,
    origin: `http://${host ?? 'localhost'}:${actualPort}`,
    close: () => {
      const closed = new Promise((resolve) => server.close(resolve));
      // browsers keep idle connections open for minutes
      if ('closeAllConnections' in server) server.closeAllConnections();
      return closed;
    },
  };
};

/** Starts the gateway for a command. If that fails, the command says why and ends. */
export const startGateway = (options: ServeOptions) =>
  serveGateway(options).catch(({ code, message }: NodeJS.ErrnoException) => {
    const isTaken = code === 'EADDRINUSE';
    console.error(
      isTaken
        ? `Port ${options.port} is taken. Set GATEWAY_PORT to a free one.`
        : `The gateway cannot start: ${message}`,
    );
    return process.exit(1);
  });
