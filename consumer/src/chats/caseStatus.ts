/** What a support case's status is called. */
export const CASE_STATUS_LABEL: Partial<Record<string, string>> = {
  QUEUED: 'Waiting for support',
  ASSIGNED: 'With a person',
  ESCALATED: 'With a senior team member',
  RESOLVED: 'Resolved',
  REOPENED: 'Reopened',
};
