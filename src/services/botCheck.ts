import { initializeRemoteConfig } from '@/config/remoteConfig';
import { requestLimits } from '@/config/requests';
import { serviceConstants } from '@/config/serviceConstants';
import { sessionValues } from '@/config/sessionValues';
import { settings } from '@/config/settings';
import * as client from '@/platform/botCheck';
import { platformName } from '@/platform/device';
import { withTimeLimit } from '@/platform/timeLimit';
import type { Assessment, AssessmentRequest } from '@/types/botCheck';
import type { ApiStatus, TransportError } from '@/types/envelope';
import { endpoints } from './endpoints';
import { getHeaders, type HttpRequest } from './headers';
import { exchange } from './http';

/** The actions that need a bot check. */
export type BotCheckAction = (typeof serviceConstants.reCAPTCHA)[keyof typeof serviceConstants.reCAPTCHA];

const TIME_LIMIT = 10_000;

let clientStart: Promise<void> | undefined;

/** Prepares the client once. After a failure the next call tries again. */
export const startBotCheck = () => {
  clientStart ??= client.startBotCheck({ siteKey: siteKey(), timeoutMs: TIME_LIMIT }).catch(() => {
    clientStart = undefined;
    console.warn('No bot check');
  });
  return clientStart;
};

/** Returns a token for `action`, or an empty text if there is none in time. */
export const fetchBotToken = (action: BotCheckAction, limit = TIME_LIMIT) =>
  withTimeLimit(
    startBotCheck().then(() => client.fetchBotToken(action)),
    limit,
  ).catch(() => '');

/** Goes with a request to show that a person made it. */
export interface BotProof {
  botCheckToken: string;
  botCheckAction: BotCheckAction;
}

/** Undefined if the bot check returns no token in time. */
export const fetchBotProof = async (botCheckAction: BotCheckAction): Promise<BotProof | undefined> => {
  const botCheckToken = await fetchBotToken(botCheckAction);
  return botCheckToken ? { botCheckToken, botCheckAction } : undefined;
};

/** Sends a request that needs a proof. Without a proof the request is not sent. */
export const withBotProof = async <Answer>(
  action: BotCheckAction,
  send: (proof: BotProof) => Promise<Answer>,
): Promise<Answer | ApiStatus> => {
  const proof = await fetchBotProof(action);
  return proof ? send(proof) : { code: serviceConstants.response.unprovenCode, message: '' };
};

/** Asks the assessment service for a token's score. */
export const validateReCAPTCHA = async (
  token: string,
  action: BotCheckAction,
): Promise<Assessment | TransportError> => {
  const body: AssessmentRequest = { event: { token, siteKey: siteKey(), expectedAction: action } };
  const apiKey = platformName === 'ios' ? settings.iOSApiKey : settings.androidApiKey;
  const request: HttpRequest = { method: 'POST', url: endpoints.validateReCAPTCHA(apiKey), body };
  return (await exchange<Assessment>(request, await getHeaders('botCheck', request), requestLimits.timeout)).data;
};

/** Whether the user seems to be a person. Call it before placing an order and before looking up a gift card. */
export const passesBotCheck = async (action: BotCheckAction, limit = TIME_LIMIT) => {
  const token = await fetchBotToken(action, limit);
  const assessment = token ? await validateReCAPTCHA(token, action) : undefined;
  if (!assessment || !('riskAnalysis' in assessment)) return false;
  const { score } = assessment.riskAnalysis;
  return score !== 0 && assessment.tokenProperties.valid && isSecureScore(score);
};

/**
 * Whether the score reaches the minimum of the remote configuration, or the last known minimum if that cannot be
 * loaded. Without a configured minimum nobody passes.
 */
export const isSecureScore = async (score: number) => {
  try {
    const { reCaptchaScore = '' } = await initializeRemoteConfig();
    sessionValues.reCaptchaScoreValue = Number.parseFloat(reCaptchaScore);
  } catch {
    // keep the last minimum
  }
  return score >= sessionValues.reCaptchaScoreValue;
};

const siteKey = () => (platformName === 'ios' ? settings.iOSSiteKey : settings.androidSiteKey);
