/*
 * Edits an existing unit in the shared editor with its kind fixed, and sends the result through
 * management along with the unit it belongs to.
 */
import type { BusinessUnit } from '../../../records/business/management';
import { useBusinessRecordForm } from '../../page/useBusinessRecordForm';
import { UnitEditor, type UnitEditorSurroundings } from './UnitEditor';
import { fieldsOf, unitOf } from './unitKinds';

interface ChangeUnitProps extends UnitEditorSurroundings {
  unit: BusinessUnit;
}

/** Changes a department, project or place. What was typed stays if a colleague changes the same one meanwhile. */
export function ChangeUnit({ unit, management, onClose, ...surroundings }: ChangeUnitProps) {
  // The id keeps the fields of two units apart, and the version lets the form notice a newer
  // record.
  const form = useBusinessRecordForm({
    name: `unit ${unit.id}`,
    values: fieldsOf(unit),
    version: unit.version,
  });
  const { values, change, notice } = form;
  const save = () => void management.editUnit(unit, unitOf(values), { form, close: onClose });
  // Without clearing, fields that were sent but not saved would still be there at the next
  // opening.
  const cancel = () => {
    form.clear();
    onClose();
  };
  return (
    <UnitEditor
      {...surroundings}
      isKindFixed
      values={values}
      change={change}
      busy={management.busy}
      problem={management.failureOf(unit.id) ?? notice}
      onSave={save}
      onCancel={cancel}
    />
  );
}
