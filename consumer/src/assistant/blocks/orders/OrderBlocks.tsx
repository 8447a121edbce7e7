/*
 * Holds the small blocks about an order: its status, a refund, a support request, a proposed
 * cancellation and a notice with a way on. They turn the codes of a block into text through the
 * shared text helpers, and they leave navigation and cancelling to ctx. Only CancelProposal loads
 * data of its own, because the block names just the order line and the amount.
 */
import { Button, formatUgx, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { CancelledGoods } from '../../../orders/lines/CancelledGoods';
import { orderWithLineQuery } from '../../../orders/lines/cancelLine';
import { deliveryMoneyText } from '../../../orders/lines/deliveryMoneyText';
import { Muted } from '../../../orders/Muted';
import { textOf } from '../../../records/assistant/blockFields';
import { orderStatusText } from '../../../texts/orderTexts';
import { refundStatusText } from '../../../texts/refundTexts';
import { supportStatusText } from '../../../texts/supportTexts';
import type { BlockProps } from '../BlockContext';

// Short news of an order and of what came after it.

export const OrderStatus = ({ block, ctx }: BlockProps) => (
  <Stack gap={2} testID="block-order-status">
    <ThemedText variant="subheading">{orderStatusText(textOf(block.status))}</ThemedText>
    <Button variant="secondary" onPress={() => ctx.openOrder(textOf(block.order_id))}>
      View order
    </Button>
  </Stack>
);

/**
 * The amount line is left out when the block gives no amount, so that no empty or zero refund is
 * shown.
 */
export const RefundStatus = ({ block }: BlockProps) => (
  <Stack gap={1} testID="block-refund-status">
    <ThemedText>{refundStatusText(textOf(block.status))}</ThemedText>
    {textOf(block.amount) !== '' && <ThemedText tone="muted">{formatUgx(textOf(block.amount))}</ThemedText>}
  </Stack>
);

export const SupportTicket = ({ block }: BlockProps) => (
  <Stack gap={1} testID="block-support-ticket">
    <ThemedText variant="subheading">Support request sent</ThemedText>
    <ThemedText>{supportStatusText(textOf(block.status))}</ThemedText>
  </Stack>
);

/** Asks before an item is cancelled. A second tap sends nothing. */
export function CancelProposal({ block, ctx }: BlockProps) {
  const lineId = textOf(block.order_line_id);
  // The order is fetched only while the block is live and its screen is in focus, so old proposals
  // further up the chat cause no requests.
  const isShown = useIsFocused();
  const { data: record, isLoading } = useQuery({ ...orderWithLineQuery(lineId), enabled: ctx.isLive && isShown });
  // The goods and the delivery money come from the fetched record, but the refund amount comes
  // from the block. That same amount is handed to requestCancel, so what the customer reads is
  // what is passed on.
  return (
    <Stack gap={2} testID="block-cancel-proposal">
      <ThemedText variant="subheading">Cancel this item?</ThemedText>
      {record && <CancelledGoods record={record} lineId={lineId} where=" on the page of the order" />}
      <ThemedText>{`Amount refunded, if approved: ${formatUgx(textOf(block.amount))}`}</ThemedText>
      {record && <Muted text={deliveryMoneyText(record, lineId)} />}
      {ctx.isLive && (
        <Button
          variant="secondary"
          // The customer must see first what else would be cancelled.
          disabled={ctx.busy || isLoading}
          onPress={() => ctx.requestCancel(lineId, textOf(block.amount))}
        >
          Confirm cancellation
        </Button>
      )}
    </Stack>
  );
}

export const Notice = ({ block, ctx }: BlockProps) => (
  <Stack gap={2} testID="block-notice">
    <InlineAlert tone="warning">{textOf(block.text)}</InlineAlert>
    <WayOn link={block.link as Link} ctx={ctx} />
  </Stack>
);

/**
 * The cast in Notice checks nothing at run time. The fields are therefore unknown here, and WayOn
 * compares or converts them before use.
 */
type Link = { route?: unknown; order_id?: unknown } | null | undefined;

/**
 * Turns the link of a notice into at most one button. Browse needs no order, so it is settled
 * before the order id is looked at.
 */
function WayOn({ link, ctx }: Pick<BlockProps, 'ctx'> & { link: Link }) {
  const orderId = textOf(link?.order_id);
  if (link?.route === 'Browse') {
    return (
      <Button variant="secondary" onPress={ctx.openBrowse}>
        Browse categories
      </Button>
    );
  }
  // The other two routes are useless without an order id, and an unknown route gets no button.
  // 'ReportProblem' opens the same order page as 'Orders'; only the label differs.
  if (!orderId || (link?.route !== 'Orders' && link?.route !== 'ReportProblem')) return null;
  return (
    <Button variant="secondary" onPress={() => ctx.openOrder(orderId)}>
      {link.route === 'Orders' ? 'View order' : 'Report a problem'}
    </Button>
  );
}
