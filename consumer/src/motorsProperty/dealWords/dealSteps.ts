import { lookUp } from '@marevo/ui';
import type { AssetDealStep } from '../../records/assets/AssetDeal';

const STATES = {
  PENDING: 'Not submitted',
  EVIDENCE_SUBMITTED: 'Waiting for review',
  ACCEPTED: 'Accepted by Marevo',
  REJECTED: 'Needs new evidence',
  WAIVED: 'Not required',
};

export const motorStepLabel = (state: string): string => lookUp(STATES, state) ?? 'Check with Marevo';

export const motorCanSubmitStep = (state: string): boolean =>
  state === 'PENDING' || state === 'REJECTED' || state === 'EVIDENCE_SUBMITTED';

interface Step {
  title: string;
  /** The category under which evidence for the step is filed. */
  category: string;
}

/** In the order in which a buyer does them: the inspection comes before the test drive. */
const MOTOR_STEPS: Record<string, Step> = {
  DOCUMENT_CHECK: { title: 'Vehicle documents', category: 'OTHER' },
  INSPECTION_REPORT: { title: 'Independent inspection', category: 'INSPECTION_REPORT' },
  TEST_DRIVE: { title: 'Test drive', category: 'OTHER' },
  HANDOVER: { title: 'Vehicle handover', category: 'HANDOVER_EVIDENCE' },
  OWNERSHIP_TRANSFER_EVIDENCE: { title: 'Ownership transfer', category: 'TRANSFER_EVIDENCE' },
  BUYER_ACKNOWLEDGEMENT: { title: 'Buyer receipt confirmation', category: 'OTHER' },
};

const PROPERTY_STEPS: Record<string, Step> = {
  DUE_DILIGENCE: { title: 'Due diligence checks', category: 'OTHER' },
  OFFICIAL_SEARCH: { title: 'Official land search', category: 'OFFICIAL_SEARCH_RESULT' },
  SURVEY_INSPECTION: { title: 'Survey or site inspection', category: 'SURVEY_REPORT' },
  PROFESSIONAL_REVIEW: { title: 'Professional review', category: 'OTHER' },
  SALE_AGREEMENT: { title: 'Signed sale agreement', category: 'SALE_AGREEMENT' },
  TRANSFER: { title: 'Transfer documents lodged', category: 'TRANSFER_EVIDENCE' },
  REGISTRATION: { title: 'Ownership registration evidence', category: 'REGISTRATION_EVIDENCE' },
  BUYER_ACKNOWLEDGEMENT: { title: 'Buyer receipt confirmation', category: 'OTHER' },
};

const OTHER_STEP: Step = { title: 'Additional check', category: 'OTHER' };

const motorStep = (code: string) => lookUp(MOTOR_STEPS, code) ?? OTHER_STEP;
const propertyStep = (code: string) => lookUp(PROPERTY_STEPS, code) ?? OTHER_STEP;

export const motorStepTitle = (code: string): string => motorStep(code).title;
export const propertyStepTitle = (code: string): string => propertyStep(code).title;
export const motorEvidenceCategory = (code: string): string => motorStep(code).category;
export const propertyEvidenceCategory = (code: string): string => propertyStep(code).category;

/** The buyer's own confirmation is a step, but no check that needs evidence. */
export const isReceiptStep = ({ code }: AssetDealStep): boolean => code === 'BUYER_ACKNOWLEDGEMENT';

/** The buyer has confirmed the receipt, and Marevo still looks at that. */
export const isReceiptInReview = (steps: readonly AssetDealStep[] | null | undefined): boolean =>
  !!steps?.some((step) => isReceiptStep(step) && step.state === 'EVIDENCE_SUBMITTED');

/** Whether a required step is still to be done. One that Marevo waived is done. */
export const isStepLeft = ({ required, state }: Pick<AssetDealStep, 'required' | 'state'>): boolean =>
  required && state !== 'ACCEPTED' && state !== 'WAIVED';

/** The required checks that are still to be accepted. */
export const openChecks = (steps: readonly AssetDealStep[]): AssetDealStep[] =>
  steps.filter((step) => isStepLeft(step) && !isReceiptStep(step));

/** The check of a vehicle that somebody has to act on next: first what was sent back. */
export function motorNextCheck(steps: readonly AssetDealStep[]): AssetDealStep | undefined {
  const order = Object.keys(MOTOR_STEPS);
  const place = ({ code, state }: AssetDealStep) =>
    (state === 'REJECTED' ? 0 : order.length + 1) + (order.includes(code) ? order.indexOf(code) : order.length);
  return openChecks(steps)
    .filter(({ state }) => state === 'PENDING' || state === 'REJECTED')
    .sort((one, other) => place(one) - place(other))[0];
}

/** The check of a property that comes next, also while it is under review. */
export const propertyNextCheck = (steps: readonly AssetDealStep[]): AssetDealStep | undefined => openChecks(steps)[0];
