/*
 * Turns the codes and numbers of professional profiles into the words that customers read. The
 * tables map a code to its label, and the functions look a code up there or format a number. Codes
 * are typed as plain strings in most tables, so a lookup may find nothing, and
 * `professionalStatus` and `servicePrice` each have a fallback for that.
 */
import { codeWords, formatUgx, lookUp } from '@marevo/ui';
import { motorVisitTime, visitTime } from '../motorsProperty/visits/visitTime';
import type { ProfessionalService, ProfessionalVerification } from '../records/assets/AssetProfessional';
import { joined } from '../texts/joined';

export const DIRECTORY_TITLE = { MOTORS: 'Vehicle services', PROPERTY: 'Property services' };

/** How far Marevo's review of a profile is. */
export const PROFESSIONAL_STATUS_LABEL: Record<string, string> = {
  DRAFT: 'Draft',
  SUBMITTED: 'Submitted',
  UNDER_REVIEW: 'Under review',
  INFO_REQUIRED: 'More information needed',
  APPROVED: 'Approved and listed',
  REJECTED: 'Not approved',
  SUSPENDED: 'Suspended',
};

/**
 * A state without a label is written by `codeWords`, so an unfamiliar code still gets some text.
 * Null and undefined are looked up as an empty string, which has no entry in the table.
 */
export const professionalStatus = (state?: string | null): string =>
  lookUp(PROFESSIONAL_STATUS_LABEL, state ?? '') ?? codeWords(state);

/** In the order in which professionals choose one. */
export const PRICING_MODEL_LABEL: Record<string, string> = {
  QUOTE: 'On quotation',
  FIXED: 'Fixed price',
  FROM: 'From',
  HOURLY: 'Per hour',
  FREE_CONSULTATION: 'Free first consultation',
};

export const AVAILABILITY_LABEL: Record<string, string> = {
  ACCEPTING: 'Taking new work',
  LIMITED: 'Limited availability',
  NOT_ACCEPTING: 'Not taking work',
};

/** The professions that customers look for most, by what they need. */
export const MOTOR_NEED_CHOICES = {
  VEHICLE_INSPECTOR: 'Check a vehicle',
  MECHANIC: 'Repair a vehicle',
  VEHICLE_VALUER: 'Know its value',
  VEHICLE_TRANSPORTER: 'Move a vehicle',
  MOTOR_INSURER: 'Insurance',
  VEHICLE_FINANCE_PROVIDER: 'Financing',
};

export const PROPERTY_NEED_CHOICES: Record<string, string> = {
  LAND_SURVEYOR: 'Check land boundaries',
  PROPERTY_LAWYER: 'Check ownership and legal papers',
  PROPERTY_INSPECTOR: 'Check a building',
  PROPERTY_VALUER: 'Know the property value',
  CIVIL_STRUCTURAL_ENGINEER: 'Check building structure',
};

/** "From UGX 150,000" */
export function servicePrice({ pricing_model, price }: ProfessionalService): string {
  // The price may be a string, a number or absent. `Number(undefined)` is NaN and `Number(null)`
  // is 0, and neither is above 0, so a missing price is never written as "UGX 0". HOURLY with 0
  // gives "Per hour"; BARTER has no label, so it gives "UGX 50,000" with a price of 50000 and "On
  // quotation" without one.
  const model = lookUp(PRICING_MODEL_LABEL, pricing_model ?? '');
  return Number(price) > 0 ? joined([model, formatUgx(price ?? 0)], ' ') : (model ?? 'On quotation');
}

/** "2 qualification(s) verified"; nothing without any. */
export const verifiedQualifications = (verification?: ProfessionalVerification | null): string | undefined =>
  verification?.qualificationsVerified ? `${verification.qualificationsVerified} qualification(s) verified` : undefined;

/** "4.7★" */
export const averageStars = (rating: number | string): string => `${Number(rating).toFixed(1)}★`;

/** A time as the rest of the marketplace writes it. */
export const serviceTime = (moment: string, isVehicle: boolean): string =>
  isVehicle ? `${motorVisitTime(moment)} (Uganda time)` : visitTime(moment);
