/*
 * Collects the damage note of a part, by a tap on a ready answer or by typing. Cards and text
 * field share one value, conditionNote, so the last one used replaces what the other wrote.
 */
import { Stack, TextInput, ThemedText } from '@marevo/ui';
import { cutText } from '../../texts/typedText';
import { Choices } from './Choices';
import { ShowMore } from './ShowMore';
import type { ListingFormView } from './useListingForm';

/**
 * The text is also the value, so a tapped note is stored as the very words the seller saw.
 */
const NOTES = ['No faults I know of', 'Not sure', 'Damage shown in photos'].map((note) => ({
  value: note,
  label: note,
}));

/** What is wrong with a part, mostly told by one tap. */
export function PartDamage({ view }: { view: ListingFormView }) {
  const { values, work, form, change } = view;
  // A card is selected while the note equals its text: typing “Not sure, maybe cracked” after
  // tapping “Not sure” leaves no card selected. The description field is drawn just for text that
  // is more than spaces.
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">Does it have damage or faults?</ThemedText>
      <Choices
        options={NOTES}
        value={values.conditionNote}
        disabled={work.busy}
        onChoose={(conditionNote) => change({ conditionNote })}
      />
      <ShowMore view={view} part="damage" show="Add damage details" hide="Hide damage details" />
      {form.shown.damage && (
        <TextInput
          label="Tell the buyer about damage"
          value={values.conditionNote}
          editable={!work.busy}
          onChangeText={(text) => change({ conditionNote: cutText(text, 500) })}
        />
      )}
      {values.ownDescription.trim() !== '' && (
        <TextInput
          multiline
          label="Existing description"
          value={values.ownDescription}
          editable={!work.busy}
          onChangeText={(description) => change({ description })}
        />
      )}
      <ThemedText variant="bodySmall" tone="muted">
        Only add details you know. Leave unknown details blank.
      </ThemedText>
    </Stack>
  );
}
