/*
 * Reads the commission rate of one product and works out, while the seller types, what the
 * platform takes and what is left. The price is kept out of the query, so typing recalculates from
 * the rate already read without a new request. What appears depends first on the state of that
 * read, then on the status of the rate, and last on whether the price can be split.
 */
import { Button, formatUgx, ThemedText } from '@marevo/ui';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { type CommissionRate, getCatalogueCommissionRate, getListingCommissionRate } from '../../api/calls/products';
import { priceDigits } from '../../shared/priceInCents';
import { estimateCommission } from './estimateCommission';

interface PricedProduct {
  /** A product of the seller's own shop. */
  merchantProductId?: string;
  /** A product of the catalogue, to price it before the shop has it. */
  productId?: string;
  /**
   * Selects between two rates of a listing. For a catalogue product it changes the wording under
   * the estimate, not the rate.
   */
  wholesale?: boolean;
}

interface CommissionEstimateProps extends PricedProduct {
  /** The price as the seller types it. */
  price: string;
}

/**
 * Within this minute, another price field of the same product takes the rate from the cache.
 */
const FRESH_MS = 60_000;

/** All prices of one product share one read of the rate. */
const commissionRateQuery = ({ merchantProductId, productId = '', wholesale = false }: PricedProduct) =>
  queryOptions({
    queryKey: merchantProductId
      ? ['commission-rate', 'listing', merchantProductId, wholesale ? 'WHOLESALE' : 'RETAIL']
      : ['commission-rate', 'product', productId],
    // Branches on the same id as the key does. If the two differed, a rate could be cached under
    // the key of another product.
    queryFn: () =>
      merchantProductId
        ? getListingCommissionRate(merchantProductId, wholesale)
        : getCatalogueCommissionRate(productId),
    staleTime: FRESH_MS,
    retry: false,
  });

/** Under the field of a price: what the platform takes of it, and what the seller keeps. */
export function CommissionEstimate0211({ price, ...product }: CommissionEstimateProps) {
  const { data: rate, isFetching, isError, refetch } = useQuery(commissionRateQuery(product));
  const content = () => {
    // Comes first, so a rate once read stays on screen while it is read again, even if that read
    // fails.
    if (rate) return <Estimate rate={rate} price={priceDigits(price)} wholesale={product.wholesale} />;
    // Tested before the error, so a press on Try again brings up the loading note.
    if (isFetching) return <Note text="Loading the Marevo commission rate…" />;
    // No rate, no fetch and no error: the query library pauses a read while the device is offline.
    if (!isError) return null;
    return (
      <View style={styles.failure}>
        <View style={styles.reason}>
          <Note text="The Marevo commission rate could not be loaded. You can still save your price." />
        </View>
        <Button size="sm" variant="secondary" testID="commission-estimate-retry" onPress={() => void refetch()}>
          Try again
        </Button>
      </View>
    );
  };
  return (
    <View
      testID="commission-estimate"
      accessibilityLabel="Marevo commission on this price"
      accessibilityLiveRegion="polite"
      style={styles.frame}
    >
      {content()}
    </View>
  );
}

interface EstimateProps {
  rate: CommissionRate;
  price: string;
  wholesale?: boolean;
}

/**
 * Example: a price of "10000" at a rate of "0.125" is 1,000,000 cents times 12,500 over 100,000,
 * or 125,000 cents. The platform takes 1250.00 and 8750.00 is left.
 */
function Estimate({ rate: { status, rate, rate_percent }, price, wholesale = false }: EstimateProps) {
  if (status === 'NOT_SET') return <Note text="Commission rate not set yet." />;
  // Another status shows nothing, and so does a missing percentage, which is displayed as it was
  // sent and not computed from `rate`.
  if ((status !== 'SET' && status !== 'PROVISIONAL') || rate_percent == null) return null;
  // `estimateCommission` gives null for a price of zero too, which leads to the note below.
  const split = rate == null ? null : estimateCommission(price, rate);
  return (
    <>
      <ThemedText variant="caption" style={styles.bold}>{`Marevo commission: ${rate_percent}%`}</ThemedText>
      {status === 'PROVISIONAL' && <Note text="Rate may change. Complete the product checks before selling." />}
      {split ? (
        <>
          <ThemedText variant="caption">{`Selling price: ${formatUgx(price)}`}</ThemedText>
          <ThemedText variant="caption">{`Marevo takes: ${formatUgx(split.commission)}`}</ThemedText>
          <ThemedText testID="commission-proceeds" style={styles.bold}>
            {`You receive (estimate): ${formatUgx(split.proceeds)}`}
          </ThemedText>
          <Note
            text={
              wholesale
                ? 'Per selling unit. Commission is fixed when you accept the order. Other charges may reduce payment.'
                : 'After Marevo commission only. Other charges or refunds may reduce payment.'
            }
          />
        </>
      ) : (
        <Note text="Enter a valid price to see the estimate." />
      )}
    </>
  );
}

const Note = ({ text }: { text: string }) => (
  <ThemedText variant="caption" tone="muted">
    {text}
  </ThemedText>
);

const styles = StyleSheet.create({
  frame: { gap: 2, marginTop: 4 },
  bold: { fontWeight: '700' },
  failure: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  reason: { flex: 1 },
});
