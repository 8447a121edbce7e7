import type { SentCode } from '../sentCode/askForCode';

/** What the user is told after an action. */
export interface Notice {
  tone: 'alert' | 'info';
  text: string;
}

/** Something that a code confirms: typed or chosen, code sent, confirmed. */
export interface CodeForm {
  /** The typed address or the chosen channel. */
  value: string;
  /** A code is out to the address or channel as it was when the code was asked for. */
  sent?: SentCode;
  notice?: Notice;
}

export type CodeFormEvent =
  /** Also with the same value, when the code is no longer wanted. */
  | { type: 'changed'; value: string }
  | { type: 'started' }
  | { type: 'codeSent'; code: SentCode }
  /** It was sent before the user left the screen. */
  | { type: 'codeFound'; code: SentCode }
  | { type: 'failed'; text: string }
  | { type: 'saved'; value: string; text?: string };

export const EMPTY_CODE_FORM: CodeForm = { value: '' };

export function codeForm(form: CodeForm, event: CodeFormEvent): CodeForm {
  switch (event.type) {
    case 'changed':
      // What was done says nothing of what is typed now.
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
      return { value: event.value, notice: event.text ? { tone: 'info', text: event.text } : undefined };
  }
}
