import { BRAND_NAMES } from '../../brand/brandNames';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import type { SentForm } from '../../writes/forms/SentForm';
import { useKeptForm } from '../../writes/forms/useKeptForm';
import type { Applicant } from './BdpState';

interface BdpApplicationProps {
  /** Why the last application failed. */
  refusal?: string;
  hidePudoInvites: boolean;
  busy: boolean;
  /** Names the user whose typed words are kept. */
  owner: string;
  onApply: (applicant: Applicant, form: SentForm) => void;
  testID: string;
}

export function BdpApplication({ refusal, hidePudoInvites, busy, owner, onApply, testID }: BdpApplicationProps) {
  const form = useKeptForm(['invitation partner', owner], { fullName: '', phoneNumber: '' });
  const { change } = form;
  const { fullName, phoneNumber } = form.values;
  const invited = hidePudoInvites ? 'merchants' : `merchants, ${BRAND_NAMES.pickupPartners}`;
  return (
    <>
      {refusal && <InlineAlert tone="alert">{refusal}</InlineAlert>}
      <ThemedText tone="muted">
        {`Invite ${invited}, delivery partners and customers to Marevo. Approved referrals can earn rewards under the current programme rules.`}
      </ThemedText>
      <TextInput
        id={`${testID}-name`}
        label="Full name"
        autoComplete="name"
        value={fullName}
        onChangeText={(text) => change({ fullName: text })}
        editable={!busy}
      />
      <TextInput
        id={`${testID}-phone`}
        label="Phone number"
        keyboardType="phone-pad"
        autoComplete="tel"
        value={phoneNumber}
        onChangeText={(text) => change({ phoneNumber: text })}
        editable={!busy}
      />
      <Button
        loading={busy}
        disabled={!fullName.trim() || !phoneNumber.trim()}
        onPress={() => onApply(form.values, form)}
        testID={`${testID}-apply`}
      >
        Apply
      </Button>
    </>
  );
}
