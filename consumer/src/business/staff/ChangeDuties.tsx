/*
 * Edits the duties of one person in the shared editor, starting from what is saved, and sends them
 * through management.
 */
import type { BusinessManagementRecord, BusinessStaffMember } from '../../records/business/management';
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
  // The id in the name keeps the choices for two people apart. The version lets the form tell a
  // newer record from the one it began with.
  const form = useBusinessRecordForm({
    name: `duties ${person.id}`,
    values: dutiesOf(person),
    version: person.version,
  });
  const { values, change, notice } = form;
  const { busy, failureOf, changeDuties } = management;
  // Closing is handed over with the write, so a refused save leaves the editor open.
  const save = () => void changeDuties(person, values, { form, close: onClose });
  // Clearing also drops what was sent but not saved, which the form would otherwise keep.
  const cancel = () => {
    form.clear();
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
