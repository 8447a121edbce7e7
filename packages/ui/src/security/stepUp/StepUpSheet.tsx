import { useCallback, useEffect, useRef, useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { errorMessage } from '../../network/errorMessage';
import { emptyIfRefused } from '../../writes/answers/emptyIfRefused';
import { useOneAction } from '../../writes/useOneAction';
import { CodeForm, type SentCode } from './CodeForm';
import { isSecretMethod } from './lockMethod';
import { SecretForm } from './SecretForm';
import type { SecurityApi } from './securityApi';

interface StepUpSheetProps {
  api: SecurityApi;
  /** What the user is about to do, such as "change your payout number"; may be empty. */
  action: string;
  /** "APP_PIN", "APP_PATTERN" and "CODE": what the user may confirm with. */
  methods: string[];
  /** True when the user has confirmed, false when they gave up. */
  onDone: (confirmed: boolean) => void;
}

/** The user confirms that it is really them: with the app PIN, the pattern, or a code sent to their phone. */
export function StepUpSheet({ api, action, methods, onDone }: StepUpSheetProps) {
  const secretMethod = methods.find(isSecretMethod);
  const [wantsCode, setWantsCode] = useState(false);
  const [sentCode, setSentCode] = useState<SentCode>({ state: 'sending' });
  const [error, setError] = useState('');
  const { running, run } = useOneAction();
  const usesCode = wantsCode || !secretMethod;

  const sendCode = useCallback(async () => {
    setError('');
    setSentCode({ state: 'sending' });
    try {
      setSentCode({ state: 'sent', phoneHint: (await api.requestCode()).phone_hint });
    } catch (failure) {
      setSentCode({ state: 'failed' });
      setError(errorMessage(failure, 'Could not send a code.'));
    }
  }, [api]);

  const codeRequested = useRef(false);
  useEffect(() => {
    if (!usesCode || codeRequested.current) return;
    codeRequested.current = true;
    void sendCode();
  }, [usesCode, sendCode]);

  /** Returns whether the server has accepted the proof. */
  const confirm = async (proof: Parameters<SecurityApi['stepUp']>[0], onRefused = () => {}): Promise<boolean> => {
    let confirmed = false;
    await run('confirm', async () => {
      setError('');
      try {
        await emptyIfRefused(api.stepUp(proof), onRefused);
        confirmed = true;
      } catch (failure) {
        setError(errorMessage(failure, 'That did not work.'));
      }
    });
    if (confirmed) onDone(true);
    return confirmed;
  };

  const busy = running === 'confirm';
  return (
    <Card padding="lg" testID="step-up">
      <Stack>
        <ThemedText variant="heading">Confirm it's you</ThemedText>
        {action ? <ThemedText>To {action}.</ThemedText> : null}
        {error ? (
          <InlineAlert
            tone="alert"
            action={sentCode.state === 'failed' ? { label: 'Try again', onPress: () => void sendCode() } : undefined}
          >
            {error}
          </InlineAlert>
        ) : null}
        {usesCode ? (
          <CodeForm sentCode={sentCode} busy={busy} onSubmit={(code, empty) => void confirm({ code }, empty)} />
        ) : (
          <>
            <SecretForm method={secretMethod} busy={busy} onSubmit={(secret) => confirm({ secret })} />
            <Button variant="secondary" block onPress={() => setWantsCode(true)} testID="step-up-use-code">
              Send me a code instead
            </Button>
          </>
        )}
        <Button variant="secondary" block onPress={() => onDone(false)} testID="step-up-cancel">
          Cancel
        </Button>
      </Stack>
    </Card>
  );
}
