import { ConfirmDialog } from '@marevo/ui';
import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';

/** Stands on a screen with a form: asks before the screen closes while something is unsaved. */
export function AskBeforeLeaving({ when }: { when: boolean }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const [leaving, setLeaving] = useState<NavigationAction>();
  usePreventRemove(when, ({ data }) => setLeaving(data.action));
  return (
    <ConfirmDialog
      open={leaving !== undefined}
      title="Leave without saving?"
      body="What you have not saved will be lost."
      confirmLabel="Leave"
      confirmVariant="danger"
      onCancel={() => setLeaving(undefined)}
      onConfirm={() => {
        setLeaving(undefined);
        if (leaving) navigation.dispatch(leaving);
      }}
    />
  );
}
