/** A text that can be put into the message box with one tap. */
export interface ReplyTemplate {
  id: string;
  /** Shown on the choice. */
  label: string;
  text: string;
  /** The details that the user still has to fill in. */
  missing: string[];
  /** False hides the reply. */
  usable?: boolean;
  /** Saved by the user. */
  own: boolean;
  /** Heading of its group. */
  category: string | null;
}
