const last = new Map<unknown, Promise<unknown>>();

/** Runs the tasks that share a key one after another. A failed task does not hold up the next. */
export function inTurn<Result>(key: unknown, task: () => Promise<Result>): Promise<Result> {
  const result = last.get(key)?.then(task, task) ?? task();
  const forget = () => {
    if (last.get(key) === result) last.delete(key);
  };
  last.set(key, result);
  result.then(forget, forget);
  return result;
}
