/** What a form held at a tap. */
export interface SentWords {
  /** The words have arrived, and leave the form. If the user has typed on since, keeps them and returns false. */
  arrive: () => boolean;
}

/** What has become of a write, for the form that it sends. */
export interface SentWork {
  /** The user is still to learn something about the write. */
  isUnfinished?: () => boolean;
  /** The write is on its way, or nobody knows what became of it. */
  mayHaveArrived: () => boolean;
}

/** What `useKeptForm` and `useRecordForm` return, for the `form` of a write. */
export interface SentForm {
  /** At the tap. `onGiveUp` is called once the user has cleared the form: what they type next is something else. */
  note: (onGiveUp: () => void, work?: SentWork) => SentWords;
}
