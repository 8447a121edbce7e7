import { failureOf, LoadError, ThemedText } from '@marevo/ui';
import type { ListingFormView } from './useListingForm';

/** Says that the questions of the category are being read, or could not be. */
export function QuestionsStatus({ view: { questions }, loading }: { view: ListingFormView; loading: string }) {
  if (questions.isLoading) return <ThemedText tone="muted">{loading}</ThemedText>;
  if (!questions.isError) return null;
  return <LoadError compact {...failureOf(questions)} />;
}
