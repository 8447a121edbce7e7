import type { FetchQueryOptions, QueryClient, QueryKey } from '@tanstack/react-query';

/** Shows what a write has answered. A read that began earlier must not bring back what it saw. */
export async function showNow<Answer, Key extends QueryKey>(
  queries: QueryClient,
  { queryKey }: FetchQueryOptions<Answer, Error, Answer, Key>,
  answer: NoInfer<Answer>,
): Promise<void> {
  await queries.cancelQueries({ queryKey });
  queries.setQueryData<Answer>(queryKey, () => answer);
}
