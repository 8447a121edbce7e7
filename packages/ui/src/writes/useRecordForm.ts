import { useState } from 'react';
import { CHANGED_MEANWHILE } from './RecordWork';

interface Draft<Values> {
  /** Only what the user touched. */
  fields: Partial<Values>;
  /** Of the record on which the user last decided. */
  version: unknown;
  /** The fields were saved, and the record hasn't been read since. */
  isSaved: boolean;
}

/**
 * The fields of a form over a record that other people change, too. What the user touched stays through every re-read; all
 * other fields are the newest record's. `values` and `version` are worked out of that record at each redraw.
 */
export function useRecordForm<Values extends object>(values: Values, version: unknown) {
  const [draft, setDraft] = useState<Draft<Values>>();
  const isNeeded = (one: Draft<Values> | undefined) => !!one && !(one.isSaved && one.version !== version);
  const kept = isNeeded(draft) ? draft : undefined;

  const change = (fields: Partial<Values>) =>
    setDraft((now) => {
      const before = isNeeded(now) ? now : undefined;
      return {
        fields: { ...before?.fields, ...fields },
        version: before ? before.version : version,
        isSaved: false,
      };
    });

  return {
    values: { ...values, ...kept?.fields },
    /** Several fields of one tap go together. */
    change,
    isTouched: kept !== undefined && !kept.isSaved,
    /** What the user touched and has not saved. */
    unsaved: (kept && !kept.isSaved ? kept.fields : {}) as Partial<Values>,
    /** Says that the record has changed since the user began; gone after the next save or `decide`. */
    notice: kept && !kept.isSaved && kept.version !== version ? CHANGED_MEANWHILE : undefined,
    /** At the tap that sends the fields: the user has seen the record as it is now. */
    decide: () => setDraft((now) => now && { ...now, version }),
    /** The fields are saved: the next version of the record takes their place. */
    saved: () => setDraft((now) => now && { ...now, isSaved: true }),
    reset: () => setDraft(undefined),
  };
}
