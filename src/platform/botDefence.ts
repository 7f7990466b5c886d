/** Request headers of the bot-defence module. There are none without its native part. */
export const botDefenceHeaders = async (): Promise<Record<string, string>> => ({});
