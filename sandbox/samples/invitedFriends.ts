/** One friend has ordered, one has just joined, and one has not answered. */
export const FRIENDS = [
  { referral_id: 'friend-1', status: 'ACTIVE', channel: 'WHATSAPP', phone: '•••• 512', days: 40, earned: 10_000 },
  { referral_id: 'friend-2', status: 'SIGNED_UP', channel: 'SHARED_LINK', phone: null, days: 3, waiting: 5_000 },
  { referral_id: 'friend-3', status: 'INVITED', channel: 'SMS', phone: '•••• 208', days: 1 },
];

export const EARNED_BY_FRIENDS = FRIENDS.reduce((sum, { earned = 0 }) => sum + earned, 0);
