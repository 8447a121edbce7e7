import { channelTitle, referralReward, referralTitle, rewardText } from './referralTexts';

const referral = { referral_id: 'r1', referred_type: 'RIDER', status: 'ACTIVE' };

it('names who came and how far they are', () => {
  expect(referralTitle(referral)).toBe('Delivery Partner · Live');
  expect(referralTitle({ ...referral, review_status: 'UNDER_REVIEW' })).toBe('Delivery Partner · Under review');
  expect(referralTitle({ ...referral, referred_type: 'SCHOOL', status: 'PAUSED' })).toBe('Invitee · PAUSED');
  expect(['DELIVERY_PARTNER', 'CUSTOMER', 'SCHOOL'].map(channelTitle)).toEqual([
    'Delivery Partner',
    'Customer',
    'Referral',
  ]);
});

it('writes rewards, and leaves out what there is none of', () => {
  expect([undefined, null, 0, '1250000.5', 12.3456].map(rewardText)).toEqual([
    'UGX 0',
    'UGX 0',
    'UGX 0',
    'UGX 1,250,000.5',
    'UGX 12.346',
  ]);
  expect(referralReward({ ...referral, pendingQualification: '0.00' })).toBe('Earned UGX 0');
  const all = { ...referral, earned: 9000, pendingQualification: '1500', window_ends_at: '2027-03-08T09:00:00Z' };
  expect(referralReward(all)).toBe('Earned UGX 9,000 · pending UGX 1,500 · earns until 8 Mar 2027');
});
