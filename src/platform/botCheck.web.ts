import { fedAnswer } from './page';

let isStarted = false;

/** Like the real client it can be started only where there is a network. */
export const startBotCheck = async (_options: { siteKey: string; timeoutMs: number }): Promise<void> => {
  isStarted ||= navigator.onLine;
  if (!isStarted) throw new Error('The bot check does not answer');
};

/** The gateway refuses some tokens, such as "dev-bot-bad"; the empty text: there is none. */
export const botToken = async (_action: string) => {
  if (!isStarted) throw new Error('The bot check was not started');
  return fedAnswer('botToken', 'dev-bot');
};
