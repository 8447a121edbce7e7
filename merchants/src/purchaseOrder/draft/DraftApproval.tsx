import { Card, InlineAlert, Select, Stack, ThemedText } from '@marevo/ui';
import { PoApprovalCard } from '../approval/PoApprovalCard';
import { DraftFailure } from './DraftFailure';
import type { Draft } from './useDraft';

interface DraftApprovalProps {
  draft: Draft;
  /** Reads the order again. */
  onDone: () => unknown;
}

/** What the spending rules of the business ask for before the order may go out. */
export function DraftApproval({ draft, onDone }: DraftApprovalProps) {
  const { order, mayPlace, isCurrent, isReady, change } = draft;
  // The last quote stays in any case: otherwise what was typed below, and what went wrong, would be gone.
  const quote = draft.lastQuote;
  if (!quote) return null;
  const { approval } = quote;
  if (!approval) {
    return <InlineAlert tone="alert">Could not check spending rules. Update the app and try again.</InlineAlert>;
  }
  const options = approval.cost_centres.map((name) => ({ value: name, label: name }));
  return (
    <>
      {mayPlace && (approval.centre_missing || order.cost_centre) && (
        <Card>
          <Stack gap={2}>
            <ThemedText variant="heading">Spending group</ThemedText>
            <Select
              label="Choose spending group"
              options={[{ value: '', label: 'Choose group' }, ...options]}
              value={order.cost_centre ?? ''}
              disabled={!isCurrent}
              onValueChange={(name) => name && change({ cost_centre: name }, { part: 'group' })}
            />
            <DraftFailure draft={draft} part="group" />
          </Stack>
        </Card>
      )}
      {quote.total && !approval.centre_missing && (
        <PoApprovalCard order={order} quote={{ ...quote, approval }} disabled={!isReady} onDone={onDone} />
      )}
    </>
  );
}
