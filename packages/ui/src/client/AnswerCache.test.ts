import { assistedQueries } from '../assisted/AssistedFrame';

it("counts what was read before the phone's clock was put back as old, unless it never grows old", async () => {
  const queries = assistedQueries();
  const queryKey = ['orders'];
  const queryFn = async () => 'new';
  const keep = (ageMs: number) => queries.setQueryData(queryKey, 'old', { updatedAt: Date.now() - ageMs });
  const answers: string[] = [];
  for (const [ageMs, staleTime] of [
    [1_000, 60_000],
    [-3_600_000, 60_000],
    [-3_600_000, Number.POSITIVE_INFINITY],
  ] as const) {
    keep(ageMs);
    answers.push(await queries.fetchQuery({ queryKey, queryFn, staleTime }));
  }
  expect(answers).toEqual(['old', 'new', 'old']);
  queries.clear();
});
