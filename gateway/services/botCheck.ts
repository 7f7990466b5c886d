import { Hono } from 'hono';
import type { Assessment } from '../../src/types/botCheck.ts';
import { readBody, recordOf, textOf } from '../body.ts';

const scores = new Map([
  ['dev-bot', 0.9],
  ['dev-bot-low', 0.1],
]);

/** The bot check's assessment: how likely the caller is a person. The token itself sets the result. */
export const botCheckService = new Hono().post('/assess/v1/projects/:project/assessments', async (c) => {
  const token = textOf(recordOf((await readBody(c)).event).token);
  const assessment: Assessment = {
    riskAnalysis: { score: scores.get(token) ?? 0 },
    tokenProperties: { valid: token.startsWith('dev-bot') && token !== 'dev-bot-invalid' },
  };
  return c.json(assessment);
});
