import { AnswerAlert } from '@marevo/ui';
import { type Visits, visitWrite } from './useVisits';

/** What became of the last answer. Its visit may stand in another list by now, so it is named. */
export function VisitOutcome({ visits: { kind, query, work } }: { visits: Visits }) {
  const failure = work.failureOf();
  const answered = query.data?.appointments?.find((visit) => work.isDone(visitWrite(visit)));
  return (
    <>
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {work.isDone() && (
        <AnswerAlert tone="success" title={answered && `${answered.listing.title}, ${kind.time(answered.starts_at)}`}>
          Visit updated.
        </AnswerAlert>
      )}
    </>
  );
}
