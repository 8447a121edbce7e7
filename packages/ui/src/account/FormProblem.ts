/** A failure that a form found by itself. Its message is for the user as it stands. */
export class FormProblem extends Error {
  override name = 'FormProblem';
}
