/*
 * Checks what a seller typed as plain text: a price by its digits, and answers one question at a
 * time, trimmed first.
 */
import type { CategoryQuestion } from '../../records/selling/sellingChoices';

/** Whole shillings above 0. */
export const partPriceValid = (price: string): boolean => /^\d{1,12}$/.test(price) && Number(price) > 0;

export const partQuestionsComplete = (
  questions: readonly CategoryQuestion[],
  answers: Record<string, unknown>,
): boolean =>
  questions.every(({ key, required, kind, choices }) => {
    const given = answers[key];
    const answer = typeof given === 'string' ? given.trim() : '';
    if (!answer) return !required;
    // An optional question may stay blank, but an answer that is given must still fit. Kinds other
    // than these two take any text.
    if (kind === 'YES_NO') return answer === 'YES' || answer === 'NO';
    return kind !== 'CHOICE' || (choices ?? []).includes(answer);
  });
