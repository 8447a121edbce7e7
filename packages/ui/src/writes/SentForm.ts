/** What a form held at a tap. */
export interface SentWords {
  /** They have arrived, and leave the form. Answers false, and keeps them, when something was typed since. */
  arrive: () => boolean;
}

/** What `useKeptForm` and `useRecordForm` answer, for the `form` of a write. */
export interface SentForm {
  /**
   * At the tap. `onGiveUp` is called once the user has cleared the form: what follows is about something else.
   * `isUnfinished` answers whether there is still something to say of it.
   */
  note: (onGiveUp: () => void, isUnfinished?: () => boolean) => SentWords;
}
