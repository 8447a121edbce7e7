import { useState } from 'react';
import { type InvitedChannel, onboardingApi } from '../../account/onboarding/onboardingApi';
import type { ApplicationKind } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { useOneAction } from '../../writes/useOneAction';
import { typedCode } from '../save/applicationData';

interface PartnerInvitationCodeProps {
  kind: ApplicationKind;
  value: string;
  onChange: (code: string) => void;
}

const CHANNELS: Partial<Record<ApplicationKind, InvitedChannel>> = {
  MERCHANT: 'MERCHANT',
  MERCHANT_COMPANY: 'MERCHANT',
  RIDER: 'DELIVERY_PARTNER',
  DELIVERY_COMPANY: 'DELIVERY_PARTNER',
  PUDO_OPERATOR: 'PUDO_PARTNER',
  PUDO_COMPANY: 'PUDO_PARTNER',
};

/** The code of the person who invited the partner. Checking it is only advice: saving and sending never wait for it. */
export function PartnerInvitationCode({ kind, value, onChange }: PartnerInvitationCodeProps) {
  const [checked, setChecked] = useState<{ code: string; result: string }>();
  const { busy, run } = useOneAction();
  const channel = CHANNELS[kind];
  if (!channel) return null;
  const code = typedCode(value);
  const type = (text: string) => {
    setChecked(undefined);
    onChange(text);
  };
  const check = async () => {
    const result = await onboardingApi.validateInvitationCode(code, channel).then(
      ({ valid }) =>
        valid
          ? 'Invitation code accepted for this registration.'
          : 'This code is unavailable for this registration. You can continue without it.',
      () => 'Could not check this code. You can retry or continue with your application.',
    );
    setChecked({ code, result });
  };
  return (
    <Stack gap={2}>
      <TextInput
        label="Invitation Code (optional)"
        value={value}
        onChangeText={type}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={32}
        testID="partner-invitation-code"
      />
      {code !== '' && (
        <Button size="sm" variant="secondary" loading={busy} onPress={() => void run('check', check)}>
          Check code
        </Button>
      )}
      {code !== '' && checked?.code === code && (
        <ThemedText variant="bodySmall" accessibilityLiveRegion="polite">
          {checked.result}
        </ThemedText>
      )}
    </Stack>
  );
}
