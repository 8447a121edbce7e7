/*
 * Makes an agent with a further contact, a history of security events and three sessions. The
 * person has to be added first, because the sessions need the id and the first actor of that
 * account.
 */
import { newId } from '../records/newId';
import { securityEvent } from '../records/securityEvent';
import { session, sessionsIn } from '../records/session';
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

const HOUR = 60 * 60;

/** Enough for each section of the security page to have something to show. */
export const situation: Situation = {
  name: 'agent with devices',
  start: (world) => {
    // Turns hours into the seconds that `timeIn` takes: 20 hours ago is an offset of -72,000.
    const ago = (hours: number) => world.timeIn(-hours * HOUR);
    const agent = addPerson(world, 'An agent', {
      extraContacts: [{ id: newId('contact'), channel: 'EMAIL', destination: 'nakato.shop@example.com' }],
      events: [
        securityEvent({ type: 'SIGN_IN_FAILED', at: ago(5), deviceLabel: null, platform: 'Windows 11' }),
        securityEvent({ at: ago(20), deviceLabel: 'Chrome', platform: 'Windows 11' }),
        securityEvent({ type: 'WHATSAPP_ADDED', at: ago(190) }),
        securityEvent({ type: 'ACCOUNT_CREATED', at: ago(200) }),
      ],
    });
    admitAgent(world, agent);
    const owner = { accountId: agent.id, actor: agent.actors[0] };
    // The first session has the device and the time of the event of 20 hours ago, so the two fit
    // together. The last has neither label nor platform, the case of an unknown device.
    sessionsIn(world).push(
      session({ ...owner, deviceLabel: 'Chrome', platform: 'Windows 11', lastActiveAt: ago(20) }),
      session({ ...owner, deviceLabel: 'Tecno Spark 10', lastActiveAt: ago(50) }),
      session({ ...owner, deviceLabel: null, platform: null, lastActiveAt: ago(190) }),
    );
  },
};
