import { initializeRemoteConfig } from '@/config/remoteConfig';
import { sessionValues } from '@/config/sessionValues';
import { botDefenceHeaders } from '@/platform/botDefence';
import type { Headers } from './headers';

/**
 * Reads from the remote configuration which requests need the bot-defence headers. Values that cannot be read stay as
 * they were.
 */
export const loadBotDefenceRules = async () => {
  const configuration = await initializeRemoteConfig().catch(() => undefined);
  if (!configuration) return;
  const { humanCheckAllUrls = 'false', humanCheckUrls = '{"urls":[]}' } = configuration;
  const allUrls = parse(humanCheckAllUrls);
  if (typeof allUrls === 'boolean') sessionValues.humanCheckAllUrls = allUrls;
  const urlList = parse(humanCheckUrls);
  if (typeof urlList === 'object' && urlList && 'urls' in urlList && Array.isArray(urlList.urls)) {
    sessionValues.humanCheckUrlsList = urlList.urls.map(String);
  }
};

/** The bot-defence headers for a request; empty if it needs none or they are unavailable. */
export const defenceHeaders = async (url: string): Promise<Headers> => {
  if (!isHumanCheckRequiredURL(url)) return {};
  try {
    cachedHeaders ??= botDefenceHeaders();
    return await cachedHeaders;
  } catch {
    cachedHeaders = undefined;
    return {};
  }
};

/** Cached until the app ends. */
let cachedHeaders: Promise<Headers> | undefined;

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
