import type { SelectOption } from '../../controls/inputs/selectOption';
import type { AdministrativeUnit, LocationLists } from './locationLists';

// Made only once, since that takes a phone some time.
const { compare } = new Intl.Collator('en-UG');

/** The districts and cities of a region. The strict form names and sorts both kinds alike. */
export function registrationUnitOptions(units: AdministrativeUnit[], region: string, strict: boolean): SelectOption[] {
  const options = units
    .filter((unit) => unit.region === region)
    .map(({ unitId, name, type }) => ({ value: unitId, label: name + suffix(type, strict) }));
  return strict ? options.sort((a, b) => compare(a.label, b.label)) : options;
}

function suffix(type: string, strict: boolean): string {
  if (type === 'CITY') return ' City';
  return strict ? ' District' : '';
}

/** Whether the choices still stand in the lists. */
export function validRegistrationLocation(
  { regions, units }: LocationLists,
  { region, administrativeUnitId }: { region: string; administrativeUnitId: string },
) {
  const validRegion = regions.some((one) => one.region === region);
  const validUnit = validRegion && units.some((unit) => unit.unitId === administrativeUnitId && unit.region === region);
  return { validRegion, validUnit };
}
