import { errorMessage } from '@marevo/ui';
import { arrivedAnyway, isOutcomeOpen, useKeptAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { addDisputeEvidence, type Dispute, openDispute, replyToDispute } from '../../../api/calls/disputes';
import { captureSessionGuard } from '../../../api/clientSession';
import { pickEvidence } from '../../evidence';
import { useFoodCases } from './useFoodCases';
import type { FoodReportDraft } from './useFoodReport';

const NOT_CONFIRMED = 'Could not confirm this action. Refresh your reports before trying again.';
const NOT_CHECKED = 'Could not check your earlier reports. Try again before sending.';

type Evidence = 'PHOTO' | 'VIDEO';

/** All that is known and can be done about problems with a food order. One action runs at a time. */
export function useFoodHelp(orderId: string) {
  const cases = useFoodCases(orderId);
  const { online, casesFresh, readReports, refresh } = cases;
  const { running, busy, run } = useKeptAction(`food help ${orderId}`);
  const [problem, setProblem] = useState<string>();
  const [last, setLast] = useState<Dispute>();
  /** The report that was just sent, or stood there already. */
  const [foundId, setFoundId] = useState<string>();
  const [replies, setReplies] = useState<Record<string, string>>({});

  const isListed = cases.reports.some(({ dispute_id }) => dispute_id === last?.dispute_id);
  const reports = last && !isListed ? [last, ...cases.reports] : cases.reports;

  const act = (name: string, action: () => Promise<void>) => {
    if (!online) return;
    void run(name, async () => {
      setProblem(undefined);
      try {
        await action();
      } catch (error) {
        setProblem(errorMessage(error, NOT_CONFIRMED));
      }
      refresh();
    });
  };

  /** After a lost answer, the reports tell whether the work was done: `isDone` knows it by its trace. */
  const write = (send: () => Promise<Dispute>, isDone: (report: Dispute) => boolean) =>
    send().catch((error) =>
      arrivedAnyway(error, async () => (await readReports({ anew: true }))?.find(isDone), isOutcomeOpen),
    );

  const isAbout =
    ({ issue, lineId }: FoodReportDraft) =>
    ({ dispute_type, order_line_id }: Dispute) =>
      dispute_type === issue?.type && order_line_id === lineId;

  const finish = (draft: FoodReportDraft, report: Dispute) => {
    setLast(report);
    setFoundId(report.dispute_id);
    draft.close();
  };

  const sendReport = (draft: FoodReportDraft) => {
    const { issue, lineId, itemIds, details, isComplete } = draft;
    if (!issue || !lineId || !isComplete || !casesFresh || busy) return;
    const known = reports.find(isAbout(draft));
    if (known) return finish(draft, known);
    act('report', async () => {
      const isSameSession = captureSessionGuard();
      const earlier = await readReports({ anew: false });
      if (!isSameSession()) return;
      if (!earlier) throw new Error(NOT_CHECKED);
      const report =
        earlier.find(isAbout(draft)) ??
        (await write(
          () =>
            openDispute(orderId, {
              disputeType: issue.type,
              orderLineId: lineId,
              description: [issue.label, details.trim()].filter(Boolean).join(': '),
              ...(issue.item && { foodItemIds: itemIds }),
            }),
          isAbout(draft),
        ));
      if (isSameSession()) finish(draft, report);
    });
  };

  const addEvidence = ({ dispute_id, evidence }: Dispute, kind: Evidence) =>
    act(`${kind} ${dispute_id}`, async () => {
      const isSameSession = captureSessionGuard();
      const added = await pickEvidence(kind);
      if (!added) return;
      const count = evidence?.length ?? 0;
      const report = await write(
        () => addDisputeEvidence(dispute_id, added),
        (one) => one.dispute_id === dispute_id && (one.evidence?.length ?? 0) > count,
      );
      if (isSameSession()) setLast(report);
    });

  const sendReply = ({ dispute_id }: Dispute) =>
    act(`reply ${dispute_id}`, async () => {
      const isSameSession = captureSessionGuard();
      const report = await write(
        () => replyToDispute(dispute_id, replies[dispute_id] ?? ''),
        (one) => one.dispute_id === dispute_id && !one.can_reply,
      );
      if (!isSameSession()) return;
      setLast(report);
      setReplies(({ [dispute_id]: _, ...others }) => others);
    });

  return {
    ...cases,
    reports,
    foundId,
    problem,
    running,
    busy,
    /** Nothing may be sent on the ground of old reports. */
    canSend: casesFresh && !busy,
    hasReport: (draft: FoodReportDraft) => reports.some(isAbout(draft)),
    sendReport,
    addEvidence,
    replies,
    writeReply: ({ dispute_id }: Dispute, text: string) => setReplies((all) => ({ ...all, [dispute_id]: text })),
    sendReply,
  };
}

export type FoodHelpState = ReturnType<typeof useFoodHelp>;
