import { simulatedAnswer } from './page';

let isStarted = false;

/** Like the real client, this needs a network. */
export const startBotCheck = async (_options: { siteKey: string; timeoutMs: number }): Promise<void> => {
  isStarted ||= navigator.onLine;
  if (!isStarted) throw new Error('The bot check does not answer');
};

/** The gateway rejects some tokens, such as "dev-bot-bad". An empty text means that there is no token. */
export const fetchBotToken = async (_action: string) => {
  if (!isStarted) throw new Error('The bot check was not started');
  return simulatedAnswer('botToken', 'dev-bot');
};
