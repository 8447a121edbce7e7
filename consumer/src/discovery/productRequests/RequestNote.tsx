import { AnswerAlert } from '@marevo/ui';
import type { RequestActions } from './useRequestActions';

interface RequestNoteProps {
  said: RequestActions['said'];
  /** The request or offer beside which the note stands. Left out at the form. */
  at?: string;
}

/** What came of the last tap, shown where the tap was. */
export const RequestNote = ({ said, at }: RequestNoteProps) =>
  said && said.at === at ? <AnswerAlert tone={said.tone}>{said.text}</AnswerAlert> : null;
