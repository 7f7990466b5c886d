import { featuresConstants } from '@/config/featuresConstants';

interface TitledReward {
  dealTitle: string;
  points: number;
}

const { rewardChar33LineLength, rewardChar11LineLength, rewardChar17LineLength } = featuresConstants;

/** Breaks a reward's title into at most four short lines; of a fourth one only the first word is left. */
export const wrapText = (title: string) => {
  const limit = title.length <= rewardChar33LineLength ? rewardChar11LineLength : rewardChar17LineLength;
  const lines: string[] = [];
  for (const word of title.split(' ')) {
    const line = lines.at(-1);
    if (line !== undefined && line.length + 1 + word.length <= limit) lines[lines.length - 1] = `${line} ${word}`;
    else if (lines.length === 3) return [...lines, `${word}...`].join('\n');
    else lines.push(word);
  }
  return lines.join('\n');
};

/** The length of the longest title, by which a list sizes its cards. */
export const getCharCount = (rewards: readonly TitledReward[]) =>
  Math.max(0, ...rewards.map(({ dealTitle }) => dealTitle.length));

/** The next reward that these points do not reach yet, and how many are missing. */
export const getUpcomingRewardDetail = (rewards: readonly TitledReward[], points: number) => {
  const next = rewards.find((reward) => reward.points > points);
  if (!next) return { title: '', awayPoints: 0 };
  const [title = ''] = rewards
    .filter((reward) => reward.points === next.points)
    .map(({ dealTitle }) => dealTitle)
    .sort();
  return { title, awayPoints: next.points - points };
};
