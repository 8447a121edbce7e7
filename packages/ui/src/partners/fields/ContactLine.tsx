import { useState } from 'react';
import { CodeEntry } from '../../account/authScreen/CodeEntry';
import { VerifiedBadge } from '../../account/authScreen/VerifiedBadge';
import { messageOf } from '../../account/messageOf';
import type { ContactChannel } from '../../account/onboarding/onboardingApi';
import type { ContactState } from '../../account/onboarding/partnerContacts';
import { askForCode, type SentCode } from '../../account/sentCode/askForCode';
import { useKeptCode } from '../../account/sentCode/useKeptCode';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { useOneAction } from '../../writes/useOneAction';
import { isSame } from '../save/savedValues';

/** How a form proves an e-mail address and stores a phone number. */
export interface ContactCalls {
  sendCode: (channel: ContactChannel, value: string) => Promise<{ resendAfterSeconds: number }>;
  /** A phone number needs no code: it is stored with an empty one. */
  verify: (channel: ContactChannel, value: string, code: string) => Promise<unknown>;
}

interface ContactLineProps extends ContactCalls {
  channel: ContactChannel;
  label: string;
  value: string;
  /** For a line in a form, which saves what is typed. Without it, the line saves a phone number itself. */
  onChange?: (text: string) => void;
  /** The contact as it is stored. */
  state?: ContactState | null;
  testID: string;
}

/** One way to reach a partner. An e-mail address is proved by a code. */
export function ContactLine({ channel, label, value, onChange, state, sendCode, verify, testID }: ContactLineProps) {
  const [typed, setTyped] = useState({ text: value, from: value });
  if (typed.from !== value) setTyped({ text: value, from: value });
  const [sent, setSent] = useState<SentCode>();
  const kept = useKeptCode<SentCode>('contact', ({ facts }) => setSent(facts));
  const { busy, problem, forgetProblem, run } = useOneAction(messageOf);

  const address = typed.text.trim();
  const isEmail = channel === 'EMAIL';
  const isStored = address !== '' && state != null && isSame(state.value, address);
  const isCodeSent = sent !== undefined && sent.to === address;

  const type = (text: string) => {
    setTyped({ text, from: value });
    onChange?.(text);
    if (text.trim() !== address) forgetProblem();
  };
  const expect = (code: SentCode) => {
    setSent(code);
    kept.keep(code);
  };
  const send = () => askForCode({ to: address, send: (to) => sendCode(channel, to), expect });
  const press = (action: () => Promise<unknown>) => run('press', action);

  return (
    <Stack gap={2}>
      <TextInput
        label={label}
        value={typed.text}
        onChangeText={type}
        keyboardType={isEmail ? 'email-address' : 'phone-pad'}
        autoCapitalize="none"
        autoCorrect={false}
        testID={`${testID}-value`}
      />
      {isEmail && isStored && state.verified && <VerifiedBadge testID={`${testID}-verified`} />}
      {isEmail && !(isStored && state.verified) && address !== '' && !isCodeSent && (
        <Button
          size="sm"
          variant="secondary"
          loading={busy}
          about={label}
          onPress={() => void press(send)}
          testID={`${testID}-send`}
        >
          Send code
        </Button>
      )}
      {isEmail && !(isStored && state.verified) && isCodeSent && (
        <CodeEntry
          key={sent.to}
          label="Six-digit code"
          sentMessage={sent.isInDoubt ? undefined : `We sent a code to ${sent.to}.`}
          resendAt={sent.resendAt}
          onResend={send}
          onVerify={async (code) => {
            await verify(channel, sent.to, code);
            kept.drop();
            setSent(undefined);
            forgetProblem();
          }}
          testID={`${testID}-code`}
        />
      )}
      {!isEmail && !onChange && address !== '' && !isStored && (
        <Button
          size="sm"
          variant="secondary"
          loading={busy}
          onPress={() => void press(() => verify(channel, address, ''))}
          testID={`${testID}-save`}
        >
          Save number
        </Button>
      )}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}
