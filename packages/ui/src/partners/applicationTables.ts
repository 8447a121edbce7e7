import type { ApplicationDocument, ApplicationStatus } from '../account/onboarding/partnerApplication';
import type { BadgeTone } from '../controls/cards/Badge';

interface StatusInfo {
  label: string;
  tone: BadgeTone;
  text: string;
}

export const APPLICATION_STATUS_INFO: Record<ApplicationStatus, StatusInfo> = {
  DRAFT: { label: 'Not submitted', tone: 'neutral', text: 'Fill in the details, then submit.' },
  SUBMITTED: { label: 'Waiting for review', tone: 'neutral', text: 'Submitted. Marevo Operations will review it.' },
  UNDER_REVIEW: { label: 'Under review', tone: 'neutral', text: 'Marevo Operations is reviewing your application.' },
  MORE_INFORMATION_REQUIRED: {
    label: 'Action needed',
    tone: 'alert',
    text: 'Operations needs more information. Update your application and submit it again.',
  },
  APPROVED: { label: 'Approved', tone: 'healthy', text: 'Approved by Marevo Operations. Open the app to start.' },
  REJECTED: {
    label: 'Not approved',
    tone: 'alert',
    text: 'This application was not approved. You can apply again.',
  },
};

/** What the server calls a status that this version does not know. */
export const statusInfo = (status: string): StatusInfo =>
  new Map<string, StatusInfo>(Object.entries(APPLICATION_STATUS_INFO)).get(status) ?? {
    label: status,
    tone: 'neutral',
    text: '',
  };

/** Only then may the applicant change anything. */
export const isEditable = ({ status }: { status: string }) =>
  status === 'DRAFT' || status === 'MORE_INFORMATION_REQUIRED';

/** Of several documents of a kind, the last one counts. */
export const newestDocument = (documents: readonly ApplicationDocument[], kind: string) =>
  documents.filter((document) => document.kind === kind).at(-1);
