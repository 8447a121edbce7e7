import { messageOf } from '../../account/messageOf';

/** A failure that the form itself found. Its message is for the user as it stands. */
export class FormProblem extends Error {
  override name = 'FormProblem';
}

/** What a partner form tells the user about a failure. */
export const problemText = (error: unknown) => (error instanceof FormProblem ? error.message : messageOf(error));
