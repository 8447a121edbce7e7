/*
 * Lists the work samples of the current profile, and adds or removes one at a time. Both add
 * buttons end in `add`, which puts the photo into the form and hands `write` the request together
 * with a check that recognises the new sample in the profiles. Removing goes through the same
 * `write`, after a dialog that holds the id of the tapped sample. What is typed lives in the
 * caller's `sample` form, so it outlives this component.
 */
import { Button, ConfirmDialog, countProblem, type PickedImage, Section, TextInput, typedCount } from '@marevo/ui';
import { useState } from 'react';
import { addWorkSample, removeWorkSample } from '../../api/calls/professionalProfiles';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import type { CustomerForm } from '../../shared/useCustomerForm';
import { profileIn } from '../useProfileWrites';
import { WholeTextRow } from '../WholeTextRow';
import { PhotoUpload } from './PhotoUpload';
import { StepList } from './StepList';
import { ProfileChooser, SaveStep, type StepProps } from './StepParts';

/**
 * The year stays text as typed until it is sent. The type is spelled out because `photo` has no
 * starting value to infer it from.
 */
export const NO_SAMPLE: { title: string; description: string; year: string; photo?: PickedImage } = {
  title: '',
  description: '',
  year: '',
};

interface SamplesStepProps extends StepProps {
  sample: CustomerForm<typeof NO_SAMPLE>;
}

export function SamplesStep({ application, sample }: SamplesStepProps) {
  const { current, work, write } = application;
  const { partner_id: id } = current;
  const { title, description, year } = sample.values;
  // The id of the sample to remove; undefined keeps the dialog closed.
  const [asked, setAsked] = useState<string>();
  // A profile that is not in the list, or has no portfolio, counts as one without samples.
  const samplesIn = (profiles: readonly ProfessionalApplication[]) => profileIn(profiles, id)?.portfolio ?? [];
  const isIn = (profiles: readonly ProfessionalApplication[], sampleId: string) =>
    samplesIn(profiles).some((one) => one.id === sampleId);
  const edit = sample.change;
  // Both add buttons run under this one name; whether the form holds a photo decides which of them
  // shows the spinner.
  const isAdding = work.running === 'sample';
  // An empty year is fine; only text that `typedCount` cannot take blocks adding.
  const canAdd = title.trim() !== '' && typedCount(year) !== undefined && !work.busy;

  const add = (photo?: PickedImage, isDecided?: boolean) => {
    // Kept in the form so that `PhotoUpload` can offer it again as unsent. Adding without a photo
    // clears one kept earlier.
    edit({ photo });
    void write({
      name: 'sample',
      isDecided,
      form: sample,
      to: [id],
      sends: [title, description, year, photo?.base64],
      isFinal: true,
      // An empty year goes out as undefined, and `data` and `mime` are present only together.
      send: () =>
        addWorkSample(id, {
          title,
          description,
          year: typedCount(year) || undefined,
          ...(photo && { data: photo.base64, mime: photo.mediaType }),
        }),
      // An equal title is not enough, as an older sample may have it too: with s1 "House" before,
      // only a further id such as s2 counts. A missing description equals an empty one.
      isDone: (now, before) =>
        samplesIn(now).some(
          (one) =>
            !isIn(before, one.id) &&
            one.title.trim() === title.trim() &&
            (one.description ?? '').trim() === description.trim(),
        ),
    });
  };
  const remove = async (sampleId: string) => {
    await write({
      name: 'remove',
      to: [id],
      sends: sampleId,
      send: () => removeWorkSample(id, sampleId),
      isDone: (now) => !isIn(now, sampleId),
    });
    // Closes the dialog only after the write has ended, so it can show that it is busy.
    setAsked(undefined);
  };

  return (
    <Section
      title="Work samples (optional)"
      description="Photos and short descriptions of work you did. Only add work you did yourself."
    >
      <ProfileChooser application={application} />
      <StepList
        application={application}
        key={id}
        rows={current.portfolio}
        keyOf={(one) => one.id}
        renderRow={(one) => (
          <WholeTextRow
            role="button"
            title={one.title}
            text={one.description}
            disabled={work.busy}
            onPress={() => setAsked(one.id)}
          />
        )}
      />
      <TextInput label="Title" value={title} onChangeText={(text) => edit({ title: text })} />
      <TextInput
        label="Description"
        multiline
        value={description}
        onChangeText={(text) => edit({ description: text })}
      />
      <TextInput
        label="Year"
        inputMode="numeric"
        maxLength={4}
        value={year}
        error={countProblem(year)}
        onChangeText={(typed) => edit({ year: typed })}
      />
      <PhotoUpload
        label="Add with a photo"
        disabled={!canAdd}
        loading={isAdding && !!sample.values.photo}
        unsent={sample.values.photo}
        onPhoto={add}
      />
      <Button variant="secondary" disabled={!canAdd} loading={isAdding && !sample.values.photo} onPress={() => add()}>
        Add without a photo
      </Button>
      <SaveStep application={application} typed={[title, description, year]} addLabel="Add with a photo" />
      <ConfirmDialog
        open={asked !== undefined}
        title="Remove this work sample?"
        body="Its photo goes with it."
        confirmLabel="Remove"
        confirmVariant="danger"
        busy={work.running === 'remove'}
        onConfirm={() => void (asked && remove(asked))}
        onCancel={() => setAsked(undefined)}
      />
    </Section>
  );
}
