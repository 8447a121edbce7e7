/*
 * Sends the first photo of the form to be read, keeps the answer in the form's state under that
 * photo's id, and on request copies it into fields that are still empty. The answer travels
 * through `dispatch`, so the suggestion is derived again on each render and disappears once
 * another photo comes first.
 */
import { type ListingChanges, suggestFromPhoto } from '../../api/calls/ownListings';
import { readPhoto } from '../../shared/keptPhoto';
import { personalPartsLeaf } from '../pickers/sellingTree';
import type { ListingFormView } from './useListingForm';

/** What Marevo AI sees on the first photo, and how it fills the empty fields. */
export function usePhotoSuggestion(view: ListingFormView) {
  const { form, listing, values, isPart, partsTree, market, canAct, work, dispatch, change } = view;
  const [first] = form.photos;
  const suggestion = form.suggestion && form.suggestion.photoId === first?.id ? form.suggestion : undefined;

  const suggest = () =>
    work.exclusive('suggest', async () => {
      dispatch({ type: 'suggestionDropped' });
      if (!first) return undefined;
      const seen = await suggestFromPhoto(await readPhoto(first));
      work.writer.check();
      dispatch({ type: 'suggested', suggestion: { ...seen, photoId: first.id } });
      return undefined;
    });

  const applySuggestion = () => {
    if (!canAct || listing || !suggestion) return;
    const { title, description, category_id: categoryId } = suggestion;
    const part = personalPartsLeaf(partsTree, categoryId ?? '');
    // A suggested id counts only if it is a leaf of the tree in use. An id that is not found
    // leaves `category` undefined, and the field as it was.
    const category = isPart ? part : personalPartsLeaf(market.data ?? [], categoryId ?? '');
    const fields: ListingChanges = { aiAssisted: true };
    if (title && !values.title.trim()) fields.title = title;
    if (description && !isPart && !part && !values.ownDescription.trim()) fields.description = description;
    // The category comes with empty `facts`, because answers belong to the questions of one
    // category.
    if (category && !values.categoryId) Object.assign(fields, { categoryId: category.id, facts: {} });
    change(fields);
    if (fields.categoryId) {
      if (part) dispatch({ type: 'partsEntered' });
      dispatch({ type: 'pickersRestarted' });
    }
    dispatch({ type: 'suggestionDropped' });
    work.say('Check the suggested details, then add your price and condition.');
  };

  return { suggestion, suggest, applySuggestion };
}
