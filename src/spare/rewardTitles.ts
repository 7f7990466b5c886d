/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { featuresConstants } from './constants';

const { rewardChar33LineLength, rewardChar11LineLength, rewardChar17LineLength } = featuresConstants;

/** Breaks a title into up to four short lines. Ends with "..." where the fourth begins. */
export const wrapText = (title: string) => {
  const limit = title.length > rewardChar33LineLength ? rewardChar17LineLength : rewardChar11LineLength;
  const lines: string[] = [];
  for (const word of title.split(' ').filter(Boolean)) {
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length > 0 && longer.length <= limit) lines.splice(-1, 1, longer);
    else lines.push(word);
    if (lines.length > 3) return `${lines.join('\n')}...`;
  }
  return lines.join('\n');
};

/** The length of the longest title. */
export const getCharCount = (rewards: readonly { dealTitle: string }[]) =>
  Math.max(0, ...rewards.map(({ dealTitle }) => dealTitle.length));
