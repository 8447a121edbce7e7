/*
 * Shows the parts of account screens together, with no server behind them. Two functions play its
 * part: `wait` succeeds after 0.8 seconds and `refuse` fails after the same time. The page itself
 * holds only the chosen channel, the typed password and the moment from which a code may be sent
 * again.
 */
import { Button, ThemedText } from '@marevo/ui';
import {
  AuthHeading,
  AuthLogo,
  AuthScreen,
  ChoiceChips,
  CodeEntry,
  DATA_CONSENT,
  InlineLinkRow,
  LegalLine,
  PasswordField,
  passwordProblem,
  StepProgress,
  VerifiedBadge,
} from '@marevo/ui/authScreen';
import { useState } from 'react';
import { useSampleAccountKit } from '../../frame/AccountSample';

export const bare = true;

const wait = () => new Promise((resolve) => setTimeout(resolve, 800));
/**
 * Refuses whatever code is entered, so the error state of CodeEntry can be seen with any input.
 * The wait comes first to leave its busy state visible.
 */
const refuse = async () => {
  await wait();
  throw Object.assign(new Error('That code is not right. Check it and try again.'), { status: 400 });
};

const CHANNELS = [
  { value: 'EMAIL', label: 'Email' },
  { value: 'WHATSAPP', label: 'WhatsApp or SMS' },
];

/** All parts of account screens in their frame; the brand panel joins them on a wide window. */
export function Page() {
  useSampleAccountKit(wait);
  // Both rows of chips set this, but only the first one shows it. The second gets no value and
  // keeps its error, whatever is pressed.
  const [channel, setChannel] = useState('EMAIL');
  const [password, setPassword] = useState('');
  // The initializer runs on the first render only. Computed directly, the moment would move 20
  // seconds ahead again with each letter typed into the password field.
  const [resendAt] = useState(() => Date.now() + 20_000);
  return (
    <AuthScreen>
      <AuthLogo />
      <AuthHeading title="Verify your email" subtitle="Enter the code sent to sarah.namutebi@example.com." />
      <StepProgress step={2} of={4} />
      <CodeEntry
        label="Email code"
        onVerify={refuse}
        onResend={wait}
        resendAt={resendAt}
        sentMessage="Code sent"
        testID="sample"
      />
      <ChoiceChips label="Send codes by" options={CHANNELS} value={channel} onChange={setChannel} />
      <ChoiceChips label="Send codes by" options={CHANNELS} onChange={setChannel} error="Choose one." />
      <PasswordField
        label="New password"
        value={password}
        onChange={setPassword}
        error={password ? passwordProblem(password) : undefined}
        isNew
        testID="sample-password"
      />
      <VerifiedBadge />
      <Button size="lg" block>
        Continue
      </Button>
      <InlineLinkRow prompt="Already have an account?" link="Sign in" onPress={() => undefined} />
      <LegalLine />
      <ThemedText variant="bodySmall" tone="muted">
        {DATA_CONSENT}
      </ThemedText>
    </AuthScreen>
  );
}
