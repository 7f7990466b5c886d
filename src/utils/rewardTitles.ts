interface TitledReward {
  dealTitle: string;
  points: number;
}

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
