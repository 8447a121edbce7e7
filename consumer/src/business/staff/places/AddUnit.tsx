import { useBusinessForm } from '../../page/useBusinessForm';
import { UnitEditor, type UnitEditorSurroundings } from './UnitEditor';
import { EMPTY_UNIT, unitOf } from './unitKinds';

/** What is being added. It stays until it is saved or cancelled. */
export const useNewUnit = () => useBusinessForm('department, project or place', EMPTY_UNIT);

export function AddUnit({ management, onClose, ...surroundings }: UnitEditorSurroundings) {
  const { values, change, clear } = useNewUnit();
  const close = () => {
    clear();
    onClose();
  };
  return (
    <UnitEditor
      {...surroundings}
      values={values}
      change={change}
      busy={management.busy}
      problem={management.failureOf('new unit')}
      onSave={() => void management.saveUnit(unitOf(values), undefined, close)}
      onCancel={close}
    />
  );
}
