/*
 * Asks for the condition of the thing, its faults and the answers its category needs. For
 * something that is not a part, it first asks for the name and the category, since a part has its
 * own step for these. Typed and tapped values go to the view's change and are read back from its
 * values. Choosing a category that belongs to the spare parts also moves the form over to the
 * parts flow.
 */
import { lookUp, QueryState, Section, Stack, TextInput, ThemedText } from '@marevo/ui';
import { TilePlaceholders } from '@marevo/ui/catalogue';
import { ITEM_CONDITION_LABEL, PART_CONDITIONS } from '../../texts/itemConditions';
import { cutText } from '../../texts/typedText';
import { CategoryCascade } from '../pickers/CategoryCascade';
import { personalPartsLeaf } from '../pickers/sellingTree';
import { CategoryFacts } from './CategoryFacts';
import { Choices } from './Choices';
import { MAX_DESCRIPTION, MAX_TITLE } from './listingChecks';
import { PartDamage } from './PartDamage';
import type { ListingFormView } from './useListingForm';

export function ConditionStep({ view }: { view: ListingFormView }) {
  // Two flags steer this step: isPart decides the title and whether ItemKind is drawn, while
  // hasPartWords decides the condition labels and the kind of damage fields. Don't swap one for
  // the other.
  const { isPart, hasPartWords, choices, values, work, change } = view;
  // A condition code without a label in the chosen table is shown as the code itself, so it can
  // still be picked.
  const labels = hasPartWords ? PART_CONDITIONS : ITEM_CONDITION_LABEL;
  return (
    <Section title={isPart ? '3. What condition is it in?' : '2. What are you selling?'}>
      {!isPart && <ItemKind view={view} />}
      <ThemedText variant="subheading">{isPart ? values.title : 'Condition'}</ThemedText>
      <Choices
        options={(choices?.conditions ?? []).map((code) => ({ value: code, label: lookUp(labels, code) ?? code }))}
        value={values.condition}
        disabled={work.busy}
        onChoose={(condition) => change({ condition })}
      />
      {hasPartWords ? (
        <PartDamage view={view} />
      ) : (
        <>
          <TextInput
            multiline
            label="Describe the item"
            placeholder="e.g. Works well. Small scratch on the back."
            value={values.ownDescription}
            editable={!work.busy}
            onChangeText={(text) => change({ description: cutText(text, MAX_DESCRIPTION) })}
          />
          <TextInput
            label="Damage or faults (optional)"
            value={values.conditionNote}
            editable={!work.busy}
            onChangeText={(conditionNote) => change({ conditionNote })}
          />
        </>
      )}
      <CategoryFacts view={view} />
    </Section>
  );
}

/** What a thing is called, and where buyers find it. */
function ItemKind({ view: { values, market, partsTree, form, work, change, dispatch } }: { view: ListingFormView }) {
  const chooseCategory = (categoryId: string) => {
    // The answers belong to the questions of the category before, so they are emptied in the same
    // change that sets the new one.
    change({ categoryId, facts: {} });
    // Sent after the change, and just for a category that personalPartsLeaf finds in the parts
    // tree.
    if (personalPartsLeaf(partsTree, categoryId)) dispatch({ type: 'partsEntered' });
  };
  // Categories already read are handed to QueryState even if a later read failed. Placeholders
  // stand in while there is neither data nor an error. The cascade has form.pickerRound as its
  // key, so a new round mounts it afresh.
  return (
    <Stack>
      <TextInput
        label="What are you selling?"
        placeholder="e.g. Samsung television"
        value={values.title}
        editable={!work.busy}
        onChangeText={(text) => change({ title: cutText(text, MAX_TITLE) })}
      />
      {market.data || market.isError ? (
        <QueryState query={market}>
          {(tree) => (
            <CategoryCascade
              key={form.pickerRound}
              tree={tree}
              value={values.categoryId}
              onChange={chooseCategory}
              disabled={work.busy}
            />
          )}
        </QueryState>
      ) : (
        // Also drawn without a connection: the categories are read as soon as there is one.
        <TilePlaceholders count={6} />
      )}
    </Stack>
  );
}
