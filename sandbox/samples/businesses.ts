/*
 * Creates two business accounts around one shopper, then adds the further samples to the first of
 * them. The shopper owns the first account and is tied to it by customerId. In the second, the
 * shopper is only an invited member, entered with the same name and email but with no customerId.
 */
import { businessAccount, businessAccountsIn, businessMember, businessUnit } from '../records/businessAccount';
import type { Shopper } from '../records/shopper';
import type { World } from '../server/World';
import { emailOf } from '../services/business/emailOf';
import { addBusinessAssets } from './businessAssets';
import { addBusinessBuying } from './businessBuying';
import { addBusinessOrders } from './businessOrders';
import { addBusinessSuppliers } from './businessSuppliers';
import { addBusinessWholesale } from './businessWholesale';

/** A business with four people of different duties, and another one that invites its owner. */
export function addBusinesses(world: World, owner: Shopper, helper?: Shopper): void {
  // The helper is optional. Without one, the second member gets a null customerId and a fixed name
  // and email, so the account still has four members but this one is tied to no customer. With
  // one, all three values come from that shopper.
  businessAccountsIn(world).push(
    businessAccount({
      id: 'nansubuga-catering',
      verificationStatus: 'VERIFIED',
      members: [
        businessMember({
          id: 'owner',
          customerId: owner.customerId,
          name: owner.name,
          email: emailOf(world, owner),
          role: 'OWNER',
        }),
        businessMember({
          id: 'helper',
          customerId: helper?.customerId ?? null,
          name: helper?.name ?? 'Charles Okot',
          email: helper ? emailOf(world, helper) : 'charles.okot@gmail.com',
          tasks: ['purchasing.view', 'purchasing.request'],
        }),
        businessMember({
          id: 'accountant',
          tasks: ['purchasing.approve', 'purchasing.pay', 'finance.view', 'finance.budgets', 'finance.reconcile'],
        }),
        businessMember({
          id: 'storekeeper',
          name: 'Moses Ssemakula',
          email: 'moses@example.com',
          tasks: ['purchasing.receive', 'assets.view', 'assets.manage', 'assets.move'],
        }),
      ],
      units: [
        businessUnit({ id: 'kitchen' }),
        businessUnit({ id: 'events', name: 'Catering for events' }),
        businessUnit({
          id: 'wandegeya',
          kind: 'LOCATION',
          name: 'Kitchen in Wandegeya',
          unitId: 'kampala',
          district: 'Kampala',
          address: 'Bombo Road, opposite the market',
        }),
      ],
    }),
    businessAccount({
      id: 'ntinda-primary-school',
      name: 'Ntinda Primary School',
      activity: 'School',
      location: 'Ntinda',
      members: [
        businessMember({
          id: 'invited-owner',
          name: owner.name,
          email: emailOf(world, owner),
          role: 'ADMIN',
          status: 'INVITED',
          tasks: ['purchasing.view', 'purchasing.request', 'organization.manage'],
        }),
      ],
    }),
  );
  // These five calls repeat the id of the first account. If it changes above, it must change here
  // too, or the samples would be added for a business that neither account stands for.
  addBusinessBuying(world, 'nansubuga-catering');
  addBusinessOrders(world, 'nansubuga-catering');
  addBusinessWholesale(world, 'nansubuga-catering');
  addBusinessSuppliers(world, 'nansubuga-catering');
  addBusinessAssets(world, 'nansubuga-catering');
}
