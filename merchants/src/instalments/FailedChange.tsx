import { AnswerAlert, Button } from '@marevo/ui';
import type { useCardWrites } from '../session/useCardWrites';
import type { Live } from './useLive';

interface FailedChangeProps<Answer> {
  work: Pick<ReturnType<typeof useCardWrites>, 'failureOf' | 'forgetOutcome'>;
  live: Live<Answer>;
  /** The label of the button that reads the record again. */
  check: string;
}

/** Why the last change of a record failed, until the user has looked at the record as it is now. */
export function FailedChange<Answer>({ work, live: { query, online }, check }: FailedChangeProps<Answer>) {
  const failure = work.failureOf();
  if (!failure) return null;
  const read = async () => {
    if ((await query.refetch()).isSuccess) work.forgetOutcome();
  };
  return (
    <>
      <AnswerAlert tone="alert">{failure}</AnswerAlert>
      <Button variant="secondary" disabled={!online} loading={query.isFetching} onPress={() => void read()}>
        {check}
      </Button>
    </>
  );
}
