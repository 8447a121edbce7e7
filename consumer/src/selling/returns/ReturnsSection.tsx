/*
 * Lists a seller's returns and the items that buyers never fetched, with one refresh button for
 * both. The two lists and the actions on them come from a single `useSaleReturns` object that is
 * handed to the cards, so one running action turns `canAct` off for all of them. The queries load
 * and fail separately: uncollected items can show while the returns are still loading.
 */
import {
  Button,
  EmptyState,
  failureOf,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  QueryState,
  Section,
  Stack,
} from '@marevo/ui';
import { ReturnCard } from './ReturnCard';
import { isOpenReturn, isWaiting } from './returnStates';
import { UncollectedCard } from './UncollectedCard';
import { useSaleReturns } from './useSaleReturns';

interface ReturnsSectionProps {
  /** Finished returns are shown, too. */
  showsCompleted: boolean;
  /**
   * Must flip `showsCompleted` in the parent, as the section keeps no copy of it.
   */
  onToggleCompleted: () => void;
  /** The customer may start a new listing. */
  mayList: boolean;
  onRelisted: () => void;
}

/** What comes back to the seller, and what nobody fetched. */
export function ReturnsSection({ showsCompleted, onToggleCompleted, mayList, onRelisted }: ReturnsSectionProps) {
  const work = useSaleReturns(onRelisted);
  const { returns, uncollected, online, canAct } = work;
  // Missing data counts as an empty list here, so the empty state below checks `uncollected.data`
  // as well and doesn't appear before that query has answered.
  const items = uncollected.data ?? [];
  const shownItems = items.filter((item) => showsCompleted || isWaiting(item));
  return (
    <Stack>
      <Button variant="secondary" icon="refresh" disabled={!canAct} onPress={work.refresh}>
        Refresh returns and payments
      </Button>
      {!online && <InlineAlert>Connect to pay a fee or get a collection PIN.</InlineAlert>}
      <QueryState query={returns} skeleton="cards" skeletonRows={2} isEmpty={() => false}>
        {(all) => (
          <>
            {!all.some(isOpenReturn) && uncollected.data && !items.some(isWaiting) && (
              <EmptyState compact icon="package" title="No items waiting to be returned" />
            )}
            {all
              .filter((one) => showsCompleted || isOpenReturn(one))
              .map((one) => (
                <ReturnCard key={one.return_case_id} one={one} work={work} mayList={mayList} />
              ))}
            <Button
              variant="secondary"
              expanded={showsCompleted}
              onPress={() => {
                // The PIN lives in the shared hook and not in a card, so without this it would
                // reappear when its card is listed again.
                work.hidePin();
                onToggleCompleted();
              }}
            >
              {showsCompleted ? 'Hide completed returns' : 'See completed returns'}
            </Button>
          </>
        )}
      </QueryState>
      {uncollected.isPending && <LoadingSkeleton rows={1} />}
      {uncollected.isError && <LoadError compact title="Couldn't load uncollected items" {...failureOf(uncollected)} />}
      {shownItems.length > 0 && (
        <Section title="Items the buyer did not collect">
          {shownItems.map((item) => (
            <UncollectedCard key={item.case_id} item={item} work={work} />
          ))}
        </Section>
      )}
    </Stack>
  );
}
