import {
  type BusinessMember,
  type BusinessUnit,
  businessMember,
  businessUnit,
  DUTIES,
} from '../records/businessAccount';
import { REGIONS, UNITS } from '../records/places';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { businessRoutes, dutiesOf, type Membership } from '../services/business/businessRoutes';
import { checkVersion } from '../services/version';

const DISTRICTS = UNITS.map(({ unitId, name, region }) => ({
  id: unitId,
  name,
  region: REGIONS.find((one) => one.region === region)?.name ?? '',
}));

/** Not offered for other members, since only the owner can give and remove access. */
const OWNERS_DUTY = 'staff.manage';

const KINDS = { departmentId: 'DEPARTMENT', projectId: 'PROJECT', locationId: 'LOCATION' };

function requireOwner({ member }: Membership): void {
  if (member.role !== 'OWNER') throw new Refusal(403, 'Only the owner can give or remove access.');
}

/** A member's role, duties and units, as a call names them. Members may stay in a unit that was closed since. */
function dutiesIn({ body }: Call, { business }: Membership, person?: BusinessMember) {
  const tasks = Array.isArray(body.tasks) ? body.tasks.map(text) : [];
  if (!tasks.every((duty) => Object.hasOwn(DUTIES, duty))) throw new Refusal(400, 'This duty does not exist.');
  const unitIn = (field: keyof typeof KINDS) => {
    if (body[field] == null) return null;
    const unit = business.units.find(
      ({ id, kind, active }) => id === body[field] && kind === KINDS[field] && (active || id === person?.[field]),
    );
    if (!unit) throw new Refusal(400, 'This department, project or place is closed.');
    return unit.id;
  };
  return {
    role: body.role === 'ADMIN' ? ('ADMIN' as const) : ('MEMBER' as const),
    tasks,
    departmentId: unitIn('departmentId'),
    projectId: unitIn('projectId'),
    locationId: unitIn('locationId'),
  };
}

/** "amina.nansubuga@gmail.com" is called Amina Nansubuga until she has joined. */
const nameOf = (email: string): string =>
  (email.split('@')[0] ?? '')
    .split(/[._\d]+/)
    .filter(Boolean)
    .map((word) => (word[0] ?? '').toUpperCase() + word.slice(1))
    .join(' ');

function fieldsOfUnit({ body }: Call, kind: string) {
  const name = text(body.name);
  if (!name || !Object.values(KINDS).includes(kind)) throw new Refusal(400, 'Give it a name.');
  if (kind !== 'LOCATION') return { kind, name };
  const district = DISTRICTS.find(({ id }) => id === body.unitId);
  const address = text(body.address);
  if (!district || !address) throw new Refusal(400, 'Say where this place is.');
  return { kind, name, unitId: district.id, district: district.name, address };
}

function openUnit({ params, body }: Call, { business }: Membership): BusinessUnit {
  const unit = business.units.find(({ id, active }) => id === params.unit && active);
  if (!unit) throw new Refusal(404, 'This is closed already.');
  checkVersion(unit, body.version);
  return unit;
}

/** Who works for a business, and its departments, projects and places. */
export const family: Family = {
  base: '/consumer/businesses/:business',
  signedIn: businessRoutes({
    'GET /management': {
      duties: ['staff.view', 'organization.manage'],
      work: (_, { business, member, may }) => ({
        permissions: dutiesOf(member),
        staff: may('staff.view') ? business.members.map(({ customerId: _id, email: _email, ...one }) => one) : [],
        units: business.units,
        tasks: Object.entries(DUTIES)
          .filter(([key]) => key !== OWNERS_DUTY)
          .map(([key, label]) => ({ key, label })),
        districts: DISTRICTS,
      }),
    },
    'POST /staff': {
      duties: ['staff.manage'],
      work: (call, membership) => {
        requireOwner(membership);
        const { members } = membership.business;
        const email = text(call.body.email).toLowerCase();
        if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) throw new Refusal(400, 'Check the email address.');
        const known = members.find((one) => one.email === email);
        if (known && ['ACTIVE', 'INVITED'].includes(known.status)) {
          throw new Refusal(409, 'This person has access already, or is invited.');
        }
        const invited = { status: 'INVITED' as const, ...dutiesIn(call, membership) };
        // Somebody who comes back stays the same member, and keeps the requests that they made.
        if (known) Object.assign(known, invited, { version: known.version + 1 });
        else members.push(businessMember({ name: nameOf(email), email, ...invited }));
        return {};
      },
    },
    'POST /staff/:person': {
      duties: ['staff.manage'],
      work: (call, membership) => {
        requireOwner(membership);
        const { params, body } = call;
        const person = membership.business.members.find(({ id }) => id === params.person);
        if (!person || person.role === 'OWNER') throw new Refusal(404, 'This person does not work here.');
        checkVersion(person, body.version);
        Object.assign(person, body.action === 'REVOKE' ? { status: 'REVOKED' } : dutiesIn(call, membership, person));
        person.version += 1;
        return {};
      },
    },
    'POST /units': {
      duties: ['organization.manage'],
      work: (call, { business }) => {
        business.units.push(businessUnit(fieldsOfUnit(call, text(call.body.kind))));
        return {};
      },
    },
    'POST /units/:unit': {
      duties: ['organization.manage'],
      work: (call, membership) => {
        const unit = openUnit(call, membership);
        Object.assign(unit, fieldsOfUnit(call, unit.kind), { version: unit.version + 1 });
        return {};
      },
    },
    'POST /units/:unit/archive': {
      duties: ['organization.manage'],
      work: (call, membership) => {
        const unit = openUnit(call, membership);
        Object.assign(unit, { active: false, version: unit.version + 1 });
        return {};
      },
    },
  }),
};
