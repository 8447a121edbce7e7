import { Button } from '../../../controls/buttons/Button';
import { TextInput } from '../../../controls/inputs/TextInput';
import { ThemedText } from '../../../controls/text/ThemedText';
import { CodeEntry } from '../../authScreen/CodeEntry';
import { NoticeAlert } from '../parts/NoticeAlert';
import { PanelBox } from '../parts/PanelBox';
import { useSecurityScreen } from '../securityScreen';
import type { useCodeForm } from '../useCodeForm';

const SHORTEST_ADDRESS = 5;

interface EmailPanelProps extends ReturnType<typeof useCodeForm> {
  /** The name of the form's actions. */
  name: string;
  hint: string;
  label: string;
}

/** Takes an address, then the code that was sent to it. */
export function EmailPanel({ form, dispatch, sendCode, codeEntry, name, hint, label }: EmailPanelProps) {
  const { busy, buttonState } = useSecurityScreen();
  const { loading, disabled } = buttonState(name);
  const address = form.value.trim();
  return (
    <PanelBox testID="contact-panel-EMAIL">
      <ThemedText variant="bodySmall" tone="muted">
        {hint}
      </ThemedText>
      <TextInput
        id="contact-new-EMAIL"
        label={label}
        placeholder="e.g. name@example.com"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        // Locked, since the code goes to the address as it was at the tap.
        editable={!form.sent && !loading}
        value={form.value}
        onChangeText={(value) => dispatch({ type: 'changed', value })}
      />
      {form.sent ? (
        <>
          <CodeEntry
            {...codeEntry}
            testID="contact-EMAIL"
            label={form.sent.isInDoubt ? 'Six-digit code' : 'Code sent to the new address'}
            sentMessage={form.sent.isInDoubt ? undefined : 'Code sent'}
          />
          <Button
            variant="secondary"
            size="sm"
            disabled={busy}
            onPress={() => dispatch({ type: 'changed', value: form.value })}
          >
            Use a different address
          </Button>
        </>
      ) : (
        <Button
          testID="contact-send-EMAIL"
          variant="secondary"
          loading={loading}
          disabled={disabled || address.length < SHORTEST_ADDRESS}
          onPress={() => sendCode(address)}
        >
          Send code
        </Button>
      )}
      <NoticeAlert notice={form.notice} />
    </PanelBox>
  );
}
