import { useRef, useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { IntoView } from '../../layout/IntoView';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { sanitizePin } from '../../media/sanitizePin';
import { isApiError } from '../isApiError';
import { messageOf } from '../messageOf';
import { CODE_IN_DOUBT } from '../sentCode/codeInDoubt';
import { SentNotice } from './SentNotice';
import { useCountdown } from './useCountdown';

const LENGTH = 6;

interface CodeEntryProps {
  label: string;
  onVerify: (code: string) => Promise<unknown>;
  onResend: () => Promise<unknown>;
  /** From this time on (ms) a new code may be asked for. */
  resendAt?: number;
  /** Left out if it is unclear whether the code went out. */
  sentMessage?: string;
  testID: string;
  /**
   * Called when the step that the code belongs to is over, so that the screen offers a new start. Left out, the error
   * shows here.
   */
  onExpired?: () => void;
  onBusyChange?: (busy: boolean) => void;
}

/** A field for a six-digit code that was sent to the user. The sixth digit verifies it. */
export function CodeEntry(props: CodeEntryProps) {
  const { label, onVerify, onResend, resendAt, sentMessage, testID, onExpired, onBusyChange } = props;
  const [code, setCode] = useState('');
  const [error, setError] = useState<string>();
  const [notice, setNotice] = useState(sentMessage);
  const [busy, setBusy] = useState(false);
  const running = useRef(false);
  const secondsLeft = useCountdown(resendAt);

  const run = async (action: () => Promise<unknown>, onFailure?: (error: unknown) => void) => {
    if (running.current) return;
    const mark = (value: boolean) => {
      running.current = value;
      setBusy(value);
      onBusyChange?.(value);
    };
    mark(true);
    setError(undefined);
    try {
      await action();
    } catch (failure) {
      if (onExpired && isExpired(failure)) onExpired();
      else {
        setError(messageOf(failure));
        onFailure?.(failure);
      }
    } finally {
      mark(false);
    }
  };

  const verify = (typed: string) =>
    run(
      () => onVerify(typed),
      (failure) => isRefused(failure) && setCode(''),
    );

  const resend = () =>
    run(async () => {
      await onResend();
      setCode('');
      setNotice('New code sent');
    });

  const type = (text: string) => {
    if (running.current) return;
    const digits = sanitizePin(text, LENGTH);
    setCode(digits);
    setError(undefined);
    if (digits.length === LENGTH) void verify(digits);
  };

  return (
    <IntoView>
      <Stack gap={3}>
        {notice ? (
          <SentNotice testID={`${testID}-sent`}>{notice}</SentNotice>
        ) : (
          <ThemedText tone="muted">{CODE_IN_DOUBT}</ThemedText>
        )}
        <TextInput
          label={label}
          value={code}
          onChangeText={type}
          placeholder="e.g. 123456"
          keyboardType="number-pad"
          autoComplete="one-time-code"
          textContentType="oneTimeCode"
          error={error}
          testID={`${testID}-code`}
        />
        <Row wrap gap={2}>
          <Button
            size="sm"
            variant="secondary"
            loading={busy}
            disabled={code.length < LENGTH}
            onPress={() => void verify(code)}
            testID={`${testID}-verify`}
          >
            Verify
          </Button>
          <Button
            size="sm"
            variant="secondary"
            disabled={busy || secondsLeft > 0}
            onPress={() => void resend()}
            testID={`${testID}-resend`}
          >
            {secondsLeft > 0 ? `Resend in ${secondsLeft}s` : 'Resend code'}
          </Button>
        </Row>
      </Stack>
    </IntoView>
  );
}

const isExpired = (error: unknown) =>
  isApiError(error) && (error.status === 410 || error.body?.code === 'AUTH_FLOW_EXPIRED');

const isRefused = (error: unknown) => isApiError(error) && error.status >= 400 && error.status < 500;
