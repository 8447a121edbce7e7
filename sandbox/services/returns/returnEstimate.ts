/**
 * Estimates when a return will be complete and which stages it has reached, from its state and
 * request time alone.
 */
const DAY = 24 * 3600 * 1000;

const STAGES: [state: string, label: string][] = [
  ['RECEIVED_AT_RETURN_POINT', 'Handed over'],
  ['IN_RETURN_TRANSPORT', 'On its way'],
  ['AWAITING_MERCHANT_DECISION', 'Inspection'],
];

/** When a return should be complete: five to eight days after its request. */
export function returnEstimate(state: string, requestedAt: string) {
  const after = (days: number) => new Date(Date.parse(requestedAt) + days * DAY).toISOString();
  // IN_RETURN_TRANSPORT gives 1, so the first two stages are done. RETURN_REQUESTED is no stage
  // and gives -1, which leaves all three undone.
  const reached = STAGES.findIndex(([one]) => one === state);
  return {
    status: 'OPEN',
    completion_earliest: after(5),
    completion_latest: after(8),
    stages: STAGES.map(([, label], index) => ({ label, done: index <= reached })),
    refund_timing: 'The money follows within three days after the approval.',
  };
}
