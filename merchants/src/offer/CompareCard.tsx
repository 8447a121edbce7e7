/*
 * Compares what shops ask for the same goods, found by typed words or by a product of the
 * catalogue. The fields hold what is typed, while search holds what was last asked; the query runs
 * and its answer shows while the two agree. Pressing the button or submitting a field copies the
 * fields into search, and the paging buttons below the answer change its offset alone. Prices
 * draws the state of the query and passes rows to ShopPriceCard, marking the offer whose page the
 * card stands on.
 */
import {
  Button,
  Card,
  CountInput,
  InlineAlert,
  IntoView,
  LoadError,
  LongList,
  Row,
  Stack,
  TextInput,
  ThemedText,
  typedCount,
  useNetworkStatus,
} from '@marevo/ui';
import { buyingQuantityProblem, MAX_QUANTITY } from '@marevo/ui/trade';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { compareSuppliers } from '../api/calls/shops';
import type { ShopPriceOffer } from '../records/WholesaleOffer';
import { useBuyer } from '../session/useBuyer';
import { Finding } from '../shared/Finding';
import { ShopPriceCard } from './ShopPriceCard';

export interface CompareCardProps {
  /** The product of the catalogue to compare. Left out, the buyer types what goods they mean. */
  product?: { id: string; name: string; quantity: number; offerId: string };
}

/**
 * The page length is not passed to compareSuppliers, so this step must equal the limit which that
 * call sends. Otherwise going back would skip or repeat offers.
 */
const PAGE = 30;

/** What different shops ask for the same goods. */
export function CompareCard({ product }: CompareCardProps) {
  const { online } = useNetworkStatus();
  const { key, isReady } = useBuyer();
  const [goods, setGoods] = useState('');
  // The quantity is kept as text, so that an unfinished or invalid entry can stay in the field
  // while the buyer corrects it.
  const [typedQuantity, setTypedQuantity] = useState(String(product?.quantity ?? 1));
  // With a product, search is filled from the start and the query runs as soon as the buyer is
  // ready. Its empty q equals the goods field, which is not drawn in that case. Without a product,
  // search stays undefined until the buyer asks.
  const [search, setSearch] = useState(product && { q: '', quantity: product.quantity, offset: 0 });

  /** How often the buyer has asked: the answer then comes into view. */
  const [asked, setAsked] = useState(0);

  const q = goods.trim();
  // No single shop's stock applies to a comparison, so MAX_QUANTITY takes its place as the upper
  // bound. An entry such as 1.5 is refused and switches off the button.
  const isValid = buyingQuantityProblem(typedQuantity, { minimum: 1, stock: MAX_QUANTITY }) === null;
  const quantity = Number(typedCount(typedQuantity));
  // Prices of other goods or of another quantity must not stand below what is typed.
  const isCurrent = isValid && search?.q === q && search.quantity === quantity;
  const offset = search?.offset ?? 0;
  const product_id = product?.id;
  // The key follows the fields, but enabled holds the request back until they agree with search,
  // so typing does not send a request for each letter. The offset is part of the key, which keeps
  // the answers of different pages apart.
  const prices = useQuery({
    queryKey: ['wholesale-compare', ...key, product_id, q, quantity, offset],
    queryFn: () => compareSuppliers({ q, quantity, offset, product_id }),
    enabled: isReady && isCurrent,
  });

  // Typed goods need two characters after trimming: " r " is too short, "ri" is enough. A product
  // is named by its id and needs no words.
  const mayAsk = isReady && isValid && (!!product || q.length >= 2);
  const ask = () => {
    // Submitting from the keyboard also comes here and does not pass the disabled button, so the
    // check is needed again.
    if (!mayAsk) return;
    setAsked(asked + 1);
    // Asking again for the same first page would leave the key unchanged and fetch nothing, hence
    // the refetch. From offset 30, or after a change in the fields, a new search starts at 0.
    if (isCurrent && offset === 0) void prices.refetch();
    else setSearch({ q, quantity, offset: 0 });
  };
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">{product ? `Compare shops: ${product.name}` : 'Compare shop prices'}</ThemedText>
        {!product && (
          <TextInput label="What goods?" value={goods} maxLength={80} onChangeText={setGoods} onSubmitEditing={ask} />
        )}
        <ThemedText variant="bodySmall" tone="muted">
          How many selling units? Check the size of each pack below.
        </ThemedText>
        <Row align="flex-end">
          <Button
            variant="secondary"
            icon="minus"
            accessibilityLabel="Decrease quantity"
            disabled={!isValid || quantity <= 1}
            onPress={() => setTypedQuantity(String(quantity - 1))}
          />
          <View style={styles.quantity}>
            <CountInput label="Quantity" value={typedQuantity} onChangeText={setTypedQuantity} onSubmitEditing={ask} />
          </View>
          <Button
            variant="secondary"
            icon="plus"
            accessibilityLabel="Increase quantity"
            disabled={!isValid || quantity >= MAX_QUANTITY}
            onPress={() => setTypedQuantity(String(quantity + 1))}
          />
        </Row>
        <Button block disabled={!mayAsk} onPress={ask}>
          See prices
        </Button>
        <ThemedText variant="caption" tone="muted">
          Goods prices only. Delivery depends on where you receive the goods. Compare identical goods and pack sizes.
          Choose your order quantity on the product screen. Results are not a fit guarantee for spare parts.
        </ThemedText>
        {!online && <InlineAlert>Connect to see current prices.</InlineAlert>}
        {isReady && isCurrent && (
          <IntoView on={prices.isFetching ? 0 : asked}>
            <Stack>
              <Prices
                query={prices}
                offset={offset}
                offerOnPage={product?.offerId}
                onPage={(next) => setSearch({ ...search, offset: next })}
              />
            </Stack>
          </IntoView>
        )}
      </Stack>
    </Card>
  );
}

