/*
 * Chooses what to show for a category id: a pointer to Motors for spare parts, the offline
 * catalogue without a connection or a known page, or the category itself.
 */
import { Button, failureOf, LoadError, Screen, ThemedText, useNetworkStatus } from '@marevo/ui';
import { TilePlaceholders } from '@marevo/ui/catalogue';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { isMotorPartsCategoryId } from '../preview/categoryAncestry';
import { CategoryContent } from './CategoryContent';
import { OfflineCatalogue } from './OfflineCatalogue';
import { useCategoryPage } from './useCategoryPage';

type CategoryScreenProps = ConsumerScreenProps<'Category'>;

/** The page of one category: what stands below it, and all its goods. */
export function CategoryScreen(props: CategoryScreenProps) {
  // Decided before any data is asked for: the hooks that load a category sit in `CategoryPage`, so
  // they do not run for spare parts.
  return isMotorPartsCategoryId(props.route.params.nodeId) ? <MovedToMotors {...props} /> : <CategoryPage {...props} />;
}

/**
 * Uses `replace`, so that Back does not return to this notice.
 */
function MovedToMotors({ route, navigation }: CategoryScreenProps) {
  const { nodeId: categoryId } = route.params;
  return (
    <Screen title="Spare parts">
      <ThemedText>Spare parts are now in Marevo Motors.</ThemedText>
      <Button
        onPress={() => navigation.replace('AssetMarket', { vertical: 'MOTORS', motorSection: 'parts', categoryId })}
      >
        Open Motors
      </Button>
    </Screen>
  );
}

function CategoryPage({ route }: CategoryScreenProps) {
  // Takes `nodeId` out of the scope, which is later combined with the ids of other categories.
  const { nodeId, ...scope } = route.params;
  const { channel } = scope;
  const { online } = useNetworkStatus();
  const { query, page } = useCategoryPage(nodeId, channel);
  // A page that is already known is still shown offline.
  if (!online && !page) {
    return (
      <Screen title="Catalogue preview">
        <OfflineCatalogue channel={channel} categoryId={nodeId} />
      </Screen>
    );
  }
  // For used goods the fixed line replaces the category's own description.
  const subtitle = channel === 'C2C' ? 'Used items from personal sellers' : page?.node.description;
  return (
    <Screen title={page?.node.name ?? 'Category'} subtitle={subtitle}>
      {online && query.isError && (
        <LoadError {...failureOf(query)} title="Couldn't load this category" compact={page !== undefined} />
      )}
      {query.isLoading && !page && <TilePlaceholders count={6} />}
      {page && <CategoryContent page={page} scope={scope} />}
    </Screen>
  );
}
