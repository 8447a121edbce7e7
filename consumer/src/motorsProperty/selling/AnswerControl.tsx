/*
 * Provides the form controls with which the selling stages ask their questions. The controls keep
 * no answers of their own: they read from the shared editor and hand changes back to it as small
 * patches keyed by field name. The editor's noun picks the vehicle or property wording, and the
 * presence of listed choices decides between buttons and a text line. Nothing is sent until the
 * save button calls the editor.
 */
import { AmountInput, Button, Card, codeWords, lookUp, Stack, TextInput, ThemedText, typedAmount } from '@marevo/ui';
import type { ReactNode } from 'react';
import { motorPrice } from '../facts/motorPrice';
import { MOTOR_CHOICES, MOTOR_FIELDS, motorChoiceText } from '../sellingWords/motorFields';
import { PROPERTY_CHOICES, PROPERTY_FIELDS, propertyChoiceText } from '../sellingWords/propertyFields';
import { ChoiceButtons } from './ChoiceButtons';
import type { ListingEditor } from './useListingEditor';

/**
 * Fields that bring up a numeric keyboard. This is just a hint to the device: the answer still
 * reaches the editor as the string that was typed.
 */
const NUMBERS = ['model_year', 'registration_year', 'mileage', 'engine_cc', 'bedrooms', 'bathrooms'];

/**
 * The keys are the values that the editor's noun can take. Both entries have the same shape, so
 * the controls need no vehicle or property branch of their own to find labels and choices.
 */
const WORDS = {
  vehicle: { fields: MOTOR_FIELDS, choices: MOTOR_CHOICES, text: motorChoiceText },
  property: { fields: PROPERTY_FIELDS, choices: PROPERTY_CHOICES, text: propertyChoiceText },
} satisfies Record<string, Words>;

interface Words {
  fields: Record<string, string>;
  choices: Record<string, string[]>;
  text: (value: string) => string;
}

/** The question about a field. */
export const fieldLabel = ({ noun }: Pick<ListingEditor, 'noun'>, field: string): string =>
  lookUp<string>(WORDS[noun].fields, field) ?? codeWords(field);

interface AnswerControlProps {
  editor: ListingEditor;
  field: string;
}

/** Asks for one field: a few answers to choose from, or a line to type in. */
export function AnswerControl({ editor, field }: AnswerControlProps) {
  const { noun, read, change, canType } = editor;
  // The Words annotation widens the two exact tables to one common shape, so that a field known
  // just as a string can be looked up in either.
  const { choices, text }: Words = WORDS[noun];
  // No entry means that the field is typed. Adding a field to the choices table is therefore
  // enough to turn its text line into buttons.
  const values = lookUp(choices, field);
  const label = fieldLabel(editor, field);
  if (!values) return <TextField editor={editor} field={field} label={label} />;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">{label}</ThemedText>
        <ChoiceButtons
          choices={values.map((value) => [value, text(value)] as const)}
          value={read(field)}
          disabled={!canType}
          about={label}
          onChange={(value) => change({ [field]: value })}
        />
      </Stack>
    </Card>
  );
}

export const AnswerControls = ({ editor, fields }: { editor: ListingEditor; fields: readonly string[] }) =>
  fields.map((field) => <AnswerControl key={field} editor={editor} field={field} />);

interface TextFieldProps extends AnswerControlProps {
  label: string;
  multiline?: boolean;
}

/**
 * Takes its label from the caller, so a stage can use it directly with wording that differs from
 * the field tables, as the title reference does.
 */
export const TextField = ({ editor: { read, change, canType }, field, label, multiline }: TextFieldProps) => (
  <TextInput
    label={label}
    value={read(field)}
    multiline={multiline}
    editable={canType}
    inputMode={NUMBERS.includes(field) ? 'numeric' : undefined}
    onChangeText={(text) => change({ [field]: text })}
  />
);

/** What the seller asks, and whether buyers may offer less. */
export function PriceControls({
  editor,
  label,
  yes,
  no,
}: {
  editor: ListingEditor;
  label: string;
  yes: string;
  no: string;
}) {
  const { read, change, canType, data, isVehicle } = editor;
  // The price stays the typed string while it is edited. typedAmount turns it into an amount just
  // for the line below the field, which shows it in the listing's currency.
  const price = read('asking_price');
  return (
    <>
      <Stack gap={2}>
        <AmountInput
          aboveZero
          label={label}
          value={price}
          editable={canType}
          // No helper text: the price stands below the field, for all to see.
          helperText=""
          onChange={(typed) => change({ asking_price: typed })}
        />
        <ThemedText variant={isVehicle ? 'metric' : 'body'}>
          {motorPrice(typedAmount(price), data.listing.currency)}
        </ThemedText>
      </Stack>
      <Stack gap={2}>
        {isVehicle && <ThemedText>Can the buyer ask for a lower price?</ThemedText>}
        <ChoiceButtons
          choices={[
            ['YES', yes],
            ['NO', no],
          ]}
          value={read('negotiable')}
          disabled={!canType}
          onChange={(choice) => change({ negotiable: choice })}
        />
      </Stack>
    </>
  );
}

interface MoreQuestionsProps {
  editor: ListingEditor;
  /**
   * Label while the questions are folded; hide is the label while they are open. The fold is kept
   * in the editor under the one name "questions", so two of these blocks on the same editor would
   * open and close together.
   */
  show: string;
  hide: string;
  children: ReactNode;
}

/** Unfolds the questions that nobody has to answer. */
export const MoreQuestions = ({ editor: { unfolded, unfold }, show, hide, children }: MoreQuestionsProps) => (
  <>
    <Button
      variant="secondary"
      expanded={!!unfolded.questions}
      onPress={() => unfold({ questions: !unfolded.questions })}
    >
      {unfolded.questions ? hide : show}
    </Button>
    {unfolded.questions && children}
  </>
);

interface SaveButtonProps {
  editor: ListingEditor;
  /** The label while the seller is led through the listing stage by stage. */
  guided: string;
  otherwise: string;
  /**
   * What still has to be done before saving. It may be false so that a caller can write a
   * condition followed by && and the text.
   */
  waitsFor?: string | false;
}

/**
 * The spinner is tied to the work named "save", so another action in progress does not make this
 * button look as if it were saving.
 */
export const SaveButton = ({ editor, guided, otherwise, waitsFor }: SaveButtonProps) => (
  <Button
    block
    disabled={!editor.canSend || !editor.isEditable}
    waitsFor={waitsFor}
    loading={editor.work.running === 'save'}
    onPress={editor.save}
  >
    {editor.isGuided ? guided : otherwise}
  </Button>
);
