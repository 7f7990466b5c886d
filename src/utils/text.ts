import type { RichTextNode } from '@/types/content';

/** Shortens a text that is longer than `limit` characters. */
export const formatTextWithEllipsis = (text: string, limit: number) =>
  text.length > limit ? `${text.slice(0, limit)}...` : text;

export const capitalizeFirstLetter = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1);

/** The content service sends addresses without a protocol: "//host/picture.png". */
export const ensureHTTPS = (link: string) => (link.startsWith('//') ? `https:${link}` : link);

export const extractTextFromRichText = (node: RichTextNode): string =>
  node.nodeType === 'text' ? node.value : node.content.map(extractTextFromRichText).join('');

/** Whether a text has a placeholder for a deal's text, such as "{$Deal.Name}". */
export const containsDynamicData = (text: string) => /\{\$[^}]+\}/.test(text);

/** Prevents line breaks within "9:00 am" and "(about 40 min)". */
export const keepTimesTogether = (text: string) => text.replace(/ (?=[ap]m\b|[^(]*\))/gi, '\u00a0');
