/*
 * Reads the product that the route names and either hands it to ProductPage or explains why there
 * is nothing to buy. The reads are made in the outer component and passed down, and useProductPage
 * turns them into one page model. Its `view.show` then decides which part is drawn. Every way out
 * that is not a plain step back goes through one `goHome`, which follows the presentation in the
 * route.
 */
import { Button, EmptyState, InlineAlert, LoadError, LoadingSkeleton, Screen } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { openScreen, type ScreenTarget } from '../../navigation/openScreen';
import { backOr } from '../../navigation/params/shellBack';
import { ProductPage } from './ProductPage';
import { type ProductPageModel, useProductPage } from './useProductPage';
import { useProductReads } from './useProductReads';

/** One product as the shops of the marketplace offer it. Each size or colour begins anew. */
export function ProductDetail(props: ConsumerScreenProps<'ProductDetail'>) {
  const reads = useProductReads(props.route.params);
  // A new `shownId` makes React drop the old Product and mount another, so what useProductPage
  // keeps inside it starts empty. The reads stay above the key and are not dropped with it.
  return <Product key={reads.shownId} {...props} reads={reads} />;
}

interface ProductProps extends ConsumerScreenProps<'ProductDetail'> {
  reads: ReturnType<typeof useProductReads>;
}

function Product({ route: { params }, navigation, reads }: ProductProps) {
  const page = useProductPage(params, reads);
  const { view } = page;
  const goHome = () => openScreen(navigation, productHome(params.presentation));
  const back = { label: 'Back', onPress: () => backOr(navigation, goHome) };
  if (view.show === 'product') return <ProductPage page={page} shown={view} back={back} params={params} />;
  return (
    <Screen back={back}>
      <NoProduct page={page} view={view} goHome={goHome} />
    </Screen>
  );
}

interface NoProductProps {
  page: ProductPageModel;
  /**
   * ProductDetail has dealt with 'product' before, so four cases are left. The switch has no
   * default: a new kind of view needs its own case, or nothing is drawn for it.
   */
  view: Exclude<ProductPageModel['view'], { show: 'product' }>;
  goHome: () => void;
}

/** Why there is no product to see, and what to do. */
function NoProduct({ page, view, goHome }: NoProductProps) {
  const { online, isReading, readProduct, readShop } = page;
  switch (view.show) {
    case 'offline':
      return (
        <>
          <InlineAlert tone="alert">No connection. Reconnect to load this item.</InlineAlert>
          <Button variant="secondary" icon="refresh" disabled={!online || isReading} onPress={readProduct}>
            Try again
          </Button>
        </>
      );
    case 'loading':
      return <LoadingSkeleton shape="detail" label="Loading product" />;
    case 'notInHealth':
      return (
        <EmptyState
          icon="search"
          title="This item is not available in Health."
          action={{ label: 'Back to Health', onPress: goHome }}
        />
      );
    case 'failure':
      // A 404 is an answer, not a breakdown. Trying again would bring the same, so this case
      // offers a way out in place of a retry.
      if (view.error instanceof ApiError && view.error.status === 404) {
        return (
          <EmptyState
            icon="search"
            title="This item is no longer available."
            action={{ label: 'Keep shopping', onPress: goHome }}
          />
        );
      }
      // `view.of` tells which read failed, and only that one is repeated.
      return (
        <LoadError
          title="Couldn't load this item"
          error={view.error}
          retrying={isReading}
          onRetry={view.of === 'product' ? readProduct : readShop}
        />
      );
  }
}

/** The marketplace that the page belongs to. */
function productHome(presentation?: string): ScreenTarget {
  // Anything but these two values, a missing one included, leads to Browse.
  if (presentation === 'HEALTH') return { route: 'Health' };
  return presentation === 'FARM' ? { route: 'Farm' } : { route: 'Browse' };
}
