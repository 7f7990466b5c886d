/*
 * Hands out payment tokens. One route passes on the processor token of the caller's sign-in, by
 * which the processor service then finds the account. The other answers an encrypted wallet
 * payload with a random token, after checking store and terminal against the brand's own.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { ProcessorSession } from '../../src/types/cardProcessor.ts';
import type { WalletToken } from '../../src/types/payment.ts';
import { success } from '../answers.ts';
import { ApiError } from '../apiError.ts';
import { readBody, recordOf, textOf } from '../body.ts';
import type { BrandEnv } from '../caller.ts';

export const paymentService = new Hono<BrandEnv>()
  .get('/consumer/token', (c) => {
    const detail = 'Please sign in.';
    if (!c.var.signIn) return c.json({ code: '403', message: detail, detail, errors: [{ message: detail }] }, 403);
    const session: ProcessorSession = { access_token: c.var.signIn.processorToken };
    return success(c, session);
  })
  .post('/token', async (c) => {
    const { encryptedkey, configuration } = await readBody(c);
    const { storeId, terminalId } = recordOf(configuration);
    // Both ids must belong to the same store. The `sId &&` test keeps a store without an `sId`
    // from matching a request that leaves out `storeId`.
    const isKnown = c.var.brand.stores.some(({ sId, terminalId: id }) => sId && sId === storeId && id === terminalId);
    const key = textOf(encryptedkey);
    if (!isKnown || !key || key === 'dev-wallet-refused') {
      throw new ApiError('400', 'This payment could not be authorized. Please use another payment method.');
    }
    const token: WalletToken = { paymentToken: `wallet-${randomUUID()}` };
    return success(c, token);
  });
