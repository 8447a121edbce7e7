/*
 * Shows the state of the terms query passed in: failure, loading, nothing, or the text itself.
 */
import { failureOf, LoadError, LoadingSkeleton, Section, ThemedText } from '@marevo/ui';
import type { SellingTermsWork } from './useSellingTerms';

/** The terms of selling, folded up under their title. */
export function SellingTermsText({ work: { terms, current } }: { work: SellingTermsWork }) {
  const { isError, isPending } = terms;
  // Failure comes first, so a failed read hides an older text too, just as `canAccept` then
  // refuses it.
  if (isError) {
    return <LoadError compact {...failureOf(terms)} title="Couldn't load the terms" />;
  }
  if (isPending) return <LoadingSkeleton rows={1} label="Loading the terms" />;
  if (!current) return null;
  return (
    <Section title={current.title} collapsible defaultOpen={false}>
      <ThemedText selectable>{current.content}</ThemedText>
    </Section>
  );
}
