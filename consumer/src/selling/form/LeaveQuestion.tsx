import { ConfirmDialog } from '@marevo/ui';
import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

interface LeaveQuestionProps {
  isUnsaved: boolean;
  isSaving: boolean;
}

/** Asks before the screen goes, whichever way it would: what is unsaved goes with it. */
export function LeaveQuestion({ isUnsaved, isSaving }: LeaveQuestionProps) {
  const navigation = useNavigation();
  const [asked, setAsked] = useState<NavigationAction>();
  usePreventRemove(isUnsaved, ({ data }) => setAsked(data.action));
  return (
    <ConfirmDialog
      open={asked !== undefined}
      title="Leave without saving?"
      body={
        isSaving
          ? 'This item is still being saved. What has not reached Marevo by now is lost.'
          : 'Your unsaved photos and details are lost.'
      }
      confirmLabel="Leave"
      confirmVariant="danger"
      onConfirm={() => asked && navigation.dispatch(asked)}
      onCancel={() => setAsked(undefined)}
    />
  );
}
