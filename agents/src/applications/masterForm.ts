import { phoneDigits } from '../shared/phoneDigits';
import type { AgentApplication } from '../standing/AgentMe';
import { type WardOption, wardLabel } from './applicationCalls';

export const MASTER_FIELDS = {
  representativeName: 'Authorized representative',
  contactPhone: 'Contact phone',
  legalName: 'Registered business name',
  businessAddress: 'Where the business is',
  agreementVersion: 'Partnership agreement reference',
} as const;

export type MasterField = keyof typeof MASTER_FIELDS;

/** What was never filled in is absent. */
export type MasterDetails = Partial<Record<MasterField | 'cityId', string>> & { wardIds?: string[] };

export interface MasterForm {
  details: MasterDetails;
  /** Names of the wards that were picked since the form opened. */
  wardNames: Record<string, string>;
  /** The application that the details came from or were saved into. */
  source?: AgentApplication;
  /** The same application, changed elsewhere since; the applicant chooses whose details to go on with. */
  newer?: AgentApplication;
}

export type MasterFormMove =
  | { type: 'type'; field: MasterField; text: string }
  | { type: 'chooseCity'; cityId: string }
  | { type: 'pickWard'; ward: WardOption }
  | { type: 'removeWard'; wardId: string }
  | { type: 'clearWards' }
  /** The server has told of the application again. */
  | { type: 'read'; application?: AgentApplication }
  | { type: 'saved'; application: AgentApplication }
  | { type: 'takeNewer' }
  | { type: 'keepMine' };

const DETAIL_NAMES = { ...MASTER_FIELDS, cityId: 'City', wardIds: 'Wards' } as const;
const DETAILS = Object.keys(DETAIL_NAMES) as (keyof typeof DETAIL_NAMES)[];

/** Whether the applicant may still change and send it. */
export const isOpenApplication = ({ status }: AgentApplication) => ['DRAFT', 'RETURNED'].includes(status);

export function openMasterForm(application?: AgentApplication): MasterForm {
  return { details: readDetails(application), wardNames: {}, source: application };
}

export function changeMasterForm(form: MasterForm, move: MasterFormMove): MasterForm {
  const { details, wardNames, newer } = form;
  const { cityId, wardIds = [] } = details;
  const change = (changed: MasterDetails) => ({ ...form, details: { ...details, ...changed } });
  switch (move.type) {
    case 'type':
      return change({ [move.field]: move.text });
    case 'chooseCity':
      return move.cityId === cityId ? form : { ...change({ cityId: move.cityId, wardIds: [] }), wardNames: {} };
    case 'pickWard': {
      const { ward_id, city } = move.ward;
      if (city.city_id !== cityId) return form;
      const picked = wardIds.includes(ward_id) ? form : change({ wardIds: [...wardIds, ward_id] });
      return { ...picked, wardNames: { ...wardNames, [ward_id]: wardLabel(move.ward) } };
    }
    case 'removeWard':
      return change({ wardIds: wardIds.filter((id) => id !== move.wardId) });
    case 'clearWards':
      return change({ wardIds: [] });
    case 'read': {
      const { application } = move;
      if (application?.version === form.source?.version) return form;
      // A note by Marevo, or the applicant's own save whose answer was lost, changes nothing that was typed.
      const isBehind = application && changedElsewhere(form, application).length > 0;
      return isBehind ? { ...form, newer: application } : { ...form, source: application, newer: undefined };
    }
    case 'saved':
      return { ...form, source: move.application, newer: undefined };
    case 'takeNewer': {
      const changed = changedElsewhere(form, newer);
      // Wards belong to their city.
      if (changed.includes('cityId')) changed.push('wardIds');
      const told = readDetails(newer);
      const taken = Object.fromEntries(changed.map((one) => [one, told[one]]));
      return { ...change(taken), source: newer, newer: undefined };
    }
    case 'keepMine':
      return { ...form, source: newer, newer: undefined };
  }
}

/** The version that a save must name: the server refuses it when the application has changed elsewhere since. */
export function versionToSave(form: MasterForm, known?: AgentApplication): number | null {
  return changeMasterForm(form, { type: 'read', application: known }).source?.version ?? null;
}

/**
 * The details that were changed elsewhere: in the application they differ from what the form was filled with, and from
 * what it holds now.
 */
function changedElsewhere({ details, source }: MasterForm, application?: AgentApplication) {
  const told = readDetails(application);
  const before = readDetails(source);
  return DETAILS.filter((one) => !isSame(told[one], before[one]) && !isSame(told[one], details[one]));
}

/** The names of the details that the applicant must decide on. */
export function newerDetails(form: MasterForm): string[] {
  return form.newer ? changedElsewhere(form, form.newer).map((one) => DETAIL_NAMES[one]) : [];
}

/**
 * Whether the application shows all that was sent. Nothing in it is compared as a number: agreement 1.10 is not
 * agreement 1.1.
 */
export function hasDetails(application: AgentApplication, details: MasterDetails): boolean {
  const told = readDetails(application);
  return DETAILS.every((one) => details[one] === undefined || tidied(one, told[one]) === tidied(one, details[one]));
}

/** A detail as the server may write it. */
function tidied(name: keyof MasterDetails, value: string | string[] = ''): string {
  if (Array.isArray(value)) return String([...value].sort());
  return name === 'contactPhone' ? phoneDigits(value) : value.trim();
}

const isSame = (one: string | string[] = '', other: string | string[] = '') => String(one) === String(other);

function readDetails(application?: AgentApplication): MasterDetails {
  const { wardIds, ...stored } = application?.details ?? {};
  const texts = DETAILS.flatMap((one) => (stored[one] == null ? [] : [[one, String(stored[one])]]));
  return { ...Object.fromEntries(texts), ...(Array.isArray(wardIds) && { wardIds: wardIds.map(String) }) };
}
