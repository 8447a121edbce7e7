import { ListGroup, type PickedImage, Section, TextInput } from '@marevo/ui';
import { addCredential } from '../../api/calls/professionalProfiles';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { enumWords } from '../../texts/enumWords';
import { joined } from '../../texts/joined';
import { Chips } from '../Chips';
import { profileIn } from '../useProfileWrites';
import { WholeTextRow } from '../WholeTextRow';
import { PhotoUpload } from './PhotoUpload';
import { ProfileChooser, SaveStep, type StepProps } from './StepParts';

export const NO_DOCUMENT = { kind: 'IDENTITY', title: '', issuer: '', number: '' };

const DOCUMENT_KINDS = ['IDENTITY', 'BUSINESS_REGISTRATION', 'QUALIFICATION', 'LICENCE', 'INSURANCE', 'OTHER'];

/** They say who somebody is, whatever the profession. */
const KINDS_FOR_ALL = ['IDENTITY', 'BUSINESS_REGISTRATION'];

interface DocumentsStepProps extends StepProps {
  document: typeof NO_DOCUMENT;
  onChange: (document: typeof NO_DOCUMENT) => void;
}

export function DocumentsStep({ application, document, onChange }: DocumentsStepProps) {
  const { current, ids, profession, work, write } = application;
  const { kind, title, issuer, number } = document;
  const edit = (change: Partial<typeof NO_DOCUMENT>) => onChange({ ...document, ...change });
  const required = (current.checklist?.requiredEvidence ?? []).map(enumWords).join(', ');

  const upload = async (photo: PickedImage) => {
    const isUploaded = await write({
      name: 'document',
      to: KINDS_FOR_ALL.includes(kind) ? ids : [current.partner_id],
      what: document,
      photo,
      send: (id) =>
        addCredential(id, {
          kind,
          title: title || undefined,
          issuer: issuer || undefined,
          number: number || undefined,
          data: photo.base64,
          mime: photo.mediaType,
        }),
      isDone: (now, before, id) => documentIds(now, id).some((one) => !documentIds(before, id).includes(one)),
    });
    if (isUploaded) onChange({ ...NO_DOCUMENT, kind });
    return isUploaded;
  };

  return (
    <Section
      title="Documents"
      description={`Required for ${profession?.label || 'your profession'}: ${required}. Documents are private: only you and Marevo reviewers can open them. "Verified" appears only after Marevo reviews each one.`}
    >
      <ProfileChooser application={application} />
      {!!current.credentialList?.length && (
        <ListGroup>
          {current.credentialList.map((one) => (
            <WholeTextRow
              key={one.credentialId}
              title={joined([one.title, enumWords(one.kind)], ' · ')}
              text={joined([one.statusLabel, one.reviewNote], ' · ')}
            />
          ))}
        </ListGroup>
      )}
      <Chips options={DOCUMENT_KINDS} value={kind} onChange={(chosen = 'QUALIFICATION') => edit({ kind: chosen })} />
      <TextInput
        label="Document name (e.g. National ID, Practising certificate)"
        value={title}
        onChangeText={(text) => edit({ title: text })}
      />
      <TextInput label="Issued by (optional)" value={issuer} onChangeText={(text) => edit({ issuer: text })} />
      <TextInput
        label="Number (optional; only the last 4 characters are kept)"
        value={number}
        onChangeText={(text) => edit({ number: text })}
        autoCorrect={false}
      />
      <PhotoUpload
        label="Upload a photo of the document"
        disabled={work.busy}
        loading={work.running === 'document'}
        onPhoto={upload}
      />
      <SaveStep application={application} />
    </Section>
  );
}

const documentIds = (profiles: readonly ProfessionalApplication[], id: string) =>
  (profileIn(profiles, id)?.credentialList ?? []).map(({ credentialId }) => credentialId);
