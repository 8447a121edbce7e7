/** What a form held at a tap. */
export interface SentWords {
  /** They have arrived, and leave the form. Answers false, and keeps them, when something was typed since. */
  arrive: () => boolean;
}

/** What has become of a write, for the form that it sends. */
export interface SentWork {
  /** There is still something to say of it. */
  isUnfinished?: () => boolean;
  /** It is on its way, or nobody knows what became of it. */
  mayHaveArrived: () => boolean;
}

/** What `useKeptForm` and `useRecordForm` answer, for the `form` of a write. */
export interface SentForm {
  /** At the tap. `onGiveUp` is called once the user has cleared the form: what follows is about something else. */
  note: (onGiveUp: () => void, work?: SentWork) => SentWords;
}
