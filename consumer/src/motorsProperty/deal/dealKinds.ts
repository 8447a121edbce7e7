import type { AssetDealStep } from '../../records/assets/AssetDeal';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { motorProblems, propertyProblems } from '../dealWords/dealProblems';
import {
  motorEvidenceCategory,
  motorNextCheck,
  motorStepTitle,
  propertyEvidenceCategory,
  propertyNextCheck,
  propertyStepTitle,
} from '../dealWords/dealSteps';
import { vehicleMoneyAmount } from '../dealWords/vehicleMoney';
import { motorPrice } from '../facts/motorPrice';

/** What differs between the sale of a vehicle and the sale of a property. */
export interface DealKind {
  vertical: AssetVertical;
  /** The field in which the checkout says what may be done. */
  record: 'motor' | 'property';
  noun: string;
  title: string;
  price: (currency: string, amount: string) => string;
  stepTitle: (code: string) => string;
  evidenceCategory: (code: string) => string;
  nextCheck: (steps: readonly AssetDealStep[]) => AssetDealStep | undefined;
  problems: readonly (readonly [kind: string, label: string])[];
}

const VEHICLE: DealKind = {
  vertical: 'MOTORS',
  record: 'motor',
  noun: 'vehicle',
  title: 'Vehicle purchase or sale',
  price: vehicleMoneyAmount,
  stepTitle: motorStepTitle,
  evidenceCategory: motorEvidenceCategory,
  nextCheck: motorNextCheck,
  problems: motorProblems,
};

const PROPERTY: DealKind = {
  vertical: 'PROPERTY',
  record: 'property',
  noun: 'property',
  title: 'Property purchase or sale',
  price: (currency, amount) => motorPrice(amount, currency),
  stepTitle: propertyStepTitle,
  evidenceCategory: propertyEvidenceCategory,
  nextCheck: propertyNextCheck,
  problems: propertyProblems,
};

export const dealKind = (vertical: string): DealKind => (vertical === 'PROPERTY' ? PROPERTY : VEHICLE);
