/*
 * Pure helpers for the role, tasks and unit ids of a staff member: they choose tasks, compare
 * duties and put them into words. withPreset and toggled return new arrays and leave the given
 * tasks as they were. hasDuties first cuts the staff record down with dutiesOf, so that fields
 * such as the id or status don't affect the comparison.
 */
import { codeWords, lookUp } from '@marevo/ui';
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import type { BusinessStaffMember, DutyOption, StaffDuties } from '../../records/business/management';

interface DutyPreset {
  name: string;
  keys: readonly BusinessPermission[];
}

/** Duties that usually go together. */
export const DUTY_PRESETS: readonly DutyPreset[] = [
  { name: 'Ask to buy things', keys: ['purchasing.view', 'purchasing.request'] },
  { name: 'Find and order things', keys: ['purchasing.view', 'purchasing.request', 'purchasing.place'] },
  { name: 'Approve purchases', keys: ['purchasing.view', 'purchasing.approve'] },
  { name: 'Handle payments', keys: ['purchasing.view', 'purchasing.pay', 'finance.view'] },
  { name: 'Receive things', keys: ['purchasing.view', 'purchasing.receive'] },
  { name: 'Manage things we own', keys: ['assets.view', 'assets.manage', 'assets.move'] },
  { name: 'Check records', keys: ['purchasing.view', 'finance.view', 'audit.view'] },
];

export const NO_DUTIES: StaffDuties = {
  role: 'MEMBER',
  tasks: [],
  departmentId: null,
  projectId: null,
  locationId: null,
};

type Tasks = readonly BusinessPermission[];

/** Duties that are chosen already keep their place. */
export const withPreset = (tasks: Tasks, { keys }: DutyPreset): BusinessPermission[] => [
  ...new Set([...tasks, ...keys]),
];

export const toggled = (tasks: Tasks, key: BusinessPermission): BusinessPermission[] =>
  tasks.includes(key) ? tasks.filter((one) => one !== key) : [...tasks, key];

/**
 * Every role other than ADMIN becomes MEMBER here, OWNER included.
 */
export const dutiesOf = (person: BusinessStaffMember): StaffDuties => ({
  role: person.role === 'ADMIN' ? 'ADMIN' : 'MEMBER',
  tasks: person.tasks,
  departmentId: person.departmentId,
  projectId: person.projectId,
  locationId: person.locationId,
});

/**
 * Tasks are sorted on a copy, so their order doesn't count and the caller's array isn't changed.
 * The other fields are written in property order: duties must list role, departmentId, projectId
 * and locationId as dutiesOf does, or equal values give different texts.
 */
const textOf = ({ tasks, ...duties }: StaffDuties) => JSON.stringify([[...tasks].sort(), duties]);

export const hasDuties = (person: BusinessStaffMember, duties: StaffDuties): boolean =>
  textOf(dutiesOf(person)) === textOf(duties);

/**
 * Labels follow the order of the options, not that of the tasks, and a task without an option is
 * left out.
 */
export const selectedDuties = (options: readonly DutyOption[], tasks: Tasks): string =>
  options
    .filter(({ key }) => tasks.includes(key))
    .map(({ label }) => label)
    .join(', ') || 'None';

const STAFF_STATUS_LABELS: Record<string, string> = {
  ACTIVE: 'Has access',
  INVITED: 'Waiting for them to accept',
  REVOKED: 'No access',
  EXPIRED: 'Invitation expired',
};

const ROLE_LABELS: Record<string, string> = { OWNER: 'Owner', ADMIN: 'Business helper' };

/**
 * An invited ADMIN reads "Business helper · Waiting for them to accept". A role outside the table
 * becomes "Staff", and a status outside its table goes through codeWords.
 */
export const standingText = ({ role, status }: BusinessStaffMember): string =>
  `${lookUp(ROLE_LABELS, role) ?? 'Staff'} · ${lookUp(STAFF_STATUS_LABELS, status) ?? codeWords(status)}`;
