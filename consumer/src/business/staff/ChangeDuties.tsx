import type { BusinessManagementRecord, BusinessStaffMember } from '../../records/business/management';
import { closeWhenSaved } from '../page/closeWhenSaved';
import { useBusinessRecordForm } from '../page/useBusinessRecordForm';
import { DutiesEditor } from './DutiesEditor';
import { dutiesOf } from './staffDuties';
import type { Management } from './useManagement';

interface ChangeDutiesProps {
  person: BusinessStaffMember;
  record: BusinessManagementRecord;
  management: Management;
  onClose: () => void;
}

/** What one person may do. The choice stays when somebody else changes the person meanwhile. */
export function ChangeDuties({ person, record, management, onClose }: ChangeDutiesProps) {
  const { values, change, decide, saved, reset, notice } = useBusinessRecordForm({
    name: `duties ${person.id}`,
    values: dutiesOf(person),
    version: person.version,
  });
  const { busy, failureOf, changeDuties } = management;
  const save = () => {
    decide();
    void changeDuties(person, values, closeWhenSaved(saved, onClose));
  };
  const cancel = () => {
    reset();
    onClose();
  };
  return (
    <DutiesEditor
      title={`Change what ${person.name} can do`}
      record={record}
      duties={values}
      change={change}
      showsEach
      busy={busy}
      problem={failureOf(person.id) ?? notice}
      sendLabel="Save duties"
      canSend
      onSend={save}
      onCancel={cancel}
    />
  );
}
