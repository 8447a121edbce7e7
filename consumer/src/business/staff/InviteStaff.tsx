/*
 * Writes and sends an invitation: an email address together with the duties. The values live in a
 * kept form under a fixed name, so the staff list can ask the same form whether an invitation has
 * been begun.
 */
import { TextInput } from '@marevo/ui';
import type { BusinessManagementRecord } from '../../records/business/management';
import { joined } from '../../texts/joined';
import { useBusinessForm } from '../page/useBusinessForm';
import { DutiesEditor } from './DutiesEditor';
import { NO_DUTIES } from './staffDuties';
import type { Management } from './useManagement';

/**
 * Email and duties share one form, so clearing it drops both together.
 */
const EMPTY = { ...NO_DUTIES, email: '' };
const EMAIL_LENGTH = 254;

/** The invitation that is being written. It stays until it is sent or cancelled. */
export const useInvitation = () => useBusinessForm('invitation', EMPTY);

interface InviteStaffProps {
  record: BusinessManagementRecord;
  management: Management;
  onClose: () => void;
}

export function InviteStaff({ record, management, onClose }: InviteStaffProps) {
  const form = useInvitation();
  const { values, change } = form;
  const { busy, failureOf, invite } = management;
  // Trimmed for the check and for sending, while the field keeps what was typed. Blanks alone
  // leave the send button disabled.
  const email = values.email.trim();
  const failure = failureOf('invitation');
  // An invitation whose answer was lost may be among them.
  const waiting = record.staff.filter(({ status }) => status === 'INVITED').map(({ name }) => name);
  // False if nobody is waiting. It is shown only along with a failure, so the user can see whether
  // the invitation arrived before trying again.
  const invited = waiting.length > 0 && `Waiting for them to accept: ${waiting.join(', ')}.`;
  // The form outlives the editor, so closing alone would leave the draft behind.
  const cancel = () => {
    form.clear();
    onClose();
  };
  const send = () => void invite({ ...values, email }, { form, close: onClose });
  return (
    <DutiesEditor
      title="Invite someone to your business"
      record={record}
      duties={values}
      change={change}
      busy={busy}
      problem={failure && joined([failure, invited], ' ')}
      sendLabel="Send invitation"
      canSend={email !== ''}
      onSend={send}
      onCancel={cancel}
    >
      <TextInput
        label="Their Marevo Google email"
        inputMode="email"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={EMAIL_LENGTH}
        editable={!busy}
        value={values.email}
        onChangeText={(text) => change({ email: text })}
      />
    </DutiesEditor>
  );
}
