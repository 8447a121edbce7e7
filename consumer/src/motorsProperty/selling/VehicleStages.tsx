/*
 * Renders the details, condition and price stages of a vehicle. Answers are read and changed
 * through the editor, so nothing typed is kept here. Which questions belong to a stage depends on
 * the kind and comes from motorStageFields. The condition stage also picks up what is left: fields
 * of MOTOR_FIELDS that no other list here names are offered as optional questions.
 */
import { Stack, ThemedText } from '@marevo/ui';
import { AssetAreaPicker } from '../AssetAreaPicker';
import { MOTOR_FIELDS } from '../sellingWords/motorFields';
import { motorStageFields } from '../sellingWords/motorStages';
import { AnswerControls, MoreQuestions, PriceControls, SaveButton, TextField } from './AnswerControl';
import type { ListingEditor } from './useListingEditor';

interface StageProps {
  editor: ListingEditor;
}

/**
 * The fields are worked out anew on each render, so another kind in the editor changes the
 * questions at once.
 */
export const VehicleDetails = ({ editor }: StageProps) => (
  <>
    <ThemedText variant="heading">Which vehicle is it?</ThemedText>
    <AnswerControls editor={editor} fields={motorStageFields(editor.kind, 'DETAILS')} />
    <SaveButton editor={editor} guided="Save and continue" otherwise="Save vehicle" />
  </>
);

/** Asked with the papers. */
const WITH_PAPERS = ['logbook_available', 'outstanding_finance', 'registration_number', 'vin'];

export function VehicleCondition({ editor }: StageProps) {
  const { kind } = editor;
  // Shown openly. The same list goes into the subtraction below, so none of these questions is
  // repeated among the optional ones.
  const asked = motorStageFields(kind, 'CONDITION');
  // All that must not appear under the optional questions. For example, vin is in WITH_PAPERS and
  // is filtered out, while a field in none of the three lists stays. A field that motorStageFields
  // drops for a kind comes up there instead, unless WITH_PAPERS has it.
  const elsewhere: string[] = [...asked, ...motorStageFields(kind, 'DETAILS'), ...WITH_PAPERS];
  return (
    <>
      <ThemedText variant="heading">How is your vehicle?</ThemedText>
      <AnswerControls editor={editor} fields={asked} />
      <MoreQuestions editor={editor} show="Other details (optional)" hide="Hide other details">
        <AnswerControls
          editor={editor}
          fields={Object.keys(MOTOR_FIELDS).filter((field) => !elsewhere.includes(field))}
        />
        <TextField editor={editor} field="description" label="Anything else?" multiline />
      </MoreQuestions>
      <SaveButton editor={editor} guided="Save and continue" otherwise="Save condition" />
    </>
  );
}

/**
 * Price and place share one stage and one save button, so the district and town changed here are
 * saved together with the price. The district is set through change directly, the town through its
 * text field.
 */
export function VehiclePrice({ editor }: StageProps) {
  const { read, change, canType } = editor;
  return (
    <>
      <ThemedText variant="heading">How much do you want?</ThemedText>
      <PriceControls editor={editor} label="Price (UGX)" yes="Yes" no="No, fixed price" />
      <ThemedText variant="heading">Where is the vehicle?</ThemedText>
      <Stack gap={4}>
        <AssetAreaPicker value={read('district')} disabled={!canType} onChange={(district) => change({ district })} />
        <TextField editor={editor} field="town" label="Town or trading centre" />
      </Stack>
      <SaveButton editor={editor} guided="Save and continue" otherwise="Save price & place" />
    </>
  );
}
