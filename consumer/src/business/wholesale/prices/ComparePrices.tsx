/*
 * Asks for goods and a quantity, then lists what they cost at different wholesalers. The fields
 * and the last search live in a value that the parent owns: each edit goes up through `onChange`
 * and comes back as a prop. Pressing the button copies the trimmed words and the quantity as a
 * number into `asked`. The results read from that copy alone, so typing afterwards changes neither
 * the query nor the list until the next press.
 */
import {
  Button,
  Card,
  CountInput,
  countOf,
  formatMoneyText,
  InlineAlert,
  IntoView,
  Stack,
  TextInput,
  ThemedText,
  typedCount,
} from '@marevo/ui';
import { buyingQuantityProblem, MAX_QUANTITY, tradeUnitText } from '@marevo/ui/trade';
import { memo } from 'react';
import { Keyboard } from 'react-native';
import { businessCompare } from '../../../api/calls/businessWholesale';
import type { PriceComparisonRow } from '../../../records/business/wholesale';
import { FoundRows } from '../../page/FoundRows';
import { useBusinessPages } from '../../page/useBusinessPages';

/**
 * Held by BusinessSourcing, because this view unmounts when another tab is chosen. The typed words
 * and the last search are still there on return.
 */
export interface Comparison {
  words: string;
  /** How many selling units, as typed. */
  quantity: string;
  /** What was compared last. */
  asked?: { q: string; quantity: number; search: number };
}

export const NO_COMPARISON: Comparison = { words: '', quantity: '1' };

/**
 * No single offer is known before the search, so the quantity is only checked to lie between 1 and
 * MAX_QUANTITY. Problems with a particular offer come back in its row.
 */
const ANY_QUANTITY = { minimum: 1, stock: MAX_QUANTITY };

interface ComparePricesProps {
  comparison: Comparison;
  onChange: (comparison: Comparison) => void;
}

/** What the same goods cost at different wholesalers. */
export function ComparePrices({ comparison, onChange }: ComparePricesProps) {
  const { words, quantity, asked } = comparison;
  const q = words.trim();
  // The length is taken after trimming, so " a " counts as one character and keeps the button off.
  const canFind = q.length >= 2 && buyingQuantityProblem(quantity, ANY_QUANTITY) === null;
  const find = () => {
    Keyboard.dismiss();
    // The count goes up on every press: none yet gives 1, then 2, even for the same words. It is
    // part of the query name and the key of IntoView, so a repeated search is a new query and
    // mounts the results afresh.
    onChange({ ...comparison, asked: { q, quantity: Number(typedCount(quantity)), search: (asked?.search ?? 0) + 1 } });
  };
  return (
    <Stack>
      <TextInput
        label="What do you need?"
        maxLength={80}
        value={words}
        onChangeText={(text) => onChange({ ...comparison, words: text })}
      />
      <CountInput
        label="How many selling units?"
        value={quantity}
        onChangeText={(text) => onChange({ ...comparison, quantity: text })}
      />
      <Button block disabled={!canFind} onPress={find}>
        Find prices
      </Button>
      <ThemedText tone="muted">Compare the same goods and pack size. Delivery is not included.</ThemedText>
      {asked && (
        <IntoView key={asked.search}>
          <Compared asked={asked} />
        </IntoView>
      )}
    </Stack>
  );
}

function Compared({ asked: { q, quantity, search } }: { asked: NonNullable<Comparison['asked']> }) {
  const found = useBusinessPages({
    name: ['wholesale-compare', q, quantity, search],
    read: (businessId, offset?: number) => businessCompare(businessId, { q, quantity, offset }),
    next: ({ next_offset }) => next_offset,
  });
  return (
    <FoundRows
      found={found}
      rowsOf={offersOf}
      keyOf={offerId}
      renderRow={(row) => <ComparedOffer row={row} />}
      rowHeight={150}
      more="More prices"
      none="Nothing found. Try other words."
    />
  );
}

const offersOf = ({ offers }: { offers: PriceComparisonRow[] }) => offers;
const offerId = ({ wholesale_offer_id }: PriceComparisonRow) => wholesale_offer_id;

const ComparedOffer = memo(({ row }: { row: PriceComparisonRow }) => {
  const amount = `${row.quantity} ${tradeUnitText(row.trade_unit, 'selling units')}`;
  // Left out when the number of items in a selling unit is missing or zero.
  const pieces = row.units_per_trade_unit ? ` · ${countOf(row.units_per_trade_unit, 'item')} in each` : '';
  return (
    <Card>
      <Stack gap={1}>
        <ThemedText variant="subheading">{row.product_name}</ThemedText>
        <ThemedText>{row.wholesaler}</ThemedText>
        <ThemedText tone="muted">{amount + pieces}</ThemedText>
        <ThemedText variant="numeric">
          {`${formatMoneyText(row.goods_total)} for goods · ${formatMoneyText(row.unit_price)} each selling unit`}
        </ThemedText>
        {row.quantity_problem && <InlineAlert tone="warning">{row.quantity_problem}</InlineAlert>}
        {!row.enough_stock && <InlineAlert tone="warning">Not enough stock now</InlineAlert>}
        {!row.meets_shop_minimum && <InlineAlert tone="warning">Below this shop's minimum purchase</InlineAlert>}
      </Stack>
    </Card>
  );
});
