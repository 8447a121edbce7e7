/*
 * Adds a unit from a kept form that the shared editor fills in; its name is fixed, so a business
 * has one such draft at a time.
 */
import { useBusinessForm } from '../../page/useBusinessForm';
import { UnitEditor, type UnitEditorSurroundings } from './UnitEditor';
import { EMPTY_UNIT, unitOf } from './unitKinds';

/** What is being added. It stays until it is saved or cancelled. */
export const useNewUnit = () => useBusinessForm('department, project or place', EMPTY_UNIT);

export function AddUnit({ management, onClose, ...surroundings }: UnitEditorSurroundings) {
  const form = useNewUnit();
  const { values, change } = form;
  const cancel = () => {
    form.clear();
    onClose();
  };
  // The fields are converted only here, and onClose goes along with the write instead of running
  // at the tap.
  const save = () => void management.addUnit(unitOf(values), { form, close: onClose });
  return (
    <UnitEditor
      {...surroundings}
      values={values}
      change={change}
      busy={management.busy}
      problem={management.failureOf('new unit')}
      onSave={save}
      onCancel={cancel}
    />
  );
}
