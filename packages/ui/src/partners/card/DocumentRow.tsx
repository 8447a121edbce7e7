import { StyleSheet } from 'react-native';
import { FormProblem } from '../../account/FormProblem';
import type { ApplicationDocument, RequiredDocument } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { newestDocument } from '../applicationTables';
import type { ApplicationForm } from '../save/useApplicationForm';
import { DoneMark } from './DoneMark';
import { pickPaper } from './pickPaper';
import { UnsentPaper } from './UnsentPaper';

interface DocumentRowProps {
  form: ApplicationForm;
  wanted: RequiredDocument;
}

/** One paper: a photo of it, and what Marevo thinks of the photos that were sent. */
export function DocumentRow({ form, wanted: { kind, label, optional } }: DocumentRowProps) {
  const { application, running } = form;
  const newest = newestDocument(application.documents, kind);
  const isRefused = newest?.reviewStatus === 'REJECTED';
  const action = `doc-${kind}`;
  const add = () =>
    form.run(action, async () => {
      const photo = await pickPaper();
      if (!photo) throw new FormProblem('No file was chosen.');
      await form.calls.uploadDocument({ kind, dataBase64: photo.base64 });
    });
  return (
    <Stack gap={2}>
      <Row>
        <DoneMark isDone={newest !== undefined && !isRefused} />
        <ThemedText style={styles.label}>
          {label}
          {optional && ' (optional)'}
        </ThemedText>
        <Button
          size="sm"
          variant="secondary"
          loading={running === action}
          disabled={running !== undefined}
          accessibilityLabel={`${newest ? 'Replace' : 'Add'} ${label}`}
          onPress={() => void add()}
          testID={`application-doc-${kind}`}
        >
          {newest ? 'Replace' : 'Add photo'}
        </Button>
      </Row>
      <UnsentPaper form={form} kind={kind} label={label} action={action} />
      {application.documents
        .filter((document) => document.kind === kind)
        .map((document) => (
          <ThemedText key={document.documentId} variant="bodySmall" tone="muted">
            {verdictOn(document, application.status === 'DRAFT')}
          </ThemedText>
        ))}
      {isRefused && <InlineAlert tone="alert">Add the correct document and submit again.</InlineAlert>}
    </Stack>
  );
}

function verdictOn({ reviewStatus, reviewReason }: ApplicationDocument, isDraft: boolean): string {
  if (reviewStatus === 'APPROVED') return 'Checked by Marevo.';
  if (reviewStatus === 'REJECTED') return `Not accepted: ${reviewReason || 'Marevo asked for another one.'}`;
  return isDraft ? 'Uploaded; Marevo looks at it after you submit.' : 'With Marevo.';
}

const styles = StyleSheet.create({ label: { flex: 1 } });
