import { AskBeforeLeaving } from '../../shared/AskBeforeLeaving';

interface LeaveQuestionProps {
  isUnsaved: boolean;
  isSaving: boolean;
}

/** Asks before the form goes: what is unsaved goes with it. */
export const LeaveQuestion = ({ isUnsaved, isSaving }: LeaveQuestionProps) => (
  <AskBeforeLeaving when={isUnsaved}>
    {isSaving
      ? 'This item is still being saved. What has not reached Marevo by now is lost.'
      : 'Your unsaved photos and details are lost.'}
  </AskBeforeLeaving>
);
