/** For a look after a write, with the `refetch` of a query: fails when there is no fresh answer. */
export async function readNow<Data>(refetch: () => Promise<{ data?: Data; error: Error | null }>): Promise<Data> {
  const { data, error } = await refetch();
  if (error || data === undefined) throw error ?? new Error('There was no answer.');
  return data;
}