interface PricesProps {
  query: ReturnType<typeof useQuery<Awaited<ReturnType<typeof compareSuppliers>>>>;
  offset: number;
  offerOnPage?: string;
  onPage: (offset: number) => void;
}

/** One page of the answer, in the server's order. */
function Prices({ query: { data, error, isFetching, refetch }, offset, offerOnPage, onPage }: PricesProps) {
  // Fetching is tested before error and data, so a repeated request hides the earlier prices or
  // failure until the new answer is there.
  if (isFetching) return <Finding text="Finding prices…" />;
  if (error) return <LoadError compact error={error} onRetry={refetch} />;
  // A query that is neither fetching nor failed may still have no data, for instance while it is
  // paused without a connection.
  if (!data) return null;
  // The server decides whether more follows: a next_offset that is null or left out ends the
  // paging. At offset 30 without a next_offset, just "Previous results" is shown, and it leads to
  // max(0, 30 - 30) = 0.
  const { offers, next_offset } = data;
  return (
    <>
      {offers.length === 0 ? (
        <ThemedText tone="muted">No matching goods found. Try fewer words or find another product.</ThemedText>
      ) : (
        <LongList
          rows={offers}
          keyOf={keyOf}
          rowHeight={280}
          renderRow={(offer) => <ShopPriceCard offer={offer} isOnPage={offer.wholesale_offer_id === offerOnPage} />}
        />
      )}
      {(offset > 0 || next_offset != null) && (
        <Row wrap>
          {offset > 0 && (
            <Button variant="secondary" onPress={() => onPage(Math.max(0, offset - PAGE))}>
              Previous results
            </Button>
          )}
          {next_offset != null && (
            <Button variant="secondary" onPress={() => onPage(next_offset)}>
              More results
            </Button>
          )}
        </Row>
      )}
    </>
  );
}

const keyOf = ({ wholesale_offer_id }: ShopPriceOffer) => wholesale_offer_id;

const styles = StyleSheet.create({ quantity: { flex: 1 } });
