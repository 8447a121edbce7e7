import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { newestDocument } from '../applicationTables';
import type { Stages } from '../card/useStages';
import type { ApplicationForm } from '../save/useApplicationForm';
import { PUDO_STAGE_TITLES } from './pudoFacilities';

const QUESTIONS = ['NEEDS_CLARIFICATION', 'FOLLOW_UP_REQUIRED'];

interface PudoCorrectionsProps {
  form: ApplicationForm;
  stages: Stages;
}

/** What Marevo wants changed, with the buttons that lead there. */
export function PudoCorrections({ form, stages: { first, saveAndGoTo } }: PudoCorrectionsProps) {
  const { running, application } = form;
  const { checklist, documents } = application;
  const refused = documents.filter(
    (document) => document.reviewStatus === 'REJECTED' && document === newestDocument(documents, document.kind),
  );
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">What to fix</ThemedText>
      {checklist
        ?.filter(({ status }) => QUESTIONS.includes(status))
        .map(({ key, entryKey, entryLabel, title, reviewNote }) => (
          <InlineAlert key={`${key} ${entryKey}`} tone="alert">
            {[entryLabel, title, reviewNote].filter(Boolean).join(' — ')}
          </InlineAlert>
        ))}
      {refused.map(({ documentId, label, kind, reviewReason }) => (
        <InlineAlert key={documentId} tone="alert">
          {`${label || kind}: ${reviewReason || 'Add a new photo.'}`}
        </InlineAlert>
      ))}
      <ThemedText>Make the changes, then send your application again.</ThemedText>
      <Row wrap gap={2}>
        {PUDO_STAGE_TITLES.slice(first).map((title, index) => {
          const action = `save-${title}`;
          return (
            <Button
              key={title}
              size="sm"
              variant="secondary"
              loading={running === action}
              disabled={running !== undefined}
              onPress={() => void saveAndGoTo(first + index, action)}
            >
              {title}
            </Button>
          );
        })}
      </Row>
    </Stack>
  );
}
