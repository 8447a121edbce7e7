import { type BadgeTone, codeText, lookUp } from '@marevo/ui';

export const SUPPORT_STATUS_COPY = {
  OPEN: 'A person from support will look at this',
  RESOLVED: 'Resolved by support',
};

export const supportStatusText = (status: string): string => lookUp(SUPPORT_STATUS_COPY, status) ?? 'With support';

export const SUPPORT_COPY = {
  button: 'Contact support',
  prompt: 'What do you need help with?',
  send: 'Send to support',
  sent: 'Sent. A person from support will look at this.',
  person: 'Contact a person',
  personDefault: 'I would like to talk to a person.',
  followCase: 'You can follow this case, and read replies, under Profile > Help > My support cases.',
  followCaseAssisted:
    'Marevo answers in the customer\'s own app, under More > Help & support cases. To reach Marevo yourself, go "Back to Agent" and open "Chats".',
};

const CASE_STATUS_LABEL = {
  QUEUED: 'Waiting for support',
  ASSIGNED: 'With a person',
  ESCALATED: 'With a senior team member',
  RESOLVED: 'Resolved',
  REOPENED: 'Reopened',
};

/** What a support case's status is called. */
export const caseStatusText = (status: string): string => lookUp(CASE_STATUS_LABEL, status) ?? codeText(status);

export const caseStatusTone = (status: string): BadgeTone =>
  status === 'ESCALATED' ? 'alert' : status === 'RESOLVED' ? 'success' : 'neutral';
