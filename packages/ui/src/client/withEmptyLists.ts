/** An answer with an empty list wherever it has null for one of these lists: some servers write an empty one so. */
export function withEmptyLists(answer: unknown, lists: ReadonlySet<string>): unknown {
  if (Array.isArray(answer)) return answer.map((one) => withEmptyLists(one, lists));
  if (typeof answer !== 'object' || answer === null) return answer;
  const fields = Object.entries(answer).map(([name, value]) => [
    name,
    value === null && lists.has(name) ? [] : withEmptyLists(value, lists),
  ]);
  return Object.fromEntries(fields);
}
