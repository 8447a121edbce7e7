import { Badge, EmptyState, failureOf, ListGroup, ListRow, LoadError, LoadingSkeleton, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetDealSummary } from '../../records/assets/AssetDeal';
import { Muted } from '../Muted';
import { dealBadge, dealText } from './assetDeals';

/** The vehicles and properties that the customer deals for. */
export function AssetDealsList({ deals }: { deals: UseQueryResult<AssetDealSummary[]> }) {
  const navigation = useNavigation<ConsumerNavigation>();
  if (!deals.data) {
    return deals.isError ? (
      <LoadError {...failureOf(deals)} title="Couldn't load your deals" />
    ) : (
      <LoadingSkeleton rows={3} label="Loading your deals" />
    );
  }
  if (deals.data.length === 0) {
    return (
      <EmptyState
        icon="handshake"
        title="No Motors or Property deals yet"
        description="A deal starts when a seller accepts your offer on a vehicle or a property."
        action={{ label: 'Choose vehicles or property', onPress: () => navigation.navigate('AssetWorkspace') }}
      />
    );
  }
  return (
    <ListGroup>
      {deals.data.map((deal) => {
        const badge = dealBadge(deal);
        return (
          <ListRow
            key={deal.deal_id}
            icon={deal.vertical === 'PROPERTY' ? 'building' : 'category-auto'}
            title={deal.listing.title}
            subtitle={
              <Stack gap={1}>
                <Muted text={dealText(deal)} />
                {badge && <Badge tone={badge.tone}>{badge.text}</Badge>}
              </Stack>
            }
            onPress={() => navigation.navigate('AssetDeal', { dealId: deal.deal_id })}
          />
        );
      })}
    </ListGroup>
  );
}
