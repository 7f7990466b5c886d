/** Stands in for the bot-check client, which needs the service's native library. */
const DEVELOPMENT_TOKEN = 'dev-bot';

let token = DEVELOPMENT_TOKEN;
let isStarted = false;
let failures = 0;

/** Fails if the service cannot be reached. */
export const startBotCheck = async (_options: { siteKey: string; timeoutMs: number }): Promise<void> => {
  isStarted = failures === 0;
  failures = Math.max(0, failures - 1);
  if (!isStarted) throw new Error('The bot check does not answer');
};

/** A token for the action, or an empty text if there is none. The client must have been started. */
export const fetchBotToken = async (_action: string): Promise<string> => {
  if (!isStarted) throw new Error('The bot check was not started');
  return token;
};

/** For tests: the gateway rejects some tokens, such as "dev-bot-bad". */
export const setBotToken = (next = DEVELOPMENT_TOKEN) => {
  token = next;
};

/** For tests: the next starts fail, as without a network. */
export const failBotCheck = (times: number) => {
  isStarted = false;
  failures = times;
};
