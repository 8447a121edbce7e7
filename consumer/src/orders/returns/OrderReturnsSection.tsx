import { Card, Divider, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import { JustRequested } from './JustRequested';
import { listedReturns } from './listedReturns';
import { ReturnItem } from './ReturnItem';
import { useReturnWork } from './request/ReturnWork';
import { useEquipmentAcceptance } from './useEquipmentAcceptance';
import { useReturnForms } from './useReturnForms';
import { useReturns } from './useReturns';

interface OrderReturnsSectionProps {
  orderId: string;
  /** The order was bought from people. */
  personalSale?: boolean;
  /** Shows the returns that there are, and offers no new one. */
  existingOnly?: boolean;
  healthOnly?: boolean;
  /** The items that are vehicle parts. */
  partItemIds?: readonly string[];
}

/** What of an order can go back, and where its returns stand. */
export const OrderReturnsSection = (props: OrderReturnsSectionProps) => <Returns key={props.orderId} {...props} />;

function Returns({
  orderId,
  personalSale = false,
  existingOnly = false,
  healthOnly = false,
  partItemIds = [],
}: OrderReturnsSectionProps) {
  const hasParts = partItemIds.length > 0;
  const returns = useReturns(orderId, { hasParts, isFollowed: personalSale || hasParts });
  const forms = useReturnForms();
  const equipment = useEquipmentAcceptance(orderId);
  const scope = { personalSale, existingOnly, partItemIds };

  const { notice } = useReturnWork(orderId);
  const { items = [], isFetching, refresh } = returns;
  const listed = listedReturns(items, scope);
  // An item stays while its form is open or its equipment was just accepted, whatever the next answer says of it.
  const kept = [...forms.begun, equipment.acceptedId];
  const shown = items.filter((item) => listed.includes(item) || kept.includes(item.order_line_item_id));
  const news = notice && <JustRequested {...notice} />;
  // If there was nothing to return, nobody needs to know that a refresh has failed.
  const problem = shown.length > 0 || !returns.items ? returns.problem : undefined;
  if (shown.length === 0 && !problem) return news;

  return (
    <Card>
      <Stack gap={4}>
        {shown.length > 0 && (
          <ThemedText variant="heading">
            {healthOnly ? 'Returns and problems' : hasParts ? 'Return an item' : 'Returns'}
          </ThemedText>
        )}
        {news}
        {shown.map((item, index) => (
          <Fragment key={item.order_line_item_id}>
            {index > 0 && <Divider />}
            <ReturnItem
              orderId={orderId}
              item={item}
              scope={scope}
              healthOnly={healthOnly}
              returns={returns}
              forms={forms}
              equipment={equipment}
            />
          </Fragment>
        ))}
        {problem === 'offline' && (
          <InlineAlert tone="warning">Connect to the internet to check your returns.</InlineAlert>
        )}
        {problem === 'failed' && (
          <InlineAlert
            tone="warning"
            action={{ label: 'Try again', loading: isFetching, onPress: () => void refresh() }}
          >
            Could not check returns.
          </InlineAlert>
        )}
      </Stack>
    </Card>
  );
}
