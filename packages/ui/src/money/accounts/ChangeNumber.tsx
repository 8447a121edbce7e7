import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { isPhoneNumber } from './accountDetails';

interface ChangeNumberProps {
  /** Of the account. */
  id: string;
  saving: boolean;
  /** Also while another action runs. */
  busy: boolean;
  onSave: (msisdn: string) => void;
}

export function ChangeNumber({ id, saving, busy, onSave }: ChangeNumberProps) {
  const [msisdn, setMsisdn] = useState('');
  return (
    <>
      <TextInput
        id={`financial-account-new-number-${id}`}
        label="New Mobile Money number"
        keyboardType="phone-pad"
        autoComplete="tel"
        value={msisdn}
        onChangeText={setMsisdn}
        editable={!busy}
      />
      <Button
        loading={saving}
        disabled={busy || !isPhoneNumber(msisdn)}
        onPress={() => onSave(msisdn.trim())}
        testID={`financial-account-save-number-${id}`}
      >
        Save new number
      </Button>
    </>
  );
}
