/*
 * Shows the questions of the chosen category and writes each answer into the form's facts. The
 * list of questions comes from the view, and a required question is always drawn, while an
 * optional one waits until the extra details are opened. An answer goes out through the view's
 * change and comes back in its values, so nothing is kept here.
 */
import { lookUp, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { CategoryQuestion } from '../../records/selling/sellingChoices';
import { Choices } from './Choices';
import { PART_FACT_LABELS } from './partWords';
import { QuestionsStatus } from './QuestionsStatus';
import { ShowMore } from './ShowMore';
import type { ListingFormView } from './useListingForm';

const YES_NO = [
  { value: 'YES', label: 'Yes' },
  { value: 'NO', label: 'No' },
];

/** The questions of the category. Optional ones are shown only if the seller asks for them. */
export function CategoryFacts({ view }: { view: ListingFormView }) {
  // ShowMore is drawn when at least one question is optional; with required questions alone there
  // is nothing to open.
  const { asked, form, hasPartWords } = view;
  const isMoreShown = form.shown.extraDetails === true;
  return (
    <Stack>
      <QuestionsStatus view={view} loading="Loading item questions…" />
      {asked.some(({ required }) => !required) && (
        <ShowMore
          view={view}
          part="extraDetails"
          show={hasPartWords ? 'Add numbers or vehicle details (if known)' : 'Add extra details'}
          hide="Hide extra details"
        />
      )}
      {asked
        .filter(({ required }) => required || isMoreShown)
        .map((question) => (
          <Question key={question.key} question={question} view={view} />
        ))}
    </Stack>
  );
}

function Question({ question, view }: { question: CategoryQuestion; view: ListingFormView }) {
  const { values, hasPartWords, work, change } = view;
  const { key, required, kind, choices } = question;
  // A part word is used if there is one for this key; otherwise the question's own label stands.
  const name = (hasPartWords && lookUp(PART_FACT_LABELS, key)) || question.label;
  const label = required ? name : `${name} (optional)`;
  const answer = values.facts[key] ?? '';
  // Copies the other answers first, because change receives the whole facts object and not a
  // single answer.
  const give = (text: string) => change({ facts: { ...values.facts, [key]: text } });
  if (kind === 'TEXT') {
    return <TextInput label={label} value={answer} editable={!work.busy} onChangeText={give} />;
  }
  // A YES_NO question gets the two fixed options. Other kinds use each choice as both value and
  // label, and a question without choices shows no cards.
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">{label}</ThemedText>
      <Choices
        options={kind === 'YES_NO' ? YES_NO : (choices ?? []).map((one) => ({ value: one, label: one }))}
        value={answer}
        disabled={work.busy}
        onChoose={give}
      />
    </Stack>
  );
}
