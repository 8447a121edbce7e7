/*
 * Starts from the world of the master agent, adds money to its first business and has answers
 * below `/agents/` show a picture for Allan Kirabo.
 */
import { businessesIn } from '../records/business';
import { addMoneyInEveryState } from '../samples/moneyInEveryState';
import type { Situation } from '../server/Family';
import { furtherFieldsIn } from '../server/furtherFields';
import { situation as masterAgentOfTwoBusinesses } from './masterAgentOfTwoBusinesses';

export const situation: Situation = {
  name: 'money in every state',
  start: (world) => {
    // Runs before the businesses are read, or there might be none to add money to.
    masterAgentOfTwoBusinesses.start(world);
    const [first] = businessesIn(world);
    if (first) addMoneyInEveryState(world, { id: first.id, path: `/agents/master/${first.id}/payouts` });
    const photo = '/category-images/nodes/mobile-phones-accessories.webp';
    // One entry matches the name in `title`, the other in `counterpart`; each fills a picture
    // field of another name.
    furtherFieldsIn(world).push(
      { path: '/agents/*', where: { title: 'Allan Kirabo' }, fields: { avatar_url: photo } },
      { path: '/agents/*', where: { counterpart: 'Allan Kirabo' }, fields: { counterpart_avatar_url: photo } },
    );
  },
};
