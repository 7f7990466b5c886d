import { initializeRemoteConfig } from '@/config/remoteConfig';
import { sessionValues } from '@/config/sessionValues';
import { botDefenceHeaders } from '@/platform/botDefence';
import type { Headers } from './headers';

/**
 * Reads from the remote configuration which requests need the bot-defence headers. Values that cannot be read stay as
 * they were.
 */
export const loadHumanCheck = async () => {
  const configuration = await initializeRemoteConfig().catch(() => undefined);
  if (!configuration) return;
  const { humanCheckAllUrls = 'false', humanCheckUrls = '{"urls":[]}' } = configuration;
  const all = parse(humanCheckAllUrls);
  if (typeof all === 'boolean') sessionValues.humanCheckAllUrls = all;
  const list = parse(humanCheckUrls);
  if (typeof list === 'object' && list && 'urls' in list && Array.isArray(list.urls)) {
    sessionValues.humanCheckUrlsList = list.urls.map(String);
  }
};

/** The bot-defence headers for a request; empty if it needs none or they are unavailable. */
export const defenceHeaders = async (url: string): Promise<Headers> => {
  if (!isHumanCheckRequiredURL(url)) return {};
  try {
    headers ??= botDefenceHeaders();
    return await headers;
  } catch {
    headers = undefined;
    return {};
  }
};

/** Cached until the app ends. */
let headers: Promise<Headers> | undefined;

const isHumanCheckRequiredURL = (url: string) => {
  const { enableHumanCheck, humanCheckAllUrls, humanCheckUrlsList } = sessionValues;
  return enableHumanCheck && (humanCheckAllUrls || humanCheckUrlsList.some((part) => url.includes(part)));
};

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};
