import { useRecordForm } from '@marevo/ui/writes';
import type { BusinessUnit } from '../../../records/business/management';
import { UnitEditor, type UnitEditorSurroundings } from './UnitEditor';
import { fieldsOf, unitOf } from './unitKinds';

interface ChangeUnitProps extends UnitEditorSurroundings {
  unit: BusinessUnit;
}

/** What was typed stays when somebody else changes the same meanwhile. */
export function ChangeUnit({ unit, management, onClose, ...surroundings }: ChangeUnitProps) {
  const { values, change, decide, notice } = useRecordForm(fieldsOf(unit), unit.version);
  const save = () => {
    decide();
    void management.saveUnit(unitOf(values), unit, onClose);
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
      onCancel={onClose}
    />
  );
}
