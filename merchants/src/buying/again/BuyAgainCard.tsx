/*
 * Offers three ways back to earlier purchases: the saved lists, the past orders and a search
 * through recent goods. The buttons and the search box report to `change`, and the words come back
 * through `state`, so the card itself remembers nothing. Search text is cut to 80 characters
 * before it is stored.
 */
import { Button, SearchField, Section, Stack } from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';
import type { BuyerOrdersOverview } from '../../records/BuyerOrders';
import { BuyerQuery } from '../../shared/BuyerQuery';
import { NothingBought } from '../../shared/NothingBought';
import { type BuyTabProps, PAST_ORDERS } from '../buyState';
import { PreviousGoods } from './PreviousGoods';

interface BuyAgainCardProps extends BuyTabProps {
  /**
   * The whole query result is handed in, not just the goods, since BuyerQuery takes the query and
   * `recent_products` is read from its answer.
   */
  overview: UseQueryResult<BuyerOrdersOverview>;
}

/** The ways to what the business bought before. */
export const BuyAgainCard = ({ state: { goodsWords }, change, overview }: BuyAgainCardProps) => (
  <Section title="Buy again">
    <Stack gap={2}>
      <Button variant="secondary" block onPress={() => change({ tab: 'saved' })}>
        My saved stock lists
      </Button>
      <Button variant="secondary" block onPress={() => change(PAST_ORDERS)}>
        Buy from a past order
      </Button>
    </Stack>
    <SearchField
      label="Find previous goods"
      value={goodsWords}
      onChangeText={(text) => change({ goodsWords: text.slice(0, 80) })}
    />
    <BuyerQuery query={overview} finding="Finding goods you bought…">
      {({ recent_products }) =>
        recent_products.length === 0 ? (
          <NothingBought text="No previous goods yet." />
        ) : (
          <PreviousGoods products={recent_products} search={goodsWords} />
        )
      }
    </BuyerQuery>
  </Section>
);
