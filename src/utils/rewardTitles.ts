interface TitledReward {
  dealTitle: string;
  points: number;
}

/** The next reward above these points, and how many points are missing. */
export const getUpcomingRewardDetail = (rewards: readonly TitledReward[], points: number) => {
  const next = rewards.find((reward) => reward.points > points);
  if (!next) return { title: '', awayPoints: 0 };
  const [title = ''] = rewards
    .filter((reward) => reward.points === next.points)
    .map(({ dealTitle }) => dealTitle)
    .sort();
  return { title, awayPoints: next.points - points };
};
