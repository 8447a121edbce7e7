import type { OrderView } from '../detail/orderView';
import { OrderLineCard } from './OrderLineCard';
import type { OrderActions } from './useOrderActions';

interface OrderLineCardsProps {
  view: OrderView;
  actions: OrderActions;
}

/** What each shop sends, with its state. */
export const OrderLineCards = ({ view, actions }: OrderLineCardsProps) =>
  view.record.lines.map((line, index, lines) => (
    <OrderLineCard
      key={line.order_line_id}
      line={line}
      isFirstOfShop={lines.findIndex(({ merchant_id }) => merchant_id === line.merchant_id) === index}
      view={view}
      actions={actions}
    />
  ));
