/*
 * Renders the details, location and price stages of a property. None of them keeps state: answers
 * are read from the editor and changed through it, and the save button shows only while the
 * listing can be edited. The details stage shows some questions at once and puts the rest behind
 * MoreQuestions. That rest is found by subtraction from PROPERTY_FIELDS, so a field added to the
 * table appears there by itself unless it is basic or named in NOT_MORE.
 */
import { Button, ThemedText } from '@marevo/ui';
import { AssetAreaPicker } from '../AssetAreaPicker';
import { PROPERTY_FIELDS, PROPERTY_LOCATION, propertyBasic } from '../sellingWords/propertyFields';
import { propertyListingTitle } from '../sellingWords/propertyStages';
import { AnswerControls, MoreQuestions, PriceControls, SaveButton, TextField } from './AnswerControl';
import type { ListingEditor } from './useListingEditor';

interface StageProps {
  editor: ListingEditor;
}

/**
 * Asked in the open part of the details whatever the kind. NOT_MORE repeats them so that they
 * don't come up a second time under the further details.
 */
const RISKS = ['mortgages', 'caveats', 'boundary_disputes'];

/** Not among the further details: asked elsewhere, only if they apply, or never. */
const NOT_MORE = [
  ...PROPERTY_LOCATION,
  ...RISKS,
  'county',
  'latitude',
  'longitude',
  'title_reference',
  'lease_expiry',
  'tenure_explanation',
  'seller_relationship_to_proprietor',
];

export function PropertyDetails({ editor }: StageProps) {
  const { kind, read, isEditable } = editor;
  // The wide type lets includes below take the plain strings that Object.keys gives.
  const basic: string[] = propertyBasic(kind);
  const tenure = read('tenure');
  // LEASEHOLD adds both the expiry and the explanation, OTHER_UNCLEAR the explanation alone, and
  // another tenure or none adds neither. Since NOT_MORE holds both fields, they don't slip into
  // the further details when they don't apply.
  const isLease = tenure === 'LEASEHOLD';
  // Keeps the order of the table. The result depends on the kind, because a field that is basic
  // for one kind and not for another moves between the open part and this one.
  const more = Object.keys(PROPERTY_FIELDS).filter((field) => !basic.includes(field) && !NOT_MORE.includes(field));
  return (
    <>
      <ThemedText variant="heading">Tell buyers about your property</ThemedText>
      <AnswerControls
        editor={editor}
        fields={[
          ...basic,
          ...(isLease ? ['lease_expiry'] : []),
          ...(isLease || tenure === 'OTHER_UNCLEAR' ? ['tenure_explanation'] : []),
          ...RISKS,
        ]}
      />
      <TextField editor={editor} field="description" label="Other details (optional)" multiline />
      <MoreQuestions editor={editor} show="More property details" hide="Hide extra details">
        <AnswerControls editor={editor} fields={more} />
      </MoreQuestions>
      {isEditable && <SaveButton editor={editor} guided="Save and choose location" otherwise="Save details" />}
    </>
  );
}

export function PropertyLocation({ editor }: StageProps) {
  const { read, change, canType, isEditable } = editor;
  // Skips the first two entries, which stand for the district and the town asked above with
  // controls of their own. The order of PROPERTY_LOCATION therefore matters: an entry put before
  // the third place would drop out here and push another one in.
  const [, , ...more] = PROPERTY_LOCATION;
  return (
    <>
      <ThemedText variant="heading">Where is your property?</ThemedText>
      <AssetAreaPicker value={read('district')} disabled={!canType} onChange={(district) => change({ district })} />
      <TextField editor={editor} field="town" label="Town or village" />
      <MoreQuestions editor={editor} show="More place details (optional)" hide="Hide other details">
        <AnswerControls editor={editor} fields={more} />
      </MoreQuestions>
      <ThemedText>Choose where the property is, not where you live.</ThemedText>
      {isEditable && <SaveButton editor={editor} guided="Save and set price" otherwise="Save location" />}
    </>
  );
}

/**
 * The title button replaces whatever stands in the title with one made from the kind and the town
 * as they are at the press; a town changed later doesn't alter it. Saving waits for as long as the
 * editor names a problem with this stage, and no problem is passed on as false.
 */
export function PropertyPrice({ editor }: StageProps) {
  const { kind, read, change, canType, isEditable } = editor;
  return (
    <>
      <ThemedText variant="heading">How much do you want?</ThemedText>
      <PriceControls editor={editor} label="Asking price (UGX)" yes="Price negotiable" no="Fixed price" />
      <TextField editor={editor} field="title" label="Listing title" />
      <Button
        variant="secondary"
        disabled={!canType}
        onPress={() => change({ title: propertyListingTitle(kind, read('town')) })}
      >
        Use property type and town
      </Button>
      {isEditable && (
        <SaveButton
          editor={editor}
          guided="Save and add documents"
          otherwise="Save price"
          waitsFor={editor.stageProblem() ?? false}
        />
      )}
    </>
  );
}
