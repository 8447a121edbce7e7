import { useState } from 'react';
import type { ApplicationDocument } from '../../../account/onboarding/partnerApplication';
import { Button } from '../../../controls/buttons/Button';
import { ThemedText } from '../../../controls/text/ThemedText';
import { IntoView } from '../../../layout/IntoView';
import { Stack } from '../../../layout/Stack';
import { newestDocument } from '../../applicationTables';
import { AgreementText, wordingOf } from '../../card/AgreementsBlock';
import { UnsentPaper } from '../../card/UnsentPaper';
import { StepProblemAlert } from './StepProblemAlert';
import type { StepProps } from './useRegistration';

/** The certificate and the agreements, before the registration is sent. */
export function PapersStep({ registration }: StepProps) {
  const { application, form, problem, uploadDocument } = registration;
  const { requiredDocuments, documents, agreements } = application;
  const { running, acceptAgreement } = form;
  const [open, setOpen] = useState<string>();
  const needed = requiredDocuments.filter(({ optional }) => !optional);
  return (
    <>
      <StepProblemAlert problem={problem} />
      {needed.length > 0 && (
        <Stack testID="application-documents">
          {needed.map(({ kind, label }) => {
            const newest = newestDocument(documents, kind);
            return (
              <Stack key={kind} gap={2}>
                <ThemedText variant="subheading">{label}</ThemedText>
                {newest && <ThemedText tone="muted">{verdictOn(newest)}</ThemedText>}
                <Button
                  variant="secondary"
                  about={label}
                  loading={running === `document-${kind}`}
                  disabled={running !== undefined}
                  onPress={() => void uploadDocument(kind)}
                  testID={`app-doc-${kind}`}
                >
                  {newest ? 'Replace document' : 'Upload document'}
                </Button>
                <UnsentPaper form={form} kind={kind} label={label} action={`document-${kind}`} />
              </Stack>
            );
          })}
        </Stack>
      )}
      <Stack testID="application-agreements">
        {agreements?.map((agreement) => {
          const { kind, title, version, text, accepted } = agreement;
          const wording = wordingOf(agreement);
          return (
            <IntoView key={kind} on={open === wording ? wording : 0}>
              <Stack gap={3}>
                <Button
                  block
                  variant="secondary"
                  expanded={open === wording}
                  onPress={() => setOpen(open === wording ? undefined : wording)}
                  testID={`agreement-read-${kind}`}
                >
                  {title}
                </Button>
                {open === wording && <AgreementText>{text}</AgreementText>}
                <Button
                  block
                  variant={accepted ? 'secondary' : 'primary'}
                  about={title}
                  loading={running === `agreement-${kind}`}
                  disabled={accepted || open !== wording || running !== undefined}
                  onPress={() => acceptAgreement(kind, version)}
                  testID={`agreement-accept-${kind}`}
                >
                  {accepted ? 'Agreement accepted' : 'I have read and accept the agreement'}
                </Button>
              </Stack>
            </IntoView>
          );
        })}
      </Stack>
    </>
  );
}

const verdictOn = ({ reviewStatus, reviewReason }: ApplicationDocument): string =>
  reviewStatus === 'REJECTED'
    ? ['Upload a replacement certificate.', reviewReason].filter(Boolean).join(' ')
    : 'Uploaded';
