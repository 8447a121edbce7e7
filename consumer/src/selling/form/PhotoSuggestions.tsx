/*
 * Offers a description of a new listing made from its first photo, and shows the result for the
 * seller to accept or drop. The hook makes the suggestion and applies it; this component decides
 * when to offer it and which of its fields to show. Nothing reaches the form's fields until the
 * seller presses the button to use it.
 */
import { Button, Card, IntoView, Stack, ThemedText } from '@marevo/ui';
import { personalPartsLeaf } from '../pickers/sellingTree';
import type { ListingFormView } from './useListingForm';
import { usePhotoSuggestion } from './usePhotoSuggestion';

/** Lets Marevo AI describe a new listing by its first photo. */
export function PhotoSuggestions({ view }: { view: ListingFormView }) {
  const { form, listing, isPart, canAct, partsTree, work, dispatch } = view;
  // Has to stay above the early return, because React needs the same hooks on every render.
  const { suggestion, suggest, applySuggestion } = usePhotoSuggestion(view);
  // Nothing is offered once a listing exists, or while the form holds no photo to look at.
  if (listing || form.photos.length === 0) return null;
  // For a part, the category path is shown just when the suggested category is found in the parts
  // tree. With no suggestion the lookup gets an empty id.
  const isPathShown = !isPart || personalPartsLeaf(partsTree, suggestion?.category_id ?? '') !== undefined;
  // The card has the photo's id as its key, so a suggestion for another photo mounts it anew. The
  // suggested description is left out for a part.
  return (
    <Stack gap={3} evenButtons>
      <Button
        variant="secondary"
        icon="assistant"
        testID="c2c-ai-suggest"
        disabled={!canAct}
        loading={work.running === 'suggest'}
        onPress={suggest}
      >
        {isPart ? 'Help me name the part' : 'Let Marevo AI describe my item'}
      </Button>
      <ThemedText variant="bodySmall" tone="muted">
        Marevo AI will look at your first photo. You choose the price and condition.
      </ThemedText>
      {suggestion && (
        <IntoView key={suggestion.photoId}>
          <Card>
            <Stack gap={3} evenButtons>
              <ThemedText variant="subheading">Check these suggestions</ThemedText>
              {suggestion.title && <ThemedText>{suggestion.title}</ThemedText>}
              {isPathShown && suggestion.category_path && (
                <ThemedText tone="muted">{suggestion.category_path}</ThemedText>
              )}
              {!isPart && suggestion.description && <ThemedText>{suggestion.description}</ThemedText>}
              <Button disabled={!canAct} onPress={applySuggestion}>
                Use suggestions
              </Button>
              <Button variant="secondary" disabled={work.busy} onPress={() => dispatch({ type: 'suggestionDropped' })}>
                I'll enter the details
              </Button>
              <ThemedText variant="bodySmall" tone="muted">
                Only empty fields will be filled. Check the details before selling.
              </ThemedText>
            </Stack>
          </Card>
        </IntoView>
      )}
    </Stack>
  );
}
