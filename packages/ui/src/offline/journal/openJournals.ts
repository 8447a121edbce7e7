const openCounts = new Map<string, number>();

export const isJournalOpen = (threadKey: string): boolean => openCounts.has(threadKey);

/** Call it when a thread appears on screen, and the returned function when it goes. */
export function registerOpenJournal(threadKey: string): () => void {
  const add = (change: number) => {
    const count = (openCounts.get(threadKey) ?? 0) + change;
    if (count > 0) openCounts.set(threadKey, count);
    else openCounts.delete(threadKey);
  };
  add(1);
  return () => add(-1);
}
