/*
 * Holds the words for property visits: the button text of each move and the name of each kind of
 * visit.
 */
import { codeWords, lookUp } from '@marevo/ui';
import type { VisitMove } from '../../records/assets/AssetAppointment';

export const VISIT_ACTION_LABEL: Record<VisitMove, string> = {
  CONFIRMED: 'Confirm time',
  DECLINED: 'Decline',
  RESCHEDULE_PROPOSED: 'Suggest another time',
  CANCELLED: 'Cancel visit',
  ATTENDED: 'Record attendance',
  NO_SHOW: 'Record missed visit',
  COMPLETED: 'Finish visit',
};

const KINDS = {
  TEST_DRIVE: 'Test drive',
  VIEWING: 'Viewing',
  PROPERTY_INSPECTION: 'Property inspection',
  PROFESSIONAL_CONSULTATION: 'Consultation',
};

/**
 * A kind missing from `KINDS` still gets a text, made from its code.
 */
export const propertyVisitKind = (kind: string): string => lookUp(KINDS, kind) ?? codeWords(kind);
