import { AnswerAlert } from '@marevo/ui';

/** Why the last thing done about a case did not go through. */
export const ReturnFailure = ({ text }: { text?: string }) =>
  text && <AnswerAlert tone="alert">{`${text} Refresh the return before trying again.`}</AnswerAlert>;
