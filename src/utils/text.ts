import type { RichTextNode } from '@/types/content';

/** Cuts a text that is longer than `limit` characters. */
export const formatTextWithEllipsis = (text: string, limit: number) =>
  text.length > limit ? `${text.slice(0, limit)}...` : text;

export const capitalizeFirstLetter = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1);

/** Pictures of the content service come as "//host/picture.png". */
export const ensureHTTPS = (link: string) => (link.startsWith('//') ? `https:${link}` : link);

export const extractTextFromRichText = (node: RichTextNode): string =>
  node.nodeType === 'text' ? node.value : node.content.map(extractTextFromRichText).join('');

/** Whether a text has a place for a deal's own words: "{$Deal.Name}". */
export const containsDynamicData = (text: string) => /\{\$[^}]+\}/.test(text);

/** No line ends within "9:00 am" or "(about 40 min)". */
export const withWholeTimes = (text: string) => text.replace(/ (?=[ap]m\b|[^(]*\))/gi, '\u00a0');
