/*
 * Reads the seller's sales and sorts them into cards to hand over, success messages and an
 * optional list of other sales. useSales is called once here and its result goes down to the
 * cards, which is why they share one PIN entry and one handover at a time. Whether the other sales
 * are shown is held by the parent.
 */
import { AnswerAlert, Button, EmptyState, QueryState, Section, Stack } from '@marevo/ui';
import type { SellerSale } from '../../api/calls/sellerSales';
import { OtherSale } from './OtherSale';
import { SaleToHandOver } from './SaleToHandOver';
import { useSales } from './useSales';

interface SalesSectionProps {
  /** The sales that need nothing from the seller are shown, too. */
  showsOthers: boolean;
  onToggleOthers: () => void;
}

/** What the seller has to hand over, and all other sales. */
export function SalesSection({ showsOthers, onToggleOthers }: SalesSectionProps) {
  const work = useSales();
  const { earnings, online, handover, isHandedOver } = work;
  return (
    <QueryState query={earnings} skeleton="cards" skeletonRows={2}>
      {({ sales }) => {
        // The server may still answer OPEN just after a handover. What was handed over on this
        // screen outranks that, so the seller is not asked for the PIN a second time.
        const isToHandOver = (sale: SellerSale) => isOpen(sale) && !isHandedOver(sale.order_line_id);
        // Undefined when the answer has no sales, which shows the empty state just as an empty
        // list does.
        const hasOpen = sales?.some(isToHandOver);
        // When the sale that was handed over is no longer in the answer, no row can carry its
        // message. It is then shown once below the rows, without the item's name.
        const isListed = sales?.some(({ order_line_id }) => handover.isDone(order_line_id));
        return (
          <Section title="Items to take to a pickup point">
            <Button
              variant="secondary"
              icon="refresh"
              disabled={!online || earnings.isFetching}
              onPress={() => void earnings.refetch()}
            >
              Refresh sales
            </Button>
            {!hasOpen && <EmptyState compact icon="package" title="No items waiting for handover" />}
            {/* The message stands in place of the sale that was handed over, above the next one on the same trip. */}
            {sales?.map((sale) =>
              isToHandOver(sale) ? (
                <SaleToHandOver key={sale.order_line_id} sale={sale} work={work} />
              ) : (
                handover.isDone(sale.order_line_id) && <HandedOver key={sale.order_line_id} item={sale.item} />
              ),
            )}
            {handover.isDone() && !isListed && <HandedOver />}
            <Button variant="secondary" expanded={showsOthers} onPress={onToggleOthers}>
              {showsOthers ? 'Hide other sales' : 'See other sales'}
            </Button>
            {showsOthers && (
              <Stack gap={3}>
                {(sales ?? [])
                  .filter((sale) => !isOpen(sale))
                  .map((sale) => (
                    <OtherSale key={sale.order_line_id} sale={sale} />
                  ))}
              </Stack>
            )}
          </Section>
        );
      }}
    </QueryState>
  );
}

/**
 * Without an item the alert has no title, as when the sale has left the list.
 */
const HandedOver = ({ item }: { item?: string }) => (
  <AnswerAlert tone="success" title={item}>
    Handover recorded. Marevo will arrange the next step.
  </AnswerAlert>
);

/**
 * Looks only at the status in the answer. Any status other than OPEN, even an unknown one, puts
 * the sale among the other sales.
 */
const isOpen = ({ dropoff_status }: { dropoff_status: string }) => dropoff_status === 'OPEN';
