import { useEffect, useState, useSyncExternalStore } from 'react';
import type { SentForm } from '../forms/SentForm';
import { perSignIn } from '../perSignIn';
import { ViewStore } from '../ViewStore';
import { CHANGED_MEANWHILE } from './RecordWrite';

interface Draft<Values> {
  /** Only what the user touched and has not saved. */
  fields: Partial<Values>;
  /** The version of the record on which the user last decided. */
  version: unknown;
  /** Set once the fields were sent. Returns whether the user is still to learn something about that write. */
  isUnfinished?: () => boolean;
  /** Saved, and shown until the record has been read again. */
  saved?: Partial<Values>;
}

type Change<Values> = (now?: Draft<Values>) => Draft<Values> | undefined;

class DraftStore extends ViewStore<{ draft?: Draft<object> }> {
  /** Called when the user clears the form, for each write that went out with its fields. */
  onGiveUp: (() => void)[] = [];
  /** The form says that the record has changed meanwhile. */
  hasNotice = false;
  keepsUnsent = false;

  set = <Values extends object>(change: Change<Values>) =>
    this.show({ draft: change(this.view.draft as Draft<Values> | undefined) });

  clear = () => {
    const given = this.onGiveUp;
    this.onGiveUp = [];
    this.show({ draft: undefined });
    for (const giveUp of given) giveUp();
  };

  protected override onShown(): void {
    this.forgetIfOver();
  }

  protected override onHidden(): void {
    if (!this.view.draft?.isUnfinished) this.forget();
    // Waits, since a screen that is only drawn anew must still tell what became of the write. Waits twice, since
    // `RecordWork` must first forget a failure to which nobody comes back.
    else setTimeout(() => setTimeout(() => this.isShown() || this.forgetIfOver()));
  }

  /** Refused fields stay only as long as the reason is shown: without it, they would look saved. */
  private forgetIfOver(): void {
    const { isUnfinished } = this.view.draft ?? {};
    if (isUnfinished && !isUnfinished() && !this.hasNotice) this.forget();
  }

  private forget(): void {
    if (!this.keepsUnsent) this.show({ draft: undefined });
  }
}

const draftStore = perSignIn(() => new DraftStore({}));

interface Keeping {
  /** For a page that may close by itself: what was not sent stays, too, until the page clears the form. */
  keepsUnsent?: boolean;
}

/**
 * The fields of a form over a record that other people change, too. What the user touched stays through every re-read;
 * all other fields are the newest record's. Work out `values` and `version` from that record at each redraw. With
 * `keptAs`, which names the form and who types, what was sent outlives the screen until the user knows what became of
 * it.
 */
export function useRecordForm<Values extends object>(
  values: Values,
  version: unknown,
  keptAs?: readonly unknown[],
  { keepsUnsent = false }: Keeping = {},
) {
  const [own] = useState(() => new DraftStore({}));
  const store = keptAs ? draftStore(JSON.stringify(keptAs)) : own;
  store.keepsUnsent = keepsUnsent;
  const { subscribe, getView, set, clear } = store;
  const held = useSyncExternalStore(subscribe, getView).draft as Draft<Values> | undefined;
  const draft = afterRead(held, version);
  useEffect(() => {
    if (draft !== held) set(() => draft);
  });
  const { fields = {} as Partial<Values>, saved } = draft ?? {};
  const isTouched = hasFields(fields);
  const setDraft = (change: Change<Values>) => set<Values>((now) => change(afterRead(now, version)));

  /** At the tap that sends the fields: the user has seen the record as it is now. */
  const decide = (isUnfinished = () => true) => setDraft((now) => now && { ...now, version, isUnfinished });
  /** The sent fields are saved, and shown until the next version of the record is read. What was typed since stays. */
  const arrive = (sent: Partial<Values>, names?: readonly string[]): boolean => {
    let isAll = true;
    setDraft((now) => {
      if (!now) return now;
      const since = typedSince(now.fields, sent);
      isAll = !hasFields(picked(since, names));
      return { version: now.version, fields: since, saved: { ...now.saved, ...sent } };
    });
    return isAll;
  };

  const part = (names?: readonly string[]): SentForm => ({
    note: (onGiveUp, work) => {
      decide(work?.isUnfinished);
      store.onGiveUp.push(onGiveUp);
      const { draft: now } = store.getView() as { draft?: Draft<Values> };
      const sent = picked(now?.fields ?? {}, names);
      return {
        arrive: () => {
          const isAll = arrive(sent, names);
          if (isAll) store.onGiveUp = [];
          return isAll;
        },
      };
    },
  });

  const notice = isTouched && !saved && draft?.version !== version ? CHANGED_MEANWHILE : undefined;
  store.hasNotice = notice !== undefined;

  return {
    values: { ...values, ...saved, ...fields },
    /** Takes all fields that one tap changes. */
    change: (change: Partial<Values>) =>
      setDraft((now) => ({ version, ...now, fields: { ...now?.fields, ...change } })),
    isTouched,
    /** What the user touched and has not saved. */
    unsaved: fields,
    /** Says that the record has changed since the user began; gone after the next save. */
    notice,
    ...part(),
    /** Some of its fields as a form of their own. */
    part: (...names: (keyof Values & string)[]) => part(names),
    /** Drops what the user typed. */
    clear,
  };
}

const picked = <Values extends object>(fields: Partial<Values>, names?: readonly string[]): Partial<Values> =>
  names
    ? (Object.fromEntries(Object.entries(fields).filter(([name]) => names.includes(name))) as Partial<Values>)
    : fields;

const hasFields = (fields: object) => Object.keys(fields).length > 0;

/** Once the record shows the user's own save, what they typed since counts as a change of that newer record. */
function afterRead<Values>(draft: Draft<Values> | undefined, version: unknown): Draft<Values> | undefined {
  if (!draft?.saved || draft.version === version) return draft;
  return hasFields(draft.fields) ? { ...draft, version, saved: undefined } : undefined;
}

const typedSince = <Values extends object>(fields: Partial<Values>, sent: Partial<Values>) =>
  Object.fromEntries(
    Object.entries(fields).filter(([name, value]) => value !== sent[name as keyof Values]),
  ) as Partial<Values>;
