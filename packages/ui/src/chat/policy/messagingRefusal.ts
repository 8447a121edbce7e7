import { isRecord } from '../../network/isRecord';
/** A message that the server refused by its messaging rules: sending it again would change nothing. */
export interface MessagingRefusal {
  /** "MESSAGING_RESTRICTED": the sender may not send any messages at present. */
  reason: 'MESSAGE_NOT_SENT' | 'MESSAGING_RESTRICTED';
  message: string;
  incidentId?: string;
  restrictionId?: string;
}

/** The refusal in a failed send; null for any other failure. */
export function messagingPolicyError(error: unknown): MessagingRefusal | null {
  const failure = fieldsOf(error);
  const { reason, error: text, incident_id, restriction_id } = fieldsOf(failure.body ?? failure.data);
  if (reason !== 'MESSAGE_NOT_SENT' && reason !== 'MESSAGING_RESTRICTED') return null;
  return {
    reason,
    message: textOf(text) || textOf(failure.message) || '',
    incidentId: textOf(incident_id),
    restrictionId: textOf(restriction_id),
  };
}

const fieldsOf = (value: unknown): Fields => (isRecord(value) ? value : {});
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

type Fields = Record<string, unknown>;
