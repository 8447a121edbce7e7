import type { Dispute } from '../../api/calls/disputes';
import { joined } from '../../texts/joined';

export interface ReportNote {
  text: string;
  /** What its customer does next. */
  label: string;
  /** The case goes no further without them. */
  isWaiting: boolean;
  /** Money comes back. */
  isRefunded?: boolean;
}

/** What the top of an order says of a report: what it waits for, or what Marevo has answered. */
export function reportNote(report: Dispute): ReportNote | undefined {
  const { evidence_needed, evidence_requirement, overdue_text, stage, resolution, refund_note, latest_update } = report;
  if (evidence_needed) {
    const wanted = evidence_requirement?.items.join('; ');
    const text = joined([overdue_text || stage, wanted && `Needed: ${wanted}`], ' ');
    return { text, label: 'Add a photo', isWaiting: true };
  }
  if (resolution?.text) {
    const text = joined([resolution.text, refund_note], ' ');
    return { text, label: 'See the report', isWaiting: false, isRefunded: Boolean(refund_note) };
  }
  return report.can_reply && latest_update ? { text: latest_update, label: 'Reply', isWaiting: true } : undefined;
}
