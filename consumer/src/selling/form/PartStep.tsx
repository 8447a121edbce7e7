/*
 * Lets the seller pick the type of a spare part and then its name. The type comes from the parts
 * tree, and the name from a list that belongs to the type or from a text field. A new type resets
 * what depended on the old one, and a seller who is not bound to parts can leave this flow again.
 */
import { Button, EmptyState, QueryState, Section, Stack, TextInput, ThemedText } from '@marevo/ui';
import { TilePlaceholders } from '@marevo/ui/catalogue';
import { cutText } from '../../texts/typedText';
import { PartsCategoryPicker } from '../pickers/PartsCategoryPicker';
import { Choices } from './Choices';
import { MAX_TITLE } from './listingChecks';
import { partNameChoices } from './partNameChoices';
import { QuestionsStatus } from './QuestionsStatus';
import type { ListingFormView } from './useListingForm';

export function PartStep({ view }: { view: ListingFormView }) {
  const { categories, partsTree, values, form, work, part, isPartForGood, change, toggle, dispatch } = view;

  const chooseType = (categoryId: string) => {
    // Must look at the category still in values, which is the old one at this point. A title taken
    // from the old type's list is cleared, while a name the seller typed is kept.
    const isNameOfType = partNameChoices(values.categoryId).includes(values.title);
    // When the title is not from the list, the spread adds nothing and the title stays out of the
    // change.
    change({ categoryId, facts: {}, ...(isNameOfType && { title: '' }) });
    // Folds both optional areas again, as they were opened for the type before.
    toggle('extraDetails', false);
    toggle('ownPartName', false);
  };
  const leaveParts = () => {
    // Category and answers go together, since the answers are keyed by the questions of that
    // category. The title is not touched here.
    change({ categoryId: '', facts: {} });
    dispatch({ type: 'partsLeft' });
  };
  return (
    <Section title="2. What part is it?">
      <QueryState query={categories} skeleton={<TilePlaceholders count={6} />}>
        {() =>
          partsTree.length === 0 ? (
            <EmptyState compact icon="package" title="No spare parts can be listed right now" />
          ) : (
            <PartsCategoryPicker
              key={form.pickerRound}
              tree={partsTree}
              value={values.categoryId}
              onChange={chooseType}
              disabled={work.busy}
            />
          )
        }
      </QueryState>
      {part && <PartName view={view} />}
      <QuestionsStatus view={view} loading="Checking part type…" />
      {!isPartForGood && (
        <Button variant="secondary" size="sm" disabled={work.busy} onPress={leaveParts}>
          Sell something else
        </Button>
      )}
    </Section>
  );
}

function PartName({ view: { values, form, work, change, toggle } }: { view: ListingFormView }) {
  const names = partNameChoices(values.categoryId);
  // Compares the exact title: with the names “Brake pads” and “Brake disc”, “Brake disc” is a
  // listed name, but “Brake disc front” is the seller's own.
  const isOwnName = values.title.trim() !== '' && !names.includes(values.title);
  // The text field is open if the seller asked for it, if the type has no list, or if the title is
  // not in the list. The last case keeps a name typed earlier visible without any toggle.
  const isOwnShown = form.shown.ownPartName || names.length === 0 || isOwnName;
  return (
    <Stack gap={3}>
      {names.length > 0 && (
        <>
          <ThemedText variant="subheading">Tap the name of your part.</ThemedText>
          <Choices
            options={names.map((name) => ({ value: name, label: name }))}
            value={values.title}
            disabled={work.busy}
            onChoose={(title) => {
              // The title becomes a listed name and the toggle is switched off, so neither reason
              // to show the text field remains and it folds away.
              change({ title });
              toggle('ownPartName', false);
            }}
          />
          <Button
            variant="secondary"
            disabled={work.busy}
            expanded={isOwnShown}
            onPress={() => toggle('ownPartName', true)}
          >
            Other part name
          </Button>
        </>
      )}
      {isOwnShown && (
        <TextInput
          label="Name of the part"
          placeholder="e.g. Brake pads"
          value={values.title}
          editable={!work.busy}
          onChangeText={(text) => change({ title: cutText(text, MAX_TITLE) })}
        />
      )}
    </Stack>
  );
}
