/*
 * Lists the special prices of one buyer behind a toggle, and removes one after a question.
 * `SpecialPrice` keeps the version at which the user pressed Remove, and that number runs through
 * the whole removal: it tells the question whether the price has changed since, goes to the
 * server, and is compared with the list in `work.write`. The rows share the caller's `work`, so
 * one running change locks the buttons of them all.
 */
import {
  Button,
  Divider,
  formatDate,
  formatDeadline,
  formatUgx,
  Question,
  Stack,
  serverNow,
  ThemedText,
} from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import { DECIDE_AGAIN } from '@marevo/ui/writes';
import { Fragment, useState } from 'react';
import { removeNegotiatedPrice } from '../../api/calls/sellerShop';
import type { NegotiatedPrice, WholesaleRelationship } from '../../records/RegularBuyer';
import { PanelToggle } from '../../shared/PanelToggle';
import type { BuyerWork } from '../useBuyerWork';

interface SpecialPricesProps {
  buyer: WholesaleRelationship;
  /** The special prices of the buyer that are shown here. */
  prices: readonly NegotiatedPrice[];
  work: BuyerWork;
}

/** What a buyer pays in place of the usual prices, behind a button. */
export function SpecialPrices({ buyer, prices, work }: SpecialPricesProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Stands after `useState`, because React needs the same hooks in each render, also when the list
  // becomes empty.
  if (prices.length === 0) return null;
  return (
    <Stack gap={3}>
      <PanelToggle
        isOpen={isOpen}
        onToggle={() => setIsOpen(!isOpen)}
        labels={[`Special prices (${prices.length})`, 'Hide prices']}
      />
      {isOpen &&
        prices.map((price, place) => (
          <Fragment key={price.negotiated_price_id}>
            {place > 0 && <Divider />}
            <SpecialPrice price={price} buyerId={buyer.relationship_id} work={work} />
          </Fragment>
        ))}
    </Stack>
  );
}

interface SpecialPriceProps {
  price: NegotiatedPrice;
  buyerId: string;
  work: BuyerWork;
}

function SpecialPrice({ price, buyerId, work }: SpecialPriceProps) {
  const { negotiated_price_id: id, product, unit_price, trade_unit, version } = price;
  /** The version of the price that the user has asked to remove. */
  const [removing, setRemoving] = useState<number>();
  // If version 3 was shown when the question opened and the list now holds 4, Yes is disabled and
  // the text asks for another look. This is held back while a write runs. With no question open,
  // `removing` is undefined and the result is true, but nothing reads it then.
  const hasChanged = removing !== version && !work.busy;

  const remove = (seen: number) => {
    const find = (buyers: { relationships: WholesaleRelationship[] }) =>
      buyers.relationships
        .find(({ relationship_id }) => relationship_id === buyerId)
        ?.negotiated_prices.find(({ negotiated_price_id }) => negotiated_price_id === id);
    return work.write({
      name: 'remove',
      sends: id,
      send: () => removeNegotiatedPrice(buyerId, id, seen),
      // Also true if the buyer itself is gone from the list, since `find` then gives undefined.
      isDone: (now) => !find(now),
      isAsSeen: (now) => find(now)?.version === seen,
      changedText: DECIDE_AGAIN,
      close: () => setRemoving(undefined),
    });
  };

  /** Asks whether to remove this version; without one, closes the question. Both forget what became of the last try. */
  const ask = (seen?: number) => () => {
    work.clear();
    setRemoving(seen);
  };

  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">{product}</ThemedText>
      <ThemedText>{`${formatUgx(unit_price)} for one ${unitLabel(trade_unit)}`}</ThemedText>
      <ThemedText tone="muted">{durationText(price)}</ThemedText>
      {removing === undefined ? (
        <Button size="sm" variant="secondary" about={product} disabled={work.isLocked} onPress={ask(version)}>
          Remove price
        </Button>
      ) : (
        <Question
          title="Remove this buyer’s special price? Existing orders keep their agreed prices."
          text={hasChanged ? 'Price changed. Choose Keep price and review the new price.' : undefined}
          yes="Yes, remove"
          no="Keep price"
          variant="danger"
          disabled={work.isLocked || hasChanged}
          busy={work.busy}
          onYes={() => void remove(removing)}
          onNo={ask()}
        />
      )}
    </Stack>
  );
}

function durationText({ valid_from, valid_until }: NegotiatedPrice): string {
  const now = serverNow();
  // A start that has passed is left out: a price from tomorrow without an end reads "Starts … · No
  // end date", one from yesterday just "No end date".
  const start = valid_from && Date.parse(valid_from) > now ? `Starts ${formatDate(valid_from)} · ` : '';
  if (!valid_until) return `${start}No end date`;
  // An end that falls exactly on now counts as ended.
  return Date.parse(valid_until) > now
    ? `${start}Until ${formatDeadline(valid_until)}`
    : `${start}Ended ${formatDate(valid_until)}`;
}
