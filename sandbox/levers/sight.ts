/*
 * Two GET handlers show which requests reached a world and which one-time codes it sent.
 */
import { arrivedRequestsIn } from '../server/arrivedRequests';
import type { OpenRoutes } from '../server/Family';
import { sentCodesIn } from '../services/oneTimeCode';

export const levers: OpenRoutes = {
  'GET /requests': ({ world }) => arrivedRequestsIn(world),
  'GET /codes': ({ world }) => sentCodesIn(world),
};
