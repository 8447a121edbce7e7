import type { Handover, HandoverCheck, HandoverDecision, HandoverItem } from './handover';

/** What the receiver found, by item. */
export interface Findings {
  decisions: Record<string, HandoverDecision | undefined>;
  notes: Record<string, string | undefined>;
}

export const NO_FINDINGS: Findings = { decisions: {}, notes: {} };

/** The sender is blamed for these: they need a reason. */
export const needsReason = (decision: HandoverDecision | undefined): boolean =>
  decision === 'DAMAGED' || decision === 'WRONG_PARCEL';

export const refusalOf = ({ parcel }: HandoverItem): string | null => parcel?.build_intake?.refusal || null;

/**
 * Whether a parcel that must not be taken is marked as received. It may have been refused since the receiver checked
 * it.
 */
export const takesRefusedParcel = ({ items }: Handover, { decisions }: Findings): boolean =>
  items.some((item) => refusalOf(item) && decisions[item.item_id] === 'RECEIVED');

export const isComplete = (h: Handover, findings: Findings): boolean =>
  !takesRefusedParcel(h, findings) &&
  h.items.every(({ item_id: id }) => {
    const decision = findings.decisions[id];
    return decision && (!needsReason(decision) || findings.notes[id]?.trim());
  });

/** The check as the server takes it. Call it only when the check is complete. */
export const handoverCheck = ({ version, items }: Handover, { decisions, notes }: Findings): HandoverCheck => ({
  version,
  decisions: items.flatMap(({ item_id: itemId }) => {
    const decision = decisions[itemId];
    const note = notes[itemId]?.trim();
    return decision ? [{ itemId, decision, ...(note && { note }) }] : [];
  }),
});
