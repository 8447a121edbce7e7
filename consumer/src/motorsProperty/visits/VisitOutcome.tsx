import { AnswerAlert } from '@marevo/ui';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import { type Visits, visitWrite } from './useVisits';

interface VisitOutcomeProps {
  visits: Visits;
  /** The visits whose cards are on screen: the cards say themselves why an answer has failed. */
  listed: readonly AssetAppointment[];
}

/** What became of the last answer. Its visit may stand in another list by now, so it is named. */
export function VisitOutcome({ visits: { kind, query, work }, listed }: VisitOutcomeProps) {
  const failure = work.failureOf();
  const answered = query.data?.appointments?.find((visit) => {
    const name = visitWrite(visit);
    return work.isDone(name) || work.failureOf(name);
  });
  if (failure && answered && listed.includes(answered)) return null;
  const title = answered && `${answered.listing.title}, ${kind.time(answered.starts_at)}`;
  return (
    <>
      {failure && (
        <AnswerAlert tone="alert" title={title}>
          {failure}
        </AnswerAlert>
      )}
      {work.isDone() && (
        <AnswerAlert tone="success" title={title}>
          Visit updated.
        </AnswerAlert>
      )}
    </>
  );
}
