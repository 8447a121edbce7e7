/*
 * Turns a unit into form values, checks whether they can be saved, and turns them into what is
 * sent.
 */
import type { BusinessUnit, BusinessUnitKind, NewBusinessUnit } from '../../../records/business/management';

export const UNIT_KIND_LABELS: Record<BusinessUnitKind, string> = {
  DEPARTMENT: 'Department',
  PROJECT: 'Project',
  LOCATION: 'Location',
};

/** The form of a department, project or place. Only a place has the last two. */
export interface UnitFields {
  kind: BusinessUnitKind;
  name: string;
  /** Its district or city. */
  unitId: string;
  address: string;
}

export const EMPTY_UNIT: UnitFields = { kind: 'DEPARTMENT', name: '', unitId: '', address: '' };

export const fieldsOf = ({ kind, name, unitId, address }: BusinessUnit): UnitFields => ({
  kind,
  name,
  unitId: unitId ?? '',
  address: address ?? '',
});

/**
 * Blank text counts as missing. A PROJECT named "Roof" passes with nothing else, but a LOCATION
 * named "Roof" whose address is two spaces does not.
 */
export const isComplete = ({ kind, name, unitId, address }: UnitFields): boolean =>
  name.trim() !== '' && (kind !== 'LOCATION' || (unitId !== '' && address.trim() !== ''));

/**
 * Spreading false adds no keys, so place fields left over from an earlier choice of kind aren't
 * sent for a department or project.
 */
export const unitOf = ({ kind, name, unitId, address }: UnitFields): NewBusinessUnit => ({
  kind,
  name,
  ...(kind === 'LOCATION' && { unitId, address }),
});
