/** The saved list to which goods go: the chosen one, or the only one. */
export const stockListChoice = <List extends { list_id: string }>(
  lists: readonly List[],
  chosenId?: string | null,
): List | undefined => {
  if (chosenId) return lists.find(({ list_id }) => list_id === chosenId);
  return lists.length === 1 ? lists[0] : undefined;
};
