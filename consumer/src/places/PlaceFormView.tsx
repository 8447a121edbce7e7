/*
 * Lays out the form of one place and turns what its parts report into actions for `change`. The
 * form's data lives with the caller; parts get slices of it and hand back new values. Saving waits
 * for whatever `missingInPlace` names, and for a mark on the map that has not been taken.
 */
import { Button, MARK_IS_LOOSE, Section, Stack } from '@marevo/ui';
import { type Dispatch, useState } from 'react';
import { AddressDetailsForm } from './AddressDetailsForm';
import { LabelChips } from './LabelChips';
import { LocationPicker } from './LocationPicker';
import { missingInPlace, needsArea, type PlaceForm, type PlaceFormAction } from './placeForm';
import { WayQuestion } from './WayQuestion';

interface PlaceFormViewProps {
  form: PlaceForm;
  change: Dispatch<PlaceFormAction>;
  saving: boolean;
  /**
   * Locks the map, the way question and both buttons. It also drops area hints, so a look-up that
   * ends late can't alter the form during that time.
   */
  busy: boolean;
  onSave: () => void;
  onCancel: () => void;
}

/** Where a place is, what it is called, and how to find it. */
export function PlaceFormView({ form, change, saving, busy, onSave, onCancel }: PlaceFormViewProps) {
  // Kept out of `form` because a loose mark is not part of the place yet. It comes before
  // `missingInPlace` as the reason for waiting: a form that is otherwise complete would still save
  // the old point.
  const [isMarkLoose, setIsMarkLoose] = useState(false);
  return (
    <>
      <Section title="Choose where it is">
        <Stack gap={5}>
          <LocationPicker
            value={form.point}
            disabled={busy}
            onChange={(point) => change({ type: 'point', point })}
            onCaptureMethod={(method) => change({ type: 'captured', method })}
            onPreview={(placeName) => change({ type: 'named', placeName })}
            onLooseMark={setIsMarkLoose}
            onAreaHint={(area) => !busy && change({ type: 'areaFound', area })}
          />
          <WayQuestion form={form} change={change} disabled={busy} />
          <LabelChips
            // Begins anew if somebody else has changed the place: they may have given it a name of its own.
            key={form.place?.version}
            label={form.label}
            onChange={(label) => change({ type: 'label', label })}
          />
          <AddressDetailsForm
            value={form.details}
            onChange={(details) => change({ type: 'details', details })}
            requireArea={needsArea(form)}
            mapWardId={form.mapWardId}
          />
        </Stack>
      </Section>
      <Stack gap={3}>
        <Button
          block
          size="lg"
          icon="check"
          loading={saving}
          disabled={busy}
          waitsFor={isMarkLoose ? MARK_IS_LOOSE : missingInPlace(form)}
          onPress={onSave}
        >
          {saving ? 'Saving…' : 'Save place'}
        </Button>
        <Button block variant="secondary" disabled={busy} onPress={onCancel}>
          Cancel
        </Button>
      </Stack>
    </>
  );
}
