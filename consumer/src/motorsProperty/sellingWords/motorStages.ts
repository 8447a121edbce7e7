import { joined } from '../../texts/joined';
import { cutText } from '../../texts/typedText';
import { positiveMotorPrice } from '../facts/motorPrice';
import { vehicleRequiredFields } from '../vehicleWords';
import { MOTOR_CHOICES, MOTOR_FIELDS, type MotorField } from './motorFields';

/** The steps from the first photo of a vehicle to the review, each with its name. */
export const MOTOR_STAGE_LABELS = {
  PHOTOS: 'Photos',
  DETAILS: 'Vehicle',
  CONDITION: 'Condition',
  PRICE: 'Price & place',
  DOCUMENTS: 'Private papers',
  REVIEW: 'Send',
};

export type MotorStage = keyof typeof MOTOR_STAGE_LABELS;

export const MOTOR_STAGES = Object.keys(MOTOR_STAGE_LABELS) as MotorStage[];

/** Where an editor of either marketplace can be. */
export type SellerListingStage = MotorStage | 'LOCATION' | 'STATUS';

/** "REVIEW" is followed by itself. */
export const motorNextStage = (stage: SellerListingStage): MotorStage =>
  MOTOR_STAGES[Math.min(MOTOR_STAGES.indexOf(stage as MotorStage) + 1, MOTOR_STAGES.length - 1)] ?? 'REVIEW';

/** Whether a stage holds answers that have to be saved before leaving it. */
export const motorEditStage = (stage: SellerListingStage): boolean =>
  stage === 'DETAILS' || stage === 'CONDITION' || stage === 'PRICE' || stage === 'DOCUMENTS';

const DETAILS: readonly string[] = ['make', 'model', 'model_year', 'fuel_type', 'transmission'];
const CONDITION: readonly string[] = ['condition', 'import_status', 'mileage', 'mileage_unit'];

/** Asked, but never required. */
const DAMAGE: MotorField[] = ['known_defects', 'accident_history', 'flood_damage', 'fire_damage', 'mechanical_issues'];

/** What a stage asks about a vehicle of this kind. */
export function motorStageFields(kind: string, stage: SellerListingStage): MotorField[] {
  const required = vehicleRequiredFields(kind);
  if (stage === 'DETAILS') return required.filter((field) => DETAILS.includes(field));
  if (stage === 'CONDITION') return [...required.filter((field) => CONDITION.includes(field)), ...DAMAGE];
  return stage === 'DOCUMENTS' ? ['logbook_available', 'outstanding_finance'] : [];
}

/** The current text of a field: the unsaved answer, else the saved one. */
export type FieldReader = (field: string) => string;

/** What must be put right before a stage can be saved. */
export function motorStageError(kind: string, stage: SellerListingStage, read: FieldReader): string | undefined {
  const required: readonly string[] = vehicleRequiredFields(kind);
  for (const field of motorStageFields(kind, stage)) {
    const problem = required.includes(field) && answerProblem(field, read(field).trim());
    if (problem) return problem;
  }
  if (stage !== 'PRICE') return undefined;
  if (!positiveMotorPrice(read('asking_price'))) return 'Enter your price in shillings.';
  if (!read('district').trim() && !read('town').trim()) return 'Enter the district or town where the vehicle is.';
}

function answerProblem(field: MotorField, answer: string): string | undefined {
  if (!answer) return `Complete: ${MOTOR_FIELDS[field]}.`;
  if (field === 'model_year' && !(/^\d{4}$/.test(answer) && Number(answer) >= 1900 && Number(answer) <= 2100)) {
    return 'Enter a four-digit year.';
  }
  if (field === 'mileage' && !(/^\d{1,7}$/.test(answer) && Number(answer) <= 5_000_000)) {
    return 'Enter the number shown on the vehicle.';
  }
  if (MOTOR_CHOICES[field]?.includes(answer) === false) return `Choose: ${MOTOR_FIELDS[field]}.`;
}

interface UnfinishedVehicle {
  hasPhoto: boolean;
  /** What the server still needs. */
  missing: readonly string[];
  price: unknown;
  district?: string | null;
  town?: string | null;
}

/** Where somebody goes on with an unfinished vehicle. */
export function motorResumeStage({ hasPhoto, missing, price, district, town }: UnfinishedVehicle): MotorStage {
  if (!hasPhoto) return 'PHOTOS';
  if (missing.some((field) => DETAILS.includes(field))) return 'DETAILS';
  if (missing.some((field) => CONDITION.includes(field))) return 'CONDITION';
  const isPlaced = Boolean(district?.trim() || town?.trim());
  return isPlaced && positiveMotorPrice(String(price ?? '')) ? 'DOCUMENTS' : 'PRICE';
}

export const motorListingTitle = (...makeModelYear: string[]): string =>
  cutText(
    joined(
      makeModelYear.map((part) => part.trim()),
      ' ',
    ),
    140,
  );
