/*
 * Shows where a master application stands and, while there is none or it is still open, the form
 * to fill in. The heading joins the status and the review note: RETURNED with 'Which city?' reads
 * 'returned · Which city?', while SUBMITTED stands alone.
 */
import { AnswerAlert, Stack, ThemedText } from '@marevo/ui';
import type { AgentApplication } from '../standing/AgentMe';
import { MasterApplicationForm } from './MasterApplicationForm';
import { isOpenApplication } from './masterForm';
import { useApplicationWrite } from './useApplicationWrite';

/** How somebody applies to act for a business, and what came of it. */
export function Admission({ application }: { application?: AgentApplication }) {
  // The write state lives here and not in the form, so it outlasts the form, which goes once the
  // application is sent. The failure is held back from the form because it is drawn below it.
  const { failure, ...writing } = useApplicationWrite('MASTER');
  return (
    <Stack>
      <Stack gap={1}>
        <ThemedText variant="title">Master Agent application</ThemedText>
        {application && <ThemedText variant="subheading">{standingOf(application)}</ThemedText>}
        {application?.status === 'SUBMITTED' && (
          <ThemedText tone="muted">Marevo checks it. You will find its answer here.</ThemedText>
        )}
      </Stack>
      {(!application || isOpenApplication(application)) && (
        <MasterApplicationForm application={application} {...writing} />
      )}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </Stack>
  );
}

/** What Marevo has said stands until the application is sent again. */
const standingOf = ({ status, review_note }: AgentApplication) =>
  [status.toLowerCase(), status !== 'SUBMITTED' && review_note].filter(Boolean).join(' · ');
