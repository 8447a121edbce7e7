import { useReducer } from 'react';
import { messageOf } from '../messageOf';
import { askForCode, type SentCode } from '../sentCode/askForCode';
import { useKeptCode } from '../sentCode/useKeptCode';
import { type CodeFormEvent, codeForm, EMPTY_CODE_FORM } from './codeForm';
import type { SecurityChange } from './securityChange';
import { useSecurityScreen } from './securityScreen';

interface CodeFormOptions {
  /** The name of the form's actions. */
  name: string;
  send: (to: string) => Promise<{ resendAfterSeconds: number }>;
  confirm: (to: string, code: string) => SecurityChange;
  /** Called when the change stands. Returns what the form then holds and says. */
  onSaved: (to: string) => { value: string; text?: string };
}

/** Sends a code, takes it and then makes the change. The code can be entered for as long as it lasts, also after a pause. */
export function useCodeForm({ name, send, confirm, onSaved }: CodeFormOptions) {
  const { run, runNext, save } = useSecurityScreen();
  const [form, tell] = useReducer(codeForm, EMPTY_CODE_FORM);
  const kept = useKeptCode<SentCode>(name, ({ facts: code }) => tell({ type: 'codeFound', code }));
  const to = form.sent?.to ?? '';

  const dispatch = (event: CodeFormEvent) => {
    tell(event);
    if (form.sent && (event.type === 'changed' || event.type === 'saved')) kept.drop();
  };

  const expect = (code: SentCode) => {
    tell({ type: 'codeSent', code });
    kept.keep(code);
  };
  const ask = (address: string) => askForCode({ to: address, send, expect });

  const sendCode = (address: string) =>
    run(name, async () => {
      dispatch({ type: 'started' });
      await ask(address).catch((error) => dispatch({ type: 'failed', text: messageOf(error) }));
    });

  // Failures of these two go to the code field, which shows them.
  const onResend = () => runNext(name, () => ask(to));
  const onVerify = (code: string) =>
    runNext(name, async () => {
      await save(confirm(to, code));
      dispatch({ type: 'saved', ...onSaved(to) });
    });

  return { form, dispatch, sendCode, codeEntry: { resendAt: form.sent?.resendAt, onResend, onVerify } };
}
