import { useSyncExternalStore } from 'react';
import { keptForm } from './KeptForm';
import type { SentForm } from './SentForm';

interface Keeping {
  /** The phone keeps the words when it ends the app. Never for codes, PINs and accounts, nor for messages. */
  outlivesApp?: boolean;
}

/**
 * The fields of something that is not sent yet. They outlive the screen until the server has them: a user who comes
 * back goes on where they stopped. The key names what the fields are for, and who types. As the `form` of a write, the
 * form stays open until the write is done.
 */
export function useKeptForm<Fields extends object>(
  key: readonly unknown[],
  empty: Fields,
  { outlivesApp = false }: Keeping = {},
) {
  const kept = keptForm(JSON.stringify(key));
  kept.empty = empty as Record<string, unknown>;
  if (outlivesApp) kept.keepOnPhone();
  const { open, change, clear, note, part } = kept;
  const { fields, isOpened } = useSyncExternalStore(kept.subscribe, kept.getView);
  return {
    values: { ...empty, ...fields } as Fields,
    isTouched: fields !== undefined,
    /** For a form that unfolds: opened, or with words in it. */
    isOpen: isOpened || fields !== undefined,
    open,
    change: change as (next: Partial<Fields>) => void,
    clear,
    note,
    part: part as (...names: (keyof Fields & string)[]) => SentForm,
  };
}

/** A text, say, that follows from the fields of such a form. The component is drawn again only when it changes. */
export function useOfKeptForm<Fields extends object, Fact>(
  key: readonly unknown[],
  empty: Fields,
  factOf: (values: Fields) => Fact,
): Fact {
  const { subscribe, getView } = keptForm(JSON.stringify(key));
  return useSyncExternalStore(subscribe, () => factOf({ ...empty, ...getView().fields }));
}
