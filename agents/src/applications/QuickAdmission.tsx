/*
 * Leads somebody through asking for the commerce workspace. The application and the membership
 * status together give either a verdict, drawn as an alert, or an open request, drawn as a form. A
 * submit goes through the write hook, and once the application counts as submitted the form gives
 * way to the verdict.
 */
import { AnswerAlert, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import type { SentForm } from '@marevo/ui/writes';
import type { AgentApplication } from '../standing/AgentMe';
import { type CommerceAnswers, submitCommerceRequest } from './applicationCalls';
import { CommerceRequestForm } from './CommerceRequestForm';
import { commerceRequest, isOpenRequest } from './commerceRequest';
import { useApplicationWrite } from './useApplicationWrite';

interface QuickAdmissionProps {
  application?: AgentApplication;
  membershipStatus?: string;
  /** Opens the workspace of an agent who was approved. */
  onBegin?: () => void;
}

/** How somebody asks to become a commerce agent, and what came of it. */
export function QuickAdmission({ application, membershipStatus, onBegin }: QuickAdmissionProps) {
  const { running, failure, write } = useApplicationWrite('COMMERCE');
  const request = commerceRequest(application, membershipStatus);
  // Who was suspended or revoked sees no heading that invites them to join and earn.
  const wasStopped = membershipStatus === 'SUSPENDED' || membershipStatus === 'REVOKED';

  const submit = (answers: CommerceAnswers, form: SentForm) =>
    write({
      name: 'submit',
      sends: answers,
      form,
      send: async (known) => {
        await submitCommerceRequest(answers);
        // Later parts win: the defaults, then what is known, then the new status. A first request
        // becomes version 0 without details, while a returned one keeps its own details and
        // version.
        return { workspace: 'COMMERCE', details: {}, version: 0, ...known, status: 'SUBMITTED' };
      },
      // An application that can no longer be asked for counts as sent, even when the answer to the
      // submit was lost.
      isDone: (known) => !isOpenRequest(known),
      isFinal: true,
    });

  // For the alert's tone mayBegin comes before waiting: success, else a warning while waiting,
  // else an alert. The Begin button needs both mayBegin and a caller that gave onBegin.
  return (
    <Stack>
      {!wasStopped && (
        <Stack gap={1}>
          <ThemedText variant="title">Become a Marevo Agent</ThemedText>
          <ThemedText tone="muted">Help people buy and sell. Invite people to Marevo. Earn money.</ThemedText>
        </Stack>
      )}
      {'verdict' in request ? (
        <InlineAlert
          tone={request.mayBegin ? 'success' : request.waiting ? 'warning' : 'alert'}
          action={request.mayBegin && onBegin ? { label: 'Begin', onPress: onBegin } : undefined}
        >
          {request.verdict}
        </InlineAlert>
      ) : (
        <CommerceRequestForm request={request} busy={Boolean(running)} onSubmit={submit} />
      )}
      {'verdict' in request && request.waiting && (
        <ThemedText tone="muted">Marevo approves new Agents. Once it has approved you, you can start here.</ThemedText>
      )}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </Stack>
  );
}
