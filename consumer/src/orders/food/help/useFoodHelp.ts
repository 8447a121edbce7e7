import { NotSentError } from '@marevo/ui';
import { useState } from 'react';
import { type Dispute, openDispute } from '../../../api/calls/disputes';
import { lookFirst } from '../../../shared/beforeSending';
import { useCustomerWrites } from '../../../shared/useCustomerWrites';
import { useFoodCases } from './useFoodCases';
import type { FoodReportDraft } from './useFoodReport';

const NOT_CONFIRMED = 'Could not confirm this action. Refresh your reports before trying again.';
const NOT_CHECKED = 'Could not check your earlier reports. Try again before sending.';

/** For a problem that was reported before: says where the customer can write what was not sent. */
const reportedBefore = ({ case_number, can_reply, evidence_needed }: Dispute): string => {
  const canReply = can_reply && !evidence_needed;
  const where = canReply ? `in "Reply to Marevo" of report ${case_number}` : 'under "Talk to Marevo or cancel order"';
  return `This problem was reported already. Your text was not sent. Write it ${where}.`;
};

/** A problem is reported once for each part of an order. */
type Problem = Pick<Dispute, 'dispute_type' | 'order_line_id'>;

const isSameProblem = (one: Problem, other: Problem | undefined) =>
  one.dispute_type === other?.dispute_type && one.order_line_id === other.order_line_id;

const problemOf = ({ issue, lineId }: FoodReportDraft): Problem | undefined =>
  issue && lineId ? { dispute_type: issue.type, order_line_id: lineId } : undefined;

/** All that is known and can be done about problems with a food order. One thing is sent at a time. */
export function useFoodHelp(orderId: string) {
  const cases = useFoodCases(orderId);
  const { casesFresh, readReports, query } = cases;
  const writes = useCustomerWrites({
    record: `food help ${orderId}`,
    query,
    alsoChanges: [['food-refunds', orderId]],
    failureText: NOT_CONFIRMED,
  });
  const { busy, write } = writes;
  const [last, setLast] = useState<Dispute>();
  /** The problem that was just reported, or turned out to have its report already. */
  const [found, setFound] = useState<Problem>();

  const isListed = cases.reports.some(({ dispute_id }) => dispute_id === last?.dispute_id);
  const reports = last && !isListed ? [last, ...cases.reports] : cases.reports;

  const sendReport = (draft: FoodReportDraft) => {
    const { issue, itemIds, isComplete } = draft;
    const problem = problemOf(draft);
    if (!issue || !problem || !isComplete || !casesFresh || busy) return;
    const details = draft.details.trim();
    if (!details && reports.some((one) => isSameProblem(one, problem))) {
      setFound(problem);
      draft.form.clear();
      return;
    }
    const report = {
      disputeType: issue.type,
      orderLineId: problem.order_line_id,
      description: [issue.label, details].filter(Boolean).join(': '),
      ...(issue.item && { foodItemIds: itemIds }),
    };
    void write({
      name: 'report',
      sends: report,
      form: draft.form,
      send: async () => {
        const earlier = await lookFirst(readReports);
        if (!earlier) throw new NotSentError(NOT_CHECKED);
        const known = earlier.find((one) => isSameProblem(one, problem));
        if (known && details) throw new NotSentError(reportedBefore(known));
        return known ?? openDispute(orderId, report);
      },
      isDone: ({ disputes }) => (disputes ?? []).some((one) => isSameProblem(one, problem)) || 'unknown',
      isFinal: true,
      onDone: (answer) => {
        if (answer) setLast(answer);
        setFound(problem);
      },
    });
  };

  return {
    ...cases,
    writes,
    reports,
    foundId: reports.find((one) => isSameProblem(one, found))?.dispute_id,
    busy,
    /** While the reports may be out of date, nothing is sent: the problem may have been reported meanwhile. */
    canSend: casesFresh && !busy,
    hasReport: (draft: FoodReportDraft) => reports.some((one) => isSameProblem(one, problemOf(draft))),
    sendReport,
  };
}

export type FoodHelpState = ReturnType<typeof useFoodHelp>;
