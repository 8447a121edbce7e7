import {
  type BusinessAccount,
  type BusinessMember,
  businessAccount,
  businessAccountsIn,
  businessMember,
  DUTIES,
} from '../records/businessAccount';
import { buyingBookOf } from '../records/buyingRequest';
import { CITIES, WARDS } from '../records/places';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { businessesOf, dutiesOf, type Membership, membershipOf } from '../services/business/businessRoutes';
import { emailOf } from '../services/business/emailOf';
import { phoneNumber } from '../services/phoneNumber';
import { ownRoutes } from '../services/shopping/customerRoutes';

const LOCATIONS = WARDS.map(({ id, name, cityId }) => ({
  id,
  name,
  region: CITIES.find((city) => city.id === cityId)?.name ?? '',
}));

/** How much an owner who works alone may approve. */
const ALONE = 1_000_000;

const view = ({ business: { members: _, ...business }, member }: Membership) => ({
  ...business,
  role: member.role,
  permissions: dutiesOf(member),
  linkedMerchantCompany: null,
});

function invitationsOf(world: World, customer: Shopper) {
  const own = emailOf(world, customer);
  return businessAccountsIn(world).flatMap((business) =>
    business.members
      .filter(({ status, email }) => status === 'INVITED' && email === own)
      .map((member) => ({ business, member })),
  );
}

const invitationView = ({ business, member }: { business: BusinessAccount; member: BusinessMember }) => ({
  id: member.id,
  businessId: business.id,
  name: business.name,
  role: member.role,
  tasks: member.tasks.map((duty) => ({ label: DUTIES[duty] })),
  version: member.version,
});

/** The businesses of customers, and who works for them. */
export const family: Family = {
  base: '/consumer',
  signedIn: ownRoutes({
    'GET /businesses': ({ world }, customer) =>
      businessesOf(world, customer).map(({ business: { id, name, location } }) => ({ id, name, location })),
    'GET /businesses/registration-options': () => ({ companies: [], locations: LOCATIONS }),
    'POST /businesses': ({ world, body }, customer) => {
      const location = LOCATIONS.find(({ id }) => id === body.unitId);
      if (!text(body.name) || !text(body.activity) || !location) throw new Refusal(400, 'Fill in the whole form.');
      if (body.confirmAuthority !== true) throw new Refusal(400, 'Confirm that you can register this business.');
      const { customerId, name } = customer;
      const owner = businessMember({ customerId, name, email: emailOf(world, customer), role: 'OWNER' });
      const opened = businessAccount({
        name: text(body.name),
        activity: text(body.activity),
        location: location.name,
        region: location.region,
        phone: phoneNumber(text(body.phone), 'phone'),
        members: [owner],
      });
      businessAccountsIn(world).push(opened);
      if (body.staffExpected === false) buyingBookOf(world, opened.id).selfLimit = ALONE;
      return view({ business: opened, member: owner, may: () => true });
    },
    'GET /businesses/:business': (call, customer) => view(membershipOf(call, customer)),

    'GET /business-invitations': ({ world }, customer) => invitationsOf(world, customer).map(invitationView),
    'POST /businesses/:business/invitations/:invitation/respond': ({ world, params, body }, customer) => {
      const found = invitationsOf(world, customer).find(({ member }) => member.id === params.invitation);
      if (found?.business.id !== params.business || !found) throw new Refusal(404, 'This invitation is gone.');
      const { business, member } = found;
      if (member.version !== body.version) throw new Refusal(409, 'This invitation has changed. Read it again.');
      const accepted = body.action === 'ACCEPT';
      if (accepted)
        Object.assign(member, { status: 'ACTIVE', customerId: customer.customerId, version: member.version + 1 });
      else if (member.customerId) Object.assign(member, { status: 'REVOKED', version: member.version + 1 });
      else business.members.splice(business.members.indexOf(member), 1);
      return { accepted, businessId: business.id };
    },
  }),
};
