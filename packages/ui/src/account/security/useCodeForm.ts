import { useReducer } from 'react';
import { messageOf } from '../messageOf';
import { codeForm, EMPTY_CODE_FORM } from './codeForm';
import type { SecurityChange } from './securityChange';
import { useSecurityScreen } from './securityScreen';

interface CodeFormOptions {
  /** The name of its actions. */
  name: string;
  send: (to: string) => Promise<{ resendAfterSeconds: number }>;
  confirm: (to: string, code: string) => SecurityChange;
  /** Called when the change stands. Answers what the form then holds and says. */
  onSaved: (to: string) => { value: string; text?: string };
}

/** Sends a code, takes it and then makes the change. */
export function useCodeForm({ name, send, confirm, onSaved }: CodeFormOptions) {
  const { run, runNext, save } = useSecurityScreen();
  const [form, dispatch] = useReducer(codeForm, EMPTY_CODE_FORM);
  const to = form.sent?.to ?? '';

  const ask = async (address: string) => {
    const { resendAfterSeconds } = await send(address);
    dispatch({ type: 'codeSent', to: address, resendAt: Date.now() + resendAfterSeconds * 1000 });
  };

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
