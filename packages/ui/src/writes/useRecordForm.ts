import { useState } from 'react';
import { CHANGED_MEANWHILE } from './RecordWrite';

interface Draft<Values> {
  /** Only what the user touched and has not saved. */
  fields: Partial<Values>;
  /** Of the record on which the user last decided. */
  version: unknown;
  /** What the last decision sends. */
  sent?: Partial<Values>;
  /** Saved, and shown until the record has been read again. */
  saved?: Partial<Values>;
}

/**
 * The fields of a form over a record that other people change, too. What the user touched stays through every re-read; all
 * other fields are the newest record's. `values` and `version` are worked out of that record at each redraw.
 */
export function useRecordForm<Values extends object>(values: Values, version: unknown) {
  const [draft, setDraft] = useState<Draft<Values>>();
  const { fields = {} as Partial<Values>, saved } = draft ?? {};
  const isTouched = Object.keys(fields).length > 0;
  // The user's own save has arrived in the record. What they typed since goes on from there.
  if (draft && saved && draft.version !== version) setDraft(isTouched ? { fields, version } : undefined);

  return {
    values: { ...values, ...saved, ...fields },
    /** Several fields of one tap go together. */
    change: (change: Partial<Values>) =>
      setDraft((now) => ({ version, ...now, fields: { ...now?.fields, ...change } })),
    isTouched,
    /** What the user touched and has not saved. */
    unsaved: fields,
    /** Says that the record has changed since the user began; gone after the next save or `decide`. */
    notice: isTouched && !saved && draft?.version !== version ? CHANGED_MEANWHILE : undefined,
    /** At the tap that sends the fields: the user has seen the record as it is now. */
    decide: () => setDraft((now) => now && { ...now, version, sent: now.fields }),
    /** What was sent is saved: the next version of the record takes its place. */
    saved: () =>
      setDraft(
        (now) =>
          now && {
            version: now.version,
            fields: typedSince(now.fields, now.sent ?? now.fields),
            saved: { ...now.saved, ...(now.sent ?? now.fields) },
          },
      ),
    reset: () => setDraft(undefined),
  };
}

const typedSince = <Values extends object>(fields: Partial<Values>, sent: Partial<Values>) =>
  Object.fromEntries(
    Object.entries(fields).filter(([name, value]) => value !== sent[name as keyof Values]),
  ) as Partial<Values>;
