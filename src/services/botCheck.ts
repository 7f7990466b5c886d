import { requestLimits } from '@/config/links';
import { initializeRemoteConfig } from '@/config/remoteConfig';
import { serviceConstants } from '@/config/serviceConstants';
import { sessionValues } from '@/config/sessionValues';
import { settings } from '@/config/settings';
import * as client from '@/platform/botCheck';
import { platformName } from '@/platform/device';
import { withinTime } from '@/platform/timeLimit';
import type { Assessment, AssessmentRequest } from '@/types/botCheck';
import type { ApiPlain, TransportError } from '@/types/envelope';
import { endpoints } from './endpoints';
import { type Call, getHeaders } from './headers';
import { exchange } from './http';

/** What a person is about to do. */
export type BotCheckAction = (typeof serviceConstants.reCAPTCHA)[keyof typeof serviceConstants.reCAPTCHA];

const TIME_LIMIT = 10_000;

let started: Promise<void> | undefined;

/** Makes the client ready, once; after a failure the next call tries again. */
export const startBotCheck = () => {
  started ??= client.startBotCheck({ siteKey: siteKey(), timeoutMs: TIME_LIMIT }).catch(() => {
    started = undefined;
    console.warn('No bot check');
  });
  return started;
};

/** A token that proves `action`; the empty text when there is none in time. */
export const botToken = (action: BotCheckAction, limit = TIME_LIMIT) =>
  withinTime(
    startBotCheck().then(() => client.botToken(action)),
    limit,
  ).catch(() => '');

/** What a call carries to show that a person makes it. */
export interface Proof {
  botCheckToken: string;
  botCheckAction: BotCheckAction;
}

/** Nothing if the bot check gives no token in time. */
export const proofOf = async (botCheckAction: BotCheckAction): Promise<Proof | undefined> => {
  const botCheckToken = await botToken(botCheckAction);
  return botCheckToken ? { botCheckToken, botCheckAction } : undefined;
};

/** Makes a call that needs a proof. Without one it is not made. */
export const asPerson = async <Answer>(
  action: BotCheckAction,
  send: (proof: Proof) => Promise<Answer>,
): Promise<Answer | ApiPlain> => {
  const proof = await proofOf(action);
  return proof ? send(proof) : { code: serviceConstants.response.unprovenCode, message: '' };
};

/** Has a token judged. */
export const validateReCAPTCHA = async (
  token: string,
  action: BotCheckAction,
): Promise<Assessment | TransportError> => {
  const body: AssessmentRequest = { event: { token, siteKey: siteKey(), expectedAction: action } };
  const apiKey = platformName === 'ios' ? settings.iOSApiKey : settings.androidApiKey;
  const call: Call = { method: 'POST', url: endpoints.validateReCAPTCHA(apiKey), body };
  return (await exchange<Assessment>(call, await getHeaders('botCheck', call), requestLimits.timeout)).data;
};

/** Whether a person seems to be doing this: to be asked before an order is placed and before a gift card is looked up. */
export const passesBotCheck = async (action: BotCheckAction, limit = TIME_LIMIT) => {
  const token = await botToken(action, limit);
  const assessment = token ? await validateReCAPTCHA(token, action) : undefined;
  if (!assessment || !('riskAnalysis' in assessment)) return false;
  const { score } = assessment.riskAnalysis;
  return score !== 0 && assessment.tokenProperties.valid && isSecureScore(score);
};

/**
 * Whether a score is high enough by the remote configuration, or, when that cannot be had, by what it last said.
 * A configuration that names no score refuses everybody.
 */
export const isSecureScore = async (score: number) => {
  try {
    const { reCaptchaScore = '' } = await initializeRemoteConfig();
    sessionValues.reCaptchaScoreValue = Number.parseFloat(reCaptchaScore);
  } catch {
    // the last score holds
  }
  return score >= sessionValues.reCaptchaScoreValue;
};

const siteKey = () => (platformName === 'ios' ? settings.iOSSiteKey : settings.androidSiteKey);
