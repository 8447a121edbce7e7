/*
 * Renders one optional picker per kind of unit and hands each choice up as a change of a single
 * field.
 */
import { Select } from '@marevo/ui';
import type { BusinessUnit, StaffDuties } from '../../records/business/management';
import { UNIT_KIND_LABELS } from './places/unitKinds';

interface AssignmentChoicesProps {
  units: readonly BusinessUnit[];
  duties: StaffDuties;
  disabled: boolean;
  /**
   * Gets only the field that was chosen, such as { projectId: 'u3' }; "Not assigned" arrives as
   * null, not as an empty text.
   */
  change: (change: Partial<StaffDuties>) => void;
}

const FIELDS = [
  { kind: 'DEPARTMENT', field: 'departmentId' },
  { kind: 'PROJECT', field: 'projectId' },
  { kind: 'LOCATION', field: 'locationId' },
] as const;

/** Chooses the department, project and place of a person, as far as the business has any. */
export const AssignmentChoices = ({ units, duties, disabled, change }: AssignmentChoicesProps) =>
  FIELDS.map(({ kind, field }) => {
    // Only open units can be chosen. A kind without one gets no picker, so its field in the duties
    // stays as it was.
    const open = units.filter((unit) => unit.active && unit.kind === kind);
    if (open.length === 0) return null;
    return (
      <Select
        key={kind}
        label={`${UNIT_KIND_LABELS[kind]} (optional)`}
        options={[{ value: '', label: 'Not assigned' }, ...open.map(({ id, name }) => ({ value: id, label: name }))]}
        value={duties[field] ?? ''}
        disabled={disabled}
        onValueChange={(id) => change({ [field]: id || null })}
      />
    );
  });
