/*
 * Stores and deletes cards for the account whose sign-in holds the bearer token. Both routes find
 * the caller through `callerOf`, and their own refusals leave through `reject` as a 400 with one
 * body shape.
 */
import { type Context, Hono } from 'hono';
import type { ProcessorRefusal } from '../../src/types/cardProcessor.ts';
import { storeCard } from '../accounts/processorCards.ts';
import { findSignIn } from '../accounts/tokens.ts';
import { readBody } from '../body.ts';
import type { CurrentState } from '../state.ts';

/** The payment processor, which stores cards. It identifies members only by the token of their sign-in. */
export const processorService = (current: CurrentState) => {
  const callerOf = (c: Context) => {
    const token = c.req.header('Authorization')?.replace('Bearer ', '') ?? '';
    // The request does not say which brand it belongs to, so the accounts of both are searched.
    const { pomelin, doviks } = current.state.brands;
    return findSignIn([...pomelin.accounts, ...doviks.accounts], 'processorToken', token)?.account;
  };
  const reject = (c: Context, message: string) => {
    const answer: ProcessorRefusal = { message, error: 'REFUSED' };
    return c.json(answer, 400);
  };

  return new Hono()
    .basePath('/wallet/TokenService/api/v1/consumers/tokens')
    .post('/', async (c) => {
      // Comparing only the start lets "application/json; charset=utf-8" pass.
      if (!c.req.header('Content-Type')?.startsWith('application/json')) return reject(c, 'The request is not JSON.');
      const account = callerOf(c);
      if (!account) return reject(c, 'The session has ended.');
      // A text from `storeCard` is the reason for a refusal; anything else is the answer for the
      // stored card.
      const result = storeCard(account, await readBody(c), current.state.clock.now());
      return typeof result === 'string' ? reject(c, result) : c.json(result);
    })
    .delete('/:token', (c) => {
      const account = callerOf(c);
      const card = account?.processorCards.find(({ token }) => token === c.req.param('token'));
      // An ended session and an unknown card get the same answer here, since without an account
      // there is no card either.
      if (!account || !card) return reject(c, 'This card is not stored.');
      account.processorCards = account.processorCards.filter((other) => other !== card);
      return c.body(null, 204);
    });
};
