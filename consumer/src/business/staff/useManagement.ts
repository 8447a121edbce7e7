import { errorMessage } from '@marevo/ui';
import { DECIDE_AGAIN } from '@marevo/ui/writes';
import {
  addUnit,
  changeStaff,
  closeUnit,
  editUnit,
  getManagement,
  inviteStaff,
} from '../../api/calls/businessManagement';
import type {
  BusinessStaffMember,
  BusinessUnit,
  NewBusinessUnit,
  StaffDuties,
} from '../../records/business/management';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { useBusinessQuery } from '../page/useBusinessQuery';
import { useBusinessWrites } from '../page/useBusinessWrites';
import { hasDuties } from './staffDuties';

const FAILURE = 'Something went wrong. Try again.';

interface Versioned {
  id: string;
  version: number;
}

const hasVersion = (all: Versioned[], { id, version }: Versioned) =>
  all.some((one) => one.id === id && one.version === version);

/** The version to change: where the user's own first try has arrived, the one that it made. */
const versionOf = ({ id, version }: Versioned, now: Versioned[] = []) =>
  now.find((one) => one.id === id)?.version ?? version;

/** The people and places of the business, and what changes them: one thing at a time. */
export function useManagement() {
  const { businessId } = useOpenBusiness();
  const query = useBusinessQuery({
    name: ['management'],
    read: async () => {
      const record = await getManagement(businessId);
      if (record?.businessId !== businessId) throw new Error('Could not open this business.');
      return record;
    },
  });
  const { write, busy, running, failureOf, forgetOutcome } = useBusinessWrites({
    record: 'management',
    query,
    failureText: FAILURE,
  });
  const { data, error, isFetching, refetch } = query;

  return {
    record: data,
    isReading: isFetching,
    problem: error && !isFetching ? errorMessage(error, FAILURE) : undefined,
    refresh: () => void refetch(),
    busy,
    running,
    failureOf,
    forgetOutcome,

    invite: (invitation: StaffDuties & { email: string }, onDone: () => unknown) => {
      const { email: _, ...duties } = invitation;
      const known = data?.staff ?? [];
      return write({
        name: 'invitation',
        sends: invitation,
        send: () => inviteStaff(businessId, invitation),
        // Nobody's address is in the record: a new invitation with these duties may be somebody else's.
        isDone: ({ staff }) =>
          staff.some((one) => one.status === 'INVITED' && !hasVersion(known, one) && hasDuties(one, duties))
            ? undefined
            : false,
        onDone,
      });
    },
    changeDuties: (person: BusinessStaffMember, duties: StaffDuties, onDone: () => unknown) =>
      write({
        name: person.id,
        sends: duties,
        send: ({ now }) =>
          changeStaff(businessId, person.id, { ...duties, action: 'UPDATE', version: versionOf(person, now?.staff) }),
        isDone: ({ staff }) => staff.some((one) => one.id === person.id && hasDuties(one, duties)),
        isAsSeen: ({ staff }) => hasVersion(staff, person),
        onDone,
      }),
    removeAccess: (person: BusinessStaffMember, onDone: () => void) =>
      write({
        name: person.id,
        sends: 'REVOKE',
        send: ({ now }) =>
          changeStaff(businessId, person.id, { action: 'REVOKE', version: versionOf(person, now?.staff) }),
        isDone: ({ staff }) => !staff.some((one) => one.id === person.id && one.status !== 'REVOKED'),
        isAsSeen: ({ staff }) => hasVersion(staff, person),
        changedText: DECIDE_AGAIN,
        onDone,
      }),
    addUnit: (values: NewBusinessUnit, onDone: () => unknown) => {
      const known = data?.units ?? [];
      return write({
        name: 'new unit',
        sends: values,
        send: () => addUnit(businessId, values),
        isDone: ({ units }) =>
          units.some((one) => one.active && isLike(one, values) && !known.some(({ id }) => id === one.id)),
        isFinal: true,
        onDone,
      });
    },
    editUnit: (unit: BusinessUnit, values: NewBusinessUnit, onDone: () => unknown) =>
      write({
        name: unit.id,
        sends: values,
        send: ({ now }) => editUnit(businessId, unit.id, { ...values, version: versionOf(unit, now?.units) }),
        isDone: ({ units }) => units.some((one) => one.id === unit.id && isLike(one, values)),
        isAsSeen: ({ units }) => hasVersion(units, unit),
        onDone,
      }),
    close: (unit: BusinessUnit, onDone: () => void) =>
      write({
        name: unit.id,
        sends: 'CLOSE',
        send: ({ now }) => closeUnit(businessId, unit.id, versionOf(unit, now?.units)),
        isDone: ({ units }) => !units.some((one) => one.id === unit.id && one.active),
        isAsSeen: ({ units }) => hasVersion(units, unit),
        changedText: DECIDE_AGAIN,
        onDone,
      }),
  };
}

export type Management = ReturnType<typeof useManagement>;

const isLike = (unit: BusinessUnit, { kind, name, unitId, address }: NewBusinessUnit) =>
  unit.kind === kind &&
  unit.name.trim() === name.trim() &&
  (kind !== 'LOCATION' || (unit.unitId === unitId && unit.address?.trim() === address?.trim()));
