import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';

/** Taps on what is promoted. Nothing is kept of them: the figures of a promotion are reckoned from its time. */
export const family: Family = {
  base: '/consumer/ads',
  signedIn: customerRoutes({ 'POST /click': () => undefined }),
};
