/** The headers of the bot-defence module; empty without its native part. */
export const botDefenceHeaders = async (): Promise<Record<string, string>> => ({});
