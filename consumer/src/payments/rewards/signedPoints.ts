/** What was earned has a plus before it. */
export const signedPoints = (points: number): string => (points > 0 ? `+${points}` : String(points));
