/*
 * Reads the management record of the open business and runs every change to its staff and units
 * through one shared write. Each change gives that write a name, which a card can compare with
 * running or pass to failureOf, along with what it sends and an isDone check that looks for the
 * result in the record. Changes to an existing entry are named by its id and add isAsSeen, which
 * tells whether the entry still has the version the user acted on.
 */
import { errorMessage } from '@marevo/ui';
import { DECIDE_AGAIN, holds, type RecordWrite } from '@marevo/ui/writes';
import {
  addUnit,
  changeStaff,
  closeUnit as closeBusinessUnit,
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

/** The form of an editor, and what closes it. */
type Sent = Pick<RecordWrite<unknown, unknown>, 'form' | 'close'>;

interface Versioned {
  id: string;
  version: number;
}

/**
 * Id and version must both match: if the list holds an entry at version 4, the same entry at
 * version 3 gives false.
 */
const hasVersion = (all: Versioned[], { id, version }: Versioned) =>
  all.some((one) => one.id === id && one.version === version);

/** The version to change: the one on screen or, if the user's first try has arrived, the one that it made. */
const versionOf = ({ id, version }: Versioned, now: Versioned[] = []) =>
  now.find((one) => one.id === id)?.version ?? version;

/** The people and places of the business, and what changes them: one thing at a time. */
export function useManagement() {
  const { businessId } = useOpenBusiness();
  const query = useBusinessQuery({
    name: ['management'],
    // A missing record, or one of another business, is turned into an error, so neither can become
    // the data of this query.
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

    invite: (invitation: StaffDuties & { email: string }, { form, close }: Sent) => {
      // The address must come off first: hasDuties compares whole objects as text, and one extra
      // field would make every comparison fail.
      const { email: _, ...duties } = invitation;
      // The staff as they were before the write. A matching invitation counts as new if its id
      // isn't here or its version differs, which also covers a person who was listed before.
      const known = data?.staff ?? [];
      return write({
        name: 'invitation',
        sends: invitation,
        send: () => inviteStaff(businessId, invitation),
        // The record holds no addresses: a new invitation with these duties may be for somebody else.
        isDone: ({ staff }) =>
          staff.some((one) => one.status === 'INVITED' && !hasVersion(known, one) && hasDuties(one, duties))
            ? 'unknown'
            : false,
        form,
        close,
      });
    },
    changeDuties: (person: BusinessStaffMember, duties: StaffDuties, { form, close }: Sent) =>
      write({
        name: person.id,
        sends: duties,
        // With version 3 on screen and version 4 in now, 4 is sent. If now is missing or doesn't
        // list this person, it stays 3.
        send: ({ now }) =>
          changeStaff(businessId, person.id, { ...duties, action: 'UPDATE', version: versionOf(person, now?.staff) }),
        isDone: ({ staff }) => staff.some((one) => one.id === person.id && hasDuties(one, duties)),
        isAsSeen: ({ staff }) => hasVersion(staff, person),
        form,
        close,
      }),
    removeAccess: (person: BusinessStaffMember, close: () => void) =>
      write({
        name: person.id,
        sends: 'REVOKE',
        send: ({ now }) =>
          changeStaff(businessId, person.id, { action: 'REVOKE', version: versionOf(person, now?.staff) }),
        // Done when the person is marked REVOKED and also when they are no longer listed at all.
        isDone: ({ staff }) => !staff.some((one) => one.id === person.id && one.status !== 'REVOKED'),
        isAsSeen: ({ staff }) => hasVersion(staff, person),
        changedText: DECIDE_AGAIN,
        close,
      }),
    addUnit: (values: NewBusinessUnit, { form, close }: Sent) => {
      // The units as they were before the write. They are compared by id alone, so an older unit
      // that was edited to the same values isn't taken for the new one.
      const known = data?.units ?? [];
      return write({
        name: 'new unit',
        sends: values,
        send: () => addUnit(businessId, values),
        // True needs an active unit with these values and a new id. Anything else gives 'unknown',
        // not false: not finding the unit isn't treated as proof that it wasn't added.
        isDone: ({ units }) =>
          units.some((one) => one.active && isLike(one, values) && !known.some(({ id }) => id === one.id)) || 'unknown',
        isFinal: true,
        form,
        close,
      });
    },
    editUnit: (unit: BusinessUnit, values: NewBusinessUnit, { form, close }: Sent) =>
      write({
        name: unit.id,
        sends: values,
        send: ({ now }) => editUnit(businessId, unit.id, { ...values, version: versionOf(unit, now?.units) }),
        isDone: ({ units }) => units.some((one) => one.id === unit.id && isLike(one, values)),
        isAsSeen: ({ units }) => hasVersion(units, unit),
        form,
        close,
      }),
    closeUnit: (unit: BusinessUnit, close: () => void) =>
      write({
        name: unit.id,
        sends: 'CLOSE',
        send: ({ now }) => closeBusinessUnit(businessId, unit.id, versionOf(unit, now?.units)),
        // An inactive unit and one that is gone from the list both count as closed.
        isDone: ({ units }) => !units.some((one) => one.id === unit.id && one.active),
        isAsSeen: ({ units }) => hasVersion(units, unit),
        changedText: DECIDE_AGAIN,
        close,
      }),
  };
}

export type Management = ReturnType<typeof useManagement>;

/**
 * Compares the four fields that a form can set and leaves out the version, so the check holds
 * whatever version the edit produced. It is declared below useManagement but first read when an
 * isDone runs, by which time the module has loaded.
 */
const isLike = (unit: BusinessUnit, values: NewBusinessUnit) =>
  holds(unit, values, {
    kind: ({ kind }) => kind,
    name: ({ name }) => name,
    unitId: ({ unitId }) => unitId,
    address: ({ address }) => address,
  });
