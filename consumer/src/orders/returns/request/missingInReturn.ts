import { lookUp } from '@marevo/ui';
import { RETURN_CONDITION_LABEL } from './returnForm';

/** A request for a return as far as it is answered. An empty text stands for what is still open. */
export interface ReturnAnswers {
  quantity: number | null;
  reasonCode: string;
  /** In words, with the details that it needs. */
  reason: string;
  condition: string;
  packaging: string;
  /** Where the item goes. Undefined as long as the customer can't choose that. */
  destination?: string;
  /** What its customer would get back, once that is known. */
  refund?: string;
}

/** What each question still needs, in their order on the page. */
export const missingInReturn = (answers: ReturnAnswers) => ({
  quantity: answers.quantity === null && 'Choose how many items to return.',
  reason: answers.reasonCode === '' && 'Choose a reason.',
  condition: !lookUp(RETURN_CONDITION_LABEL, answers.condition) && 'Choose the condition of the item.',
  packaging: !['yes', 'no'].includes(answers.packaging) && 'Say whether you still have the original packaging.',
  // Comes before the details: otherwise customers would write those for nothing.
  refund: Number(answers.refund) < 0 && 'The return costs more than you get back.',
  details: answers.reason === '' && 'Tell us more about the problem.',
  destination: answers.destination === '' && 'Choose where to take the item.',
});

type Missing = ReturnType<typeof missingInReturn>;
export type ReturnQuestion = keyof Missing;

/** What the price of a return depends on: with these, the customer sees it before they have written a word. */
export const PRICED_BY: readonly ReturnQuestion[] = ['quantity', 'reason', 'condition', 'packaging', 'destination'];

/** The first thing that is missing: of all questions, or only of these. */
export const firstMissing = (
  missing: Missing,
  questions = Object.keys(missing) as readonly ReturnQuestion[],
): string | false => questions.map((question) => missing[question]).find(Boolean) ?? false;
