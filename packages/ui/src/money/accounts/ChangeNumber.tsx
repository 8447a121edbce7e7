import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { networkDoubt } from '../payingNumber';
import { isPhoneNumber } from './accountDetails';

interface ChangeNumberProps {
  /** The id of the account. */
  id: string;
  /** The network of the account, which stays as it is. */
  network: string;
  saving: boolean;
  /** True also while another action runs. */
  busy: boolean;
  msisdn: string;
  onType: (msisdn: string) => void;
  onSave: () => void;
}

export function ChangeNumber({ id, network, saving, busy, msisdn, onType, onSave }: ChangeNumberProps) {
  return (
    <>
      <TextInput
        id={`financial-account-new-number-${id}`}
        label="New Mobile Money number"
        keyboardType="phone-pad"
        autoComplete="tel"
        value={msisdn}
        helperText={networkDoubt(msisdn, network, 'Add it below as a new one.')}
        onChangeText={onType}
        editable={!busy}
      />
      <Button
        loading={saving}
        disabled={busy || !isPhoneNumber(msisdn)}
        onPress={onSave}
        testID={`financial-account-save-number-${id}`}
      >
        Save new number
      </Button>
    </>
  );
}
