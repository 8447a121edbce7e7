import { agentApplicationsIn } from '../../records/agentApplication';
import type { World } from '../../server/World';
import { professionalsIn } from '../professionals/profiles';
import type { Waiting } from './Waiting';

/** Marevo approves everybody who asks to work as an agent, a Master Agent or a professional. */
export const applicationsWaiting = (world: World): Waiting[] => [
  ...agentApplicationsIn(world)
    .filter(({ status }) => status === 'SUBMITTED')
    .map(({ accountId, workspace }) => ({ lever: 'decide-application', body: { account: accountId, workspace } })),
  ...professionalsIn(world)
    .filter(({ state }) => state === 'SUBMITTED')
    .map(({ id }) => ({ lever: 'review-professional', body: { professional: id } })),
];
