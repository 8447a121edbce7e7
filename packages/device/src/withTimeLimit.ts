/** Fails if the task takes longer. The task itself goes on, but nobody gets its result. */
export async function withTimeLimit<Answer>(
  task: () => Promise<Answer>,
  milliseconds: number,
  failure = 'It took too long. Try again.',
): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(failure)), milliseconds);
  });
  try {
    return await Promise.race([task(), limit]);
  } finally {
    clearTimeout(timer);
  }
}
