/** The marketplace whose goods are shown if the user has chosen no other. */
export const shopPresentation = () => 'SHOP' as const;

/** Returns the answer, or fails if it holds the goods of another marketplace than the one asked for. */
export function assertGoodsPresentation<Answer extends { presentation?: string | null }>(
  answer: Answer,
  requested?: string | null,
): Answer {
  if (!requested || answer?.presentation === requested) return answer;
  throw new Error('Could not load products for this marketplace. Try again.');
}
