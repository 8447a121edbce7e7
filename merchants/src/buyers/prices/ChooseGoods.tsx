/*
 * Lets the shop search and page through the goods it offers wholesale, and hands the tapped one to
 * its caller. useStoreGoods holds the typed words and the current page; the rows, the empty text
 * and the page buttons are all drawn from what it returns. Nothing is saved here: choosing a row
 * only reports it.
 */
import { formatUgx, ListGroup, ListRow, SearchField, Stack, ThemedText } from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import type { SellerListingRow } from '../../records/SellerOffer';
import { GoodsPages } from '../../selling/goods/GoodsPages';
import { useStoreGoods } from '../../selling/goods/useStoreGoods';
import { BuyerQuery } from '../../shared/BuyerQuery';
import { GoodsPicture } from '../../shared/GoodsPicture';

interface ChooseGoodsProps {
  disabled: boolean;
  /**
   * Gets the whole row, not just an id, because PriceForm passes it on to usePricedGoods.
   */
  onChoose: (row: SellerListingRow) => void;
}

/** The goods that the shop sells wholesale, to choose one. */
export function ChooseGoods({ disabled, onChoose }: ChooseGoodsProps) {
  const { page, typed, search, showPrevious, showNext } = useStoreGoods('offered');
  // Covers each fetch, not only the first, and failures too: rows and page buttons are off until
  // the page in hand has been read.
  const isBusy = disabled || page.isFetching || page.isError;
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">Choose product</ThemedText>
      <SearchField label="Find product" value={typed} onChangeText={search} />
      <BuyerQuery query={page} finding="Finding products…">
        {({ listings }) =>
          listings.length === 0 ? (
            <ThemedText>
              {typed.trim()
                ? 'No matching products. Try other words.'
                : 'You sell nothing wholesale yet. Under "Sell existing goods", tap "Sell wholesale" at a product.'}
            </ThemedText>
          ) : (
            <ListGroup>
              {listings.map((row) => {
                const { merchant_product_id: id, name, photo_url, offer } = row;
                // A listing may come without an offer, and then there is no price or unit for the
                // lines below to read. One hidden by operations is left out as well.
                if (!offer || offer.hidden_by_operations) return null;
                return (
                  <ListRow
                    key={id}
                    title={name}
                    subtitle={`${formatUgx(offer.unit_price)} / ${unitLabel(offer.trade_unit)}`}
                    leading={<GoodsPicture uri={photo_url} size={64} />}
                    role="button"
                    disabled={isBusy}
                    onPress={() => onChoose(row)}
                  />
                );
              })}
            </ListGroup>
          )
        }
      </BuyerQuery>
      <GoodsPages showPrevious={showPrevious} showNext={showNext} disabled={isBusy} />
    </Stack>
  );
}
