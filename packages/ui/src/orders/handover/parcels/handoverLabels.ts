import type { HandoverDecision, HandoverParty } from './handover';

export const HANDOVER_STATUS_LABEL = {
  AWAITING_ACCEPTANCE: 'Awaiting receiver check and PIN',
  COMPLETED: 'Completed',
  PARTIALLY_ACCEPTED: 'Partially accepted',
  DISPUTED: 'Disputed',
  CANCELLED: 'Cancelled',
} as const;

export const PARCEL_STATUS_LABEL = {
  PENDING: 'Awaiting pickup',
  IN_TRANSIT: 'In transit',
  ARRIVED: 'Arrived',
  COMPLETED: 'Completed',
  CANCELLED: 'Cancelled',
} as const;

/** In the order of the buttons. */
export const HANDOVER_DECISION_LABEL: Record<HandoverDecision, string> = {
  RECEIVED: 'Received',
  MISSING: 'Missing',
  DAMAGED: 'Damaged',
  WRONG_PARCEL: 'Wrong parcel',
};

const HANDOVER_PARTY_LABEL = { RIDER: 'Delivery agent', PUDO: 'PUDO', PUDO_STATION: 'PUDO' };

export const BUILD_INTAKE_FLAG_LABEL = {
  HEAVY_EQUIPMENT: 'Heavy equipment',
  OVERSIZED: 'Long or large items',
  FRAGILE: 'Handle with care',
  NON_STACKABLE: 'Do not stack',
  UPRIGHT: 'Keep upright',
  LIQUID: 'Contains liquid',
  TEMPERATURE_SENSITIVE: 'Protect from heat',
  FOOD: 'Contains food',
  SPECIAL: 'Ask Marevo about special handling',
} as const;

/** The label of a code; a code that is not in the table stands for itself, unless another text is given. */
export const labelOf = (labels: Record<string, string>, code: string, otherwise = code): string =>
  (Object.hasOwn(labels, code) && labels[code]) || otherwise;

export const partyName = ({ name, type }: HandoverParty): string => name || labelOf(HANDOVER_PARTY_LABEL, type, '');
