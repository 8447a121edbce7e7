import { LeaveDialog, useUnsavedWork } from '@marevo/ui';
import {
  type NavigationAction,
  StackActions,
  useNavigation,
  usePreventRemove,
  useRoute,
} from '@react-navigation/native';
import { useState } from 'react';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { leadsBack } from '../navigation/useBackInPage';

interface AskBeforeLeavingProps {
  when: boolean;
  /** Tells what would be lost. */
  children?: string;
  /** Gives up what was unsaved, if that would outlive the screen. */
  onLeave?: () => void;
  /** Told instead to an agent who leaves the whole shop, if the phone then keeps what is unsaved. */
  keptText?: string;
  /** The phone keeps all that is unsaved, and offers it again: an agent who leaves the whole shop is asked nothing. */
  isKept?: boolean;
  /** Leads "Back" inside the form, such as to the step before. Nothing is lost by that, so nothing is asked. */
  onBack?: (() => void) | false;
}

/** Stands on a screen with a form: as long as something is unsaved, it asks before the screen closes in any way. */
export function AskBeforeLeaving({ when, children, onLeave, keptText, isKept = false, onBack }: AskBeforeLeavingProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { key } = useRoute();
  const [leaving, setLeaving] = useState<NavigationAction>();
  usePreventRemove(when || !!onBack, ({ data: { action } }) => {
    const { routes } = navigation.getState();
    const above = routes.length - 1 - routes.findIndex((route) => route.key === key);
    if (onBack && above === 0 && leadsBack(action)) onBack();
    else if (!when) navigation.dispatch(action);
    else if (above === 0) setLeaving(action);
    // Shows the form first: over another page, nobody would know what the question is about. As a part of the same
    // action, this doesn't ask again about a form above that its user has just given up.
    else navigation.dispatch({ ...action, ...StackActions.pop(above) });
  });
  useUnsavedWork(when && !isKept, keptText ? undefined : onLeave, keptText ?? children);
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
