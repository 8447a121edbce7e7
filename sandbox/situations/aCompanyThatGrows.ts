import { applicationsIn } from '../records/partnerApplication';
import type { Situation } from '../server/Family';
import { accountByEmail } from '../services/accountByEmail';
import { startApplication } from '../services/partners/startApplication';
import { situation as nobodyYet } from './nobodyYet';

/** Applications that only add shops, pickup points or vehicles to a company that Marevo has already admitted. */
export const situation: Situation = {
  name: 'a company that grows',
  start: (world) => {
    nobodyYet.start(world);
    const account = accountByEmail(world, 'ruth.akello@example.com');
    const data = { companyId: 'company-akello', ownershipType: 'BUSINESS', registeredName: 'Akello Foods Ltd' };
    applicationsIn(world).set(
      account.id,
      ['MERCHANT_COMPANY', 'PUDO_COMPANY', 'DELIVERY_COMPANY'].map((kind) => startApplication(account, kind, { data })),
    );
  },
};
