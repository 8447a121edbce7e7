/*
 * Follows one boost through running, pausing and its end, and checks the count of views at each
 * point. The real clock stands still, so time moves only by `world.skip`.
 */
import { adCampaign } from '../../records/adCampaign';
import { World } from '../../server/World';
import { personalListingsIn } from '../secondHand/personalListings';
import { campaignView } from './campaigns';

test('a boost counts how often buyers saw it, and not while it is paused', () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-12-31T08:00:00Z'));
  const world = new World('w1');
  const listing = personalListingsIn(world).find(({ state }) => state === 'ACTIVE');
  const boost = adCampaign({
    ownerId: listing?.sellerId,
    listingId: listing?.id,
    state: 'ACTIVE',
    startedAt: world.timeIn(0),
    durationDays: 1,
  });
  // The minutes add up over the calls: 10, 60 and 10 make 80, of which the 20 unpaused ones count,
  // at 4 views each.
  const seenAfter = (minutes: number) => {
    world.skip(minutes * 60);
    return campaignView(world, boost).impressions;
  };
  expect(seenAfter(10)).toBe(40);
  boost.state = 'PAUSED';
  expect(seenAfter(60)).toBe(40);
  boost.state = 'ACTIVE';
  expect(seenAfter(10)).toBe(80);
  // The promotion ends after one day, of which it was paused for an hour.
  expect(seenAfter(48 * 60)).toBe(4 * 23 * 60);
  // Otherwise the clock would stay fixed for whatever runs after this test.
  clock.mockRestore();
});
