/*
 * Reads the summary of the customer's rewards in one request.
 */
import type { RewardsSummary } from '../../records/payments/rewardsSummary';
import { get } from '../call';

export const getRewards = () => get<RewardsSummary>('/consumer/rewards');
