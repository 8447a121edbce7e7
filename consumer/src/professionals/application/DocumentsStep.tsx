/*
 * Lists the documents of the current profile and uploads new ones as photos. The user sets a kind
 * and optional details first, and picking a photo sends everything at once, without a separate
 * send button. The details and the photo live in a form owned by the parent, so they outlast this
 * step. Success is judged by comparing the profiles before and after the write.
 */
import { codeWords, type PickedImage, Section, TextInput } from '@marevo/ui';
import { addCredential } from '../../api/calls/professionalProfiles';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import type { CustomerForm } from '../../shared/useCustomerForm';
import { joined } from '../../texts/joined';
import { Chips } from '../Chips';
import { profileIn } from '../useProfileWrites';
import { WholeTextRow } from '../WholeTextRow';
import { PhotoUpload } from './PhotoUpload';
import { StepList } from './StepList';
import { ProfileChooser, SaveStep, type StepProps } from './StepParts';

/**
 * The values a document form starts with. `photo` is missing until one has been picked.
 */
export const NO_DOCUMENT: { kind: string; title: string; issuer: string; number: string; photo?: PickedImage } = {
  kind: 'IDENTITY',
  title: '',
  issuer: '',
  number: '',
};

/**
 * The chips appear in this order. Pressing the chosen chip again keeps it, since a document can't
 * go without a kind.
 */
const DOCUMENT_KINDS = ['IDENTITY', 'BUSINESS_REGISTRATION', 'QUALIFICATION', 'LICENCE', 'INSURANCE', 'OTHER'];

/** Documents that say who somebody is, whatever the profession. */
const KINDS_FOR_ALL = ['IDENTITY', 'BUSINESS_REGISTRATION'];

interface DocumentsStepProps extends StepProps {
  document: CustomerForm<typeof NO_DOCUMENT>;
}

export function DocumentsStep({ application, document }: DocumentsStepProps) {
  const { current, ids, profession, work, write } = application;
  const { kind, title, issuer, number } = document.values;
  const edit = document.change;
  const required = (current.checklist?.requiredEvidence ?? []).map(codeWords).join(', ');

  // Sends one photo with the details as they are now. An identity document goes to all `ids`, a
  // licence only to the current profile. `isDecided` is true when the user presses "Send this
  // photo again", where the earlier attempt may have arrived after all.
  const upload = (photo: PickedImage, isDecided?: boolean) => {
    // Keeps the photo in the form before it is sent. If the upload fails, `PhotoUpload` finds it
    // as `unsent` and can offer it again without another visit to the picker.
    edit({ photo });
    void write({
      name: 'document',
      isDecided,
      form: document,
      to: KINDS_FOR_ALL.includes(kind) ? ids : [current.partner_id],
      sends: [kind, title, issuer, number, photo.base64],
      isFinal: true,
      // Empty details are left out of the request instead of being sent as empty strings.
      send: (id) =>
        addCredential(id, {
          kind,
          title: title || undefined,
          issuer: issuer || undefined,
          number: number || undefined,
          data: photo.base64,
          mime: photo.mediaType,
        }),
      // The upload has arrived if the profile now holds a document that was not there before and
      // that matches in kind and title. With documents 1 and 2 before and 1, 2 and 3 after, only 3
      // is looked at. Without the check on `before`, an older document of the same kind would pass
      // for the new one whenever the title is blank.
      isDone: (now, before, id) =>
        papersOf(now, id).some(
          (one) =>
            !papersOf(before, id).some(({ credentialId }) => credentialId === one.credentialId) &&
            one.kind === kind &&
            // A document without a title gets one from Marevo.
            (title.trim() === '' || one.title.trim() === title.trim()),
        ),
      // Sets the kind to the one this upload was sent with, so the next document starts from it.
      close: () => edit({ kind }),
    });
  };

  return (
    <Section
      title="Documents"
      description={`Required for ${profession?.label || 'your profession'}: ${required}. Documents are private: only you and Marevo reviewers can open them. "Verified" appears only after Marevo reviews each one.`}
    >
      <ProfileChooser application={application} />
      <StepList
        application={application}
        key={current.partner_id}
        rows={current.credentialList}
        keyOf={(one) => one.credentialId}
        renderRow={(one) => (
          <WholeTextRow
            title={joined([one.title, codeWords(one.kind)], ' · ')}
            text={joined([one.statusLabel, one.reviewNote], ' · ')}
          />
        )}
      />
      <Chips options={DOCUMENT_KINDS} value={kind} onChange={(chosen = kind) => edit({ kind: chosen })} />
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
        unsent={document.values.photo}
        onPhoto={upload}
      />
      <SaveStep application={application} typed={[title, issuer, number]} addLabel="Upload a photo of the document" />
    </Section>
  );
}

/**
 * An unknown profile, or one without a list, counts as having no documents. `isDone` can then
 * compare both states without checks of its own, and any document is new to a profile that had
 * none.
 */
const papersOf = (profiles: readonly ProfessionalApplication[], id: string) =>
  profileIn(profiles, id)?.credentialList ?? [];
