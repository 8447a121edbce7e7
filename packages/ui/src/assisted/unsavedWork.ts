import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { ViewStore } from '../writes/ViewStore';

interface Unsaved {
  giveUp?: () => void;
  /** What is lost with the shop, if a screen can say it better than the usual text. */
  text?: string;
}

class UnsavedWork extends ViewStore<{ unsaved: readonly Unsaved[] }> {
  /** Returns a function that removes it again. */
  add = (one: Unsaved): (() => void) => {
    this.show({ unsaved: [...this.view.unsaved, one] });
    return () => this.show({ unsaved: this.view.unsaved.filter((other) => other !== one) });
  };

  /**
   * Also forgets the last looks that outlive the shop: the agent must not be asked about them while serving the next
   * customer.
   */
  giveUp = (): void => {
    for (const { giveUp } of this.view.unsaved) giveUp?.();
    this.show({ unsaved: [] });
  };
}

const work = new UnsavedWork({ unsaved: [] });

/**
 * As long as a screen holds something unsaved, an agent who leaves the assisted session is asked first. If they leave
 * all the same, that work is given up, even if it would outlive the screen. If the session's time runs out, it is kept.
 */
export function useUnsavedWork(isUnsaved: boolean, onLeave?: () => void, text?: string): void {
  const giveUp = useEffectEvent(() => onLeave?.());
  useEffect(() => (isUnsaved ? work.add({ giveUp: () => giveUp(), text }) : undefined), [isUnsaved, text]);
}

/** Asks an agent who leaves while a tap still waits for its last look, after which something is sent. */
export function warnIfLeftDuring<Seen>(look: Promise<Seen>, text = NOT_SENT): Promise<Seen> {
  const forget = work.add({ text });
  look.then(forget, forget);
  return look;
}

export const hasUnsavedWork = (): boolean => work.getView().unsaved.length > 0;

export const giveUpUnsavedWork = work.giveUp;

/**
 * What is lost with the shop, if a screen can say it better than the usual text. It changes if the unsaved work is sent
 * while the agent is being asked.
 */
export const useUnsavedText = (): string | undefined => useSyncExternalStore(work.subscribe, unsavedText);

function unsavedText(): string | undefined {
  const { unsaved } = work.getView();
  if (unsaved.length === 0) return NOTHING_WAITS;
  return unsaved.length === 1 ? unsaved[0]?.text : undefined;
}

const NOT_SENT = 'Your last tap is not sent yet. If you leave now, it is lost.';
const NOTHING_WAITS = 'Nothing is waiting now. Tap "Cancel" to see the result.';
