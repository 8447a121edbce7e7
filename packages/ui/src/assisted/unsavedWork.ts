import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { ViewStore } from '../writes/ViewStore';

interface Unsaved {
  giveUp?: () => void;
  /** What goes with the shop, where a screen knows it better. */
  text?: string;
}

class UnsavedWork extends ViewStore<{ unsaved: readonly Unsaved[] }> {
  /** Answers how to take it back. */
  add = (one: Unsaved): (() => void) => {
    this.show({ unsaved: [...this.view.unsaved, one] });
    return () => this.show({ unsaved: this.view.unsaved.filter((other) => other !== one) });
  };

  /** A last look may outlive its shop: the next customer's agent is not asked about it. */
  giveUp = (): void => {
    for (const { giveUp } of this.view.unsaved) giveUp?.();
    this.show({ unsaved: [] });
  };
}

const work = new UnsavedWork({ unsaved: [] });

/**
 * Has the way out of an assisted session ask first, for as long as a screen holds something unsaved. Whoever leaves gives
 * that up, also where it would outlive the screen; when the time runs out it is kept.
 */
export function useUnsavedWork(isUnsaved: boolean, onLeave?: () => void, text?: string): void {
  const giveUp = useEffectEvent(() => onLeave?.());
  useEffect(() => (isUnsaved ? work.add({ giveUp: () => giveUp(), text }) : undefined), [isUnsaved, text]);
}

/** The same for a tap that sends something only after a last look, until that look is over. */
export function warnIfLeftDuring<Seen>(look: Promise<Seen>, text = NOT_SENT): Promise<Seen> {
  const forget = work.add({ text });
  look.then(forget, forget);
  return look;
}

export const hasUnsavedWork = (): boolean => work.getView().unsaved.length > 0;

export const giveUpUnsavedWork = work.giveUp;

/** What goes with the shop, if that is known better than in general. It may go out while its user is asked. */
export const useUnsavedText = (): string | undefined => useSyncExternalStore(work.subscribe, unsavedText);

function unsavedText(): string | undefined {
  const { unsaved } = work.getView();
  if (unsaved.length === 0) return NOTHING_WAITS;
  return unsaved.length === 1 ? unsaved[0]?.text : undefined;
}

const NOT_SENT = 'Your last tap is not sent yet. If you leave now, it is lost.';
const NOTHING_WAITS = 'Nothing is waiting now. Tap "Cancel" to see the result.';
