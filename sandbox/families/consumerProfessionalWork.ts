import { accountsIn } from '../records/account';
import { newId } from '../records/newId';
import { serviceEnquiriesIn } from '../records/serviceEnquiry';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { storePicture } from '../services/assets/selling/editListing';
import {
  applicationView,
  ownProfile,
  saveProfile,
  startProfile,
  submitProfile,
} from '../services/professionals/applications';
import { moveBooking, report } from '../services/professionals/bookings';
import { enquirySummary, findEnquiry, sideIn } from '../services/professionals/enquiries';
import { professionalsIn, roleIn } from '../services/professionals/profiles';
import { ownRoutes } from '../services/shopping/customerRoutes';

const CREDENTIALS = ['IDENTITY', 'BUSINESS_REGISTRATION', 'QUALIFICATION', 'LICENCE', 'INSURANCE', 'OTHER'];

function remove<Item>(items: Item[], isIt: (item: Item) => boolean): void {
  const index = items.findIndex(isIt);
  if (index < 0) throw new Refusal(404, 'This was removed already.');
  items.splice(index, 1);
}

/** What a customer does as a professional: the application, the own profiles, and the work. */
export const family: Family = {
  base: '/consumer/assets/partner',
  signedIn: ownRoutes({
    'GET /': ({ world }, { customerId }) => ({
      profiles: professionalsIn(world)
        .filter((one) => roleIn(one, customerId))
        .map((one) => applicationView(world, one, customerId)),
    }),
    'POST /': ({ world, body }, { customerId }) => ({ partner_id: startProfile(world, customerId, body).id }),
    'GET /enquiries': ({ world }, { customerId }) => ({
      enquiries: serviceEnquiriesIn(world)
        .filter((one) => sideIn(world, one, customerId) === 'PROFESSIONAL')
        .map((one) => enquirySummary(world, one)),
    }),
    'PATCH /:profile': ({ world, params, body }, { customerId }) =>
      saveProfile(ownProfile(world, customerId, params.profile, 'OWNER', 'ADMIN'), body),
    'POST /:profile/submit': ({ world, params, body }, { customerId }) =>
      submitProfile(ownProfile(world, customerId, params.profile, 'OWNER', 'ADMIN'), body),

    'POST /:profile/credentials': ({ world, params, body }, { customerId }) => {
      const { credentials } = ownProfile(world, customerId, params.profile, 'OWNER', 'ADMIN');
      const kind = text(body.kind);
      if (!CREDENTIALS.includes(kind)) throw new Refusal(400, 'Say which document this is.');
      storePicture(world, body.data);
      const title = text(body.title) || kind.toLowerCase().replaceAll('_', ' ');
      const issuer = text(body.issuer) || undefined;
      credentials.push({ credentialId: newId('credential'), kind, title, issuer, isVerified: false });
    },
    'POST /:profile/portfolio': ({ world, params, body }, { customerId }) => {
      const { portfolio } = ownProfile(world, customerId, params.profile, 'OWNER', 'ADMIN');
      if (!text(body.title)) throw new Refusal(400, 'Name the work sample.');
      portfolio.push({
        id: newId('sample'),
        title: text(body.title),
        description: text(body.description),
        year: text(body.year) || undefined,
        photo_url: body.data ? storePicture(world, body.data) : undefined,
      });
    },
    'DELETE /:profile/portfolio/:sample': ({ world, params }, { customerId }) => {
      const { portfolio } = ownProfile(world, customerId, params.profile, 'OWNER', 'ADMIN');
      remove(portfolio, ({ id }) => id === params.sample);
    },

    'POST /:profile/members': ({ world, params, body }, { customerId }) => {
      const profile = ownProfile(world, customerId, params.profile, 'OWNER');
      const account = accountsIn(world).find(({ email }) => email === text(body.email));
      if (profile.account_type !== 'BUSINESS') throw new Refusal(409, 'Only a business has a team.');
      if (!account) throw new Refusal(404, 'No Marevo account has this e-mail address.');
      const account_id = account.actors.find(({ type }) => type === 'CUSTOMER')?.id ?? account.id;
      if (roleIn(profile, account_id)) throw new Refusal(409, 'This person is in your team already.');
      const role = body.role === 'ADMIN' ? 'ADMIN' : 'PROFESSIONAL';
      profile.members.push({ member_id: newId('member'), role, account_id });
    },
    'DELETE /:profile/members/:member': ({ world, params }, { customerId }) => {
      const { members } = ownProfile(world, customerId, params.profile, 'OWNER');
      remove(members, ({ member_id }) => member_id === params.member);
    },

    'POST /bookings/:booking': ({ world, params, body }, { customerId }) =>
      moveBooking(world, findEnquiry(world, customerId, { id: params.booking, side: 'PROFESSIONAL' }).enquiry, body),
    'POST /bookings/:booking/report': ({ world, params, body }, { customerId }) =>
      report(world, findEnquiry(world, customerId, { id: params.booking, side: 'PROFESSIONAL' }).enquiry, body),
  }),
};
