import { useState } from 'react';
import { TextInput } from '../../controls/inputs/TextInput';
import { clearWorkerInvite, pendingWorkerInvite, setWorkerInvite } from './workerInvite';

/**
 * Takes the code of the staff worker who invited the user, and keeps it for the sign-up and for a partner application.
 */
export function InviteCodeField({ testID = 'signup-invite-code' }: { testID?: string }) {
  const [code, setCode] = useState(() => pendingWorkerInvite() ?? '');
  const [isRefused, setIsRefused] = useState(false);
  const change = (text: string) => {
    const typed = text.replace(/\s/g, '').toUpperCase();
    const isKept = setWorkerInvite(typed);
    // Otherwise an earlier code would be sent, and not the one on screen.
    if (!isKept) clearWorkerInvite();
    setCode(typed);
    setIsRefused(!isKept && typed !== '');
  };
  return (
    <TextInput
      label="Invitation code (optional)"
      helperText="If a Marevo worker invited you, type their code."
      error={isRefused ? 'A code is the letter W followed by 10 letters and numbers.' : undefined}
      value={code}
      onChangeText={change}
      autoCapitalize="characters"
      autoCorrect={false}
      testID={testID}
    />
  );
}
