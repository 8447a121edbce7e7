import type { SentCode } from '../sentCode/askForCode';

/** What the user is told after an action. */
export interface Notice {
  tone: 'alert' | 'success';
  text: string;
}

/** The form of a change that a code confirms: the user types or chooses something, gets a code and enters it. */
export interface CodeForm {
  /** The typed address or the chosen channel. */
  value: string;
  /** The code that is out, with the address or channel as it was when the user asked for the code. */
  sent?: SentCode;
  notice?: Notice;
}

export type CodeFormEvent =
  /** Also dispatched with the same value, when the user no longer wants the code. */
  | { type: 'changed'; value: string }
  | { type: 'started' }
  | { type: 'codeSent'; code: SentCode }
  /** A code that was sent before the user left the screen. */
  | { type: 'codeFound'; code: SentCode }
  | { type: 'failed'; text: string }
  | { type: 'saved'; value: string; text?: string };

export const EMPTY_CODE_FORM: CodeForm = { value: '' };

export function codeForm(form: CodeForm, event: CodeFormEvent): CodeForm {
  switch (event.type) {
    case 'changed':
      // Drops the notice of a change that was made: it says nothing of what the user types now.
      return { value: event.value, notice: form.notice?.tone === 'alert' ? form.notice : undefined };
    case 'started':
      return { ...form, notice: undefined };
    case 'codeSent':
      return { value: form.value, sent: event.code };
    case 'codeFound':
      return form === EMPTY_CODE_FORM ? { value: event.code.to, sent: event.code } : form;
    case 'failed':
      return { ...form, notice: { tone: 'alert', text: event.text } };
    case 'saved':
      return { value: event.value, notice: event.text ? { tone: 'success', text: event.text } : undefined };
  }
}
