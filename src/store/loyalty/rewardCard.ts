/*
 * Maps a reward to its card; `wrapText` prepares the title, other values pass unchanged.
 */
import type { Reward, RewardCard } from '@/types/rewards';
import { wrapText } from '@/utils/rewardTitles';

export const rewardCard = ({ id, url, name, points, description }: Reward): RewardCard => ({
  dealId: id,
  dealIcon: url,
  dealTitle: wrapText(name),
  points,
  description,
});
