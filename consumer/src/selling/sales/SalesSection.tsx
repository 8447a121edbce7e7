import { AnswerAlert, Button, EmptyState, QueryState, Section, Stack } from '@marevo/ui';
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
  const { earnings, online, handover } = work;
  return (
    <QueryState query={earnings} skeleton="cards" skeletonRows={2}>
      {({ sales }) => {
        const open = (sales ?? []).filter(isOpen);
        const handedOver = sales?.find(({ order_line_id }) => handover.isDone(order_line_id));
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
            {open.length === 0 && <EmptyState compact icon="package" title="No items waiting for handover" />}
            {open.map((sale) => (
              <SaleToHandOver key={sale.order_line_id} sale={sale} work={work} />
            ))}
            {handover.isDone() && (
              // It stands below what is still to hand over.
              <AnswerAlert tone="success" title={handedOver?.item}>
                Handover recorded. Marevo will arrange the next step.
              </AnswerAlert>
            )}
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

const isOpen = ({ dropoff_status }: { dropoff_status: string }) => dropoff_status === 'OPEN';
