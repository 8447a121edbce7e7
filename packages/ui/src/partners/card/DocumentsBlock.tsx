import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import type { ApplicationForm } from '../save/useApplicationForm';
import { DocumentRow } from './DocumentRow';

interface DocumentsBlockProps {
  form: ApplicationForm;
  note?: string;
  /** Hides the optional papers until the applicant asks for them. */
  foldsOptional?: boolean;
}

const CERTIFICATE_NOTE =
  'Choose "Certificate of Incorporation" for the certificate itself. Another document cannot stand in for it. A Marevo reviewer approves or rejects it; Marevo cannot check it against URSB.';

/** The papers that an application asks for. */
export function DocumentsBlock({ form, note, foldsOptional = false }: DocumentsBlockProps) {
  const { requiredDocuments, documents } = form.application;
  const [isOpen, setIsOpen] = useState(!foldsOptional);
  if (requiredDocuments.length === 0) return null;
  const isExtra = (kind: string, optional: boolean) => optional && !documents.some((one) => one.kind === kind);
  const hasExtras = requiredDocuments.some(({ kind, optional }) => isExtra(kind, optional));
  const needsCertificate = requiredDocuments.some(
    ({ kind, optional }) => kind === 'CERTIFICATE_OF_INCORPORATION' && !optional,
  );
  return (
    <Stack testID="application-documents">
      <ThemedText variant="heading">Documents</ThemedText>
      {[note, needsCertificate && CERTIFICATE_NOTE].map(
        (text) =>
          text && (
            <ThemedText key={text} variant="bodySmall" tone="muted">
              {text}
            </ThemedText>
          ),
      )}
      {foldsOptional && hasExtras && (
        <Button variant="secondary" expanded={isOpen} onPress={() => setIsOpen(!isOpen)}>
          {isOpen ? 'Hide extra documents' : 'Add extra documents (optional)'}
        </Button>
      )}
      {requiredDocuments
        .filter(({ kind, optional }) => isOpen || !isExtra(kind, optional))
        .map((wanted) => (
          <DocumentRow key={wanted.kind} form={form} wanted={wanted} />
        ))}
    </Stack>
  );
}
