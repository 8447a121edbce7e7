import type { ReactNode } from 'react';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { isEditable } from '../applicationTables';
import { UnaddedContext } from '../fields/unadded';
import type { ApplicationForm } from '../save/useApplicationForm';
import { ApplicationHead } from './ApplicationHead';
import { SentApplication } from './SentApplication';

interface ApplicationFrameProps {
  form: ApplicationForm;
  title?: string;
  /** Asks the server where the application stands. */
  onCheck: () => unknown;
  checkLabel?: string;
  /** The form, while the application may be changed. */
  children: ReactNode;
}

/** The card of one application: where it stands, and its form or the way to ask again. */
export function ApplicationFrame({ form, title, onCheck, checkLabel, children }: ApplicationFrameProps) {
  const { application, error } = form;
  const { applicationId, kind, status, reviewNote } = application;
  const isReturned = status === 'MORE_INFORMATION_REQUIRED';
  return (
    <Card testID={`application-${applicationId}`}>
      <Stack>
        <ApplicationHead application={application} title={title} />
        {isReturned && reviewNote && (
          <InlineAlert tone="alert" testID="application-review-note">
            {kind === 'PUDO_COMPANY' ? reviewNote : `Operations asked: ${reviewNote}`}
          </InlineAlert>
        )}
        {isEditable(application) ? (
          <UnaddedContext value={form.setUnadded}>{children}</UnaddedContext>
        ) : (
          <>
            {error && <AnswerAlert tone="alert">{error}</AnswerAlert>}
            <SentApplication application={application} onCheck={onCheck} checkLabel={checkLabel} />
          </>
        )}
      </Stack>
    </Card>
  );
}
