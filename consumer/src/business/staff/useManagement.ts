import { errorMessage } from '@marevo/ui';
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

const versionOf = ({ id, version }: { id: string; version: number }) => `${id} ${version}`;

const hasVersion = (all: { id: string; version: number }[], seen: { id: string; version: number }) =>
  all.some((one) => versionOf(one) === versionOf(seen));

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
  const { write, busy, running, failureOf, forgetOutcome } = useBusinessWrites({ record: 'management', query });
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

    invite: (invitation: StaffDuties & { email: string }, onDone: () => void) => {
      const { email: _, ...duties } = invitation;
      const known = data?.staff ?? [];
      return write({
        name: 'invitation',
        send: () => inviteStaff(businessId, invitation),
        // Nobody's address is in the record: after a lost answer, a new invitation with these duties is the one.
        isDone: ({ staff }) =>
          staff.some((one) => one.status === 'INVITED' && !hasVersion(known, one) && hasDuties(one, duties)),
        isAsSeen: () => true,
        failureText: FAILURE,
        onDone,
      });
    },
    changeDuties: (person: BusinessStaffMember, duties: StaffDuties, onDone: () => void) =>
      write({
        name: person.id,
        send: () => changeStaff(businessId, person.id, { ...duties, action: 'UPDATE', version: person.version }),
        isDone: ({ staff }) => staff.some((one) => one.id === person.id && hasDuties(one, duties)),
        isAsSeen: ({ staff }) => hasVersion(staff, person),
        failureText: FAILURE,
        onDone,
      }),
    removeAccess: (person: BusinessStaffMember, onDone: () => void) =>
      write({
        name: person.id,
        send: () => changeStaff(businessId, person.id, { action: 'REVOKE', version: person.version }),
        isDone: ({ staff }) => !staff.some((one) => one.id === person.id && one.status !== 'REVOKED'),
        isAsSeen: ({ staff }) => hasVersion(staff, person),
        failureText: FAILURE,
        onDone,
      }),
    /** Without a `unit`, adds a new one. */
    saveUnit: (values: NewBusinessUnit, unit: BusinessUnit | undefined, onDone: () => void) =>
      write({
        name: unit?.id ?? 'new unit',
        send: () =>
          unit ? editUnit(businessId, unit.id, { ...values, version: unit.version }) : addUnit(businessId, values),
        isDone: ({ units }) => units.some((one) => (unit ? one.id === unit.id : one.active) && isLike(one, values)),
        isAsSeen: ({ units }) => !unit || hasVersion(units, unit),
        failureText: FAILURE,
        onDone,
      }),
    close: (unit: BusinessUnit, onDone: () => void) =>
      write({
        name: unit.id,
        send: () => closeUnit(businessId, unit.id, unit.version),
        isDone: ({ units }) => !units.some((one) => one.id === unit.id && one.active),
        isAsSeen: ({ units }) => hasVersion(units, unit),
        failureText: FAILURE,
        onDone,
      }),
  };
}

export type Management = ReturnType<typeof useManagement>;

const isLike = (unit: BusinessUnit, { kind, name, unitId, address }: NewBusinessUnit) =>
  unit.kind === kind &&
  unit.name.trim() === name.trim() &&
  (kind !== 'LOCATION' || (unit.unitId === unitId && unit.address?.trim() === address?.trim()));
