import { AnswerAlert } from '@marevo/ui';

/** Why the last tap came to nothing. */
export const FailureNote = ({ text }: { text?: string }) =>
  text ? <AnswerAlert tone="alert">{text}</AnswerAlert> : null;
