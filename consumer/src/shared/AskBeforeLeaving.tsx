import { LeaveDialog, useUnsavedWork } from '@marevo/ui';
import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';

interface AskBeforeLeavingProps {
  when: boolean;
  /** Tells what would be lost. */
  children?: string;
  /** Gives up what was unsaved, if that would outlive the screen. */
  onLeave?: () => void;
}

/** Stands on a screen with a form: as long as something is unsaved, it asks before the screen closes in any way. */
export function AskBeforeLeaving({ when, children, onLeave }: AskBeforeLeavingProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const [leaving, setLeaving] = useState<NavigationAction>();
  usePreventRemove(when, ({ data }) => setLeaving(data.action));
  useUnsavedWork(when, onLeave, children);
  return (
    <LeaveDialog
      open={leaving !== undefined}
      onStay={() => setLeaving(undefined)}
      onLeave={() => {
        setLeaving(undefined);
        onLeave?.();
        if (leaving) navigation.dispatch(leaving);
      }}
    >
      {children}
    </LeaveDialog>
  );
}
