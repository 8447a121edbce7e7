/*
 * Draws one shop's part of a list as a card: its lines, their total, a warning below the shop's
 * minimum, and what the caller adds. The total is taken from the list, not added up here. While
 * `work` reports a line as changing, that total is out of date, so '…' replaces it and the warning
 * waits.
 */
import { Card, Divider, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import { Fragment, type ReactNode } from 'react';
import { moneyText } from '../records/moneyText';
import type { StockList, StockListItem } from '../records/StockList';
import { StockLine } from './StockLine';
import type { ListWork } from './useListWork';

interface ShopGoodsProps {
  list: StockList;
  /** The goods of one shop. */
  items: readonly StockListItem[];
  work: ListWork;
  /** Shown below the total, such as a button that leads to an order. */
  children?: ReactNode;
}

/** The goods of one shop in a list, and what they cost together. */
export function ShopGoods({ list, items, work, children }: ShopGoodsProps) {
  // The caller must pass goods of a single shop, since the first item names it for all. No items,
  // no card.
  const shop = items[0]?.wholesaler;
  if (!shop) return null;
  const total = list.estimated_goods_totals[shop.merchant_id];
  const isChanging = items.some(work.isChanging);
  // A line under change counts as priced, so the label doesn't switch to 'Priced goods only'
  // meanwhile.
  const isPriced = items.every((item) => item.line_total != null || work.isChanging(item));
  // A missing total counts as 0 against the minimum, so the warning shows then, too.
  const { min_order_value: minimum } = shop;
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">{shop.business_name}</ThemedText>
        {items.map((item) => (
          <Fragment key={item.item_id}>
            <StockLine list={list} item={item} work={work} />
            <Divider />
          </Fragment>
        ))}
        <Row wrap justify="space-between">
          <ThemedText>{isPriced ? 'Goods total' : 'Priced goods only'}</ThemedText>
          <ThemedText variant="subheading">{isChanging ? '…' : total ? moneyText(total) : 'Not available'}</ThemedText>
        </Row>
        {minimum && !isChanging && Number(total ?? 0) < Number(minimum) && (
          <InlineAlert tone="warning">
            {`Shop minimum: ${moneyText(minimum)}. Add more goods before sending this order.`}
          </InlineAlert>
        )}
        {children}
      </Stack>
    </Card>
  );
}
