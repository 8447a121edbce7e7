import type { AgentApplication } from '../standing/AgentMe';

/** A request that the applicant may send. */
export interface OpenRequest {
  button: string;
  /** What Marevo said about the last request. */
  note?: string;
  /** Given with an earlier request, and fixed since. */
  invitationCode?: string;
  needsResponse: boolean;
}

type CommerceRequest = OpenRequest | { verdict: string; waiting?: boolean; mayBegin?: boolean };

const AFTER_DECISION: Record<string, { button: string; note: string }> = {
  RETURNED: { button: 'Resubmit request', note: 'More information required.' },
  REJECTED: { button: 'Request approval again', note: 'Request not approved.' },
};

/** Whether the applicant may still change and send it. */
export const isOpenRequest = ({ status }: AgentApplication) => ['DRAFT', 'RETURNED', 'REJECTED'].includes(status);

/** Without a workspace, the applicant has no chat with the support in this app. */
const ASK_SUPPORT =
  'Contact Marevo Support. To ask why, open the Marevo app for customers: "More", then "Help & support cases".';

/** What somebody who wants to become a commerce agent may do now, or what to wait for. */
export function commerceRequest(application?: AgentApplication, membershipStatus?: string): CommerceRequest {
  if (membershipStatus === 'SUSPENDED') return { verdict: `Your Agent account is suspended. ${ASK_SUPPORT}` };
  if (membershipStatus === 'REVOKED') return { verdict: 'Your Agent access has been revoked.' };
  if (application?.status === 'APPROVED' && (membershipStatus ?? 'ACTIVE') === 'ACTIVE') {
    return { verdict: 'You are a Marevo Agent now.', mayBegin: true };
  }
  if (application && !isOpenRequest(application)) {
    return application.status === 'SUBMITTED'
      ? { verdict: 'Waiting for approval', waiting: true }
      : { verdict: `Agent access is not available. ${ASK_SUPPORT}` };
  }
  const { status = 'DRAFT', review_note, details } = application ?? {};
  const decided = AFTER_DECISION[status];
  return {
    button: decided?.button ?? 'Request approval',
    note: decided && (review_note || decided.note),
    invitationCode: typeof details?.invitationCode === 'string' ? details.invitationCode : undefined,
    needsResponse: status === 'RETURNED',
  };
}
