import type { RewardsSummary } from '../../payments/rewards/rewardsSummary';
import { get } from '../call';

export const getRewards = () => get<RewardsSummary>('/consumer/rewards');
