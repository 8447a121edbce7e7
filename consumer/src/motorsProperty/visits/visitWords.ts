import { lookUp } from '@marevo/ui';
import type { VisitMove } from '../../records/assets/AssetAppointment';

const STATUS = {
  REQUESTED: 'Waiting for confirmation',
  RESCHEDULE_PROPOSED: 'New time proposed',
  CONFIRMED: 'Visit confirmed',
  ATTENDED: 'Visit attended',
  NO_SHOW: 'Visit missed',
  DECLINED: 'Request declined',
  CANCELLED: 'Visit cancelled',
  COMPLETED: 'Visit completed',
};

export const visitStatus = (state: string): string => lookUp(STATUS, state) ?? 'Check visit status';

/** The groups of visits to vehicles, in the order in which people see them. */
export const MOTOR_VISIT_GROUPS = [
  ['NEEDS_ME', 'Needs action'],
  ['UPCOMING', 'Coming up'],
  ['PAST', 'Past visits'],
] as const;

export type MotorVisitGroup = (typeof MOTOR_VISIT_GROUPS)[number][0];

/** The texts of the buttons that move a visit to a vehicle on. */
export const MOTOR_VISIT_LABEL: Record<VisitMove, string> = {
  CONFIRMED: 'Yes, this time works',
  DECLINED: 'Cannot meet',
  RESCHEDULE_PROPOSED: 'Choose another time',
  CANCELLED: 'Cancel visit',
  ATTENDED: 'Buyer came',
  NO_SHOW: 'Buyer did not come',
  COMPLETED: 'Finish visit',
};

const MOTOR_KINDS = {
  VIEWING: 'See vehicle',
  TEST_DRIVE: 'Test drive',
  VEHICLE_INSPECTION: 'Vehicle check with seller',
  PROFESSIONAL_CONSULTATION: 'Talk about vehicle',
};

export const motorVisitKind = (kind: string): string => lookUp(MOTOR_KINDS, kind) ?? 'Visit';
