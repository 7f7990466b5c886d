/** Stands in for the bot-check client, whose tokens only a phone with the service's own library can get. */
const DEVELOPMENT_TOKEN = 'dev-bot';

let token = DEVELOPMENT_TOKEN;

export const startBotCheck = async (_options: { siteKey: string; timeoutMs: number }): Promise<void> => {};

/** A token that proves the given action; the empty text when there is none. */
export const botToken = async (_action: string): Promise<string> => token;

/** For tests and developer tools: the gateway refuses some tokens, such as "dev-bot-bad". */
export const setBotToken = (next = DEVELOPMENT_TOKEN) => {
  token = next;
};
