/*
 * Lists the shops with which the business has a relationship and opens a shop's catalogue when its
 * row is pressed. BuyerQuery handles the query and passes on the answer once there is one.
 */
import { ListGroup, ListRow, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { listMyRelationships } from '../../api/calls/shops';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import { useBuyer } from '../../session/useBuyer';
import { BuyerQuery } from '../../shared/BuyerQuery';
import { SupplierPhoto } from '../../shared/SupplierPhoto';

/**
 * Only these two standings have their own wording; any other status is shown as access being off.
 */
const STANDING: Record<string, string> = { ACTIVE: 'Regular shop', REQUESTED: 'Request sent' };

/** The shops where the business buys regularly, or asked to. */
export function RegularShops() {
  const navigation = useNavigation<WholesaleNavigation>();
  const { key, isReady } = useBuyer();
  // The buyer's key is part of the query key, so one business does not see the cached list of
  // another. Nothing is read until the buyer is ready.
  const shops = useQuery({
    queryKey: ['my-wholesale-relationships', ...key],
    queryFn: listMyRelationships,
    enabled: isReady,
  });
  return (
    <BuyerQuery query={shops} finding="Finding your shops…">
      {({ relationships }) =>
        relationships.length === 0 ? (
          <ThemedText tone="muted">No regular shops yet.</ThemedText>
        ) : (
          <ListGroup title="My shops">
            {relationships.map((shop) => (
              <ListRow
                key={shop.relationship_id}
                title={shop.wholesaler}
                subtitle={STANDING[shop.status] ?? 'Regular buyer access off'}
                leading={<SupplierPhoto name={shop.wholesaler} logo={shop.logo_url} banner={shop.banner_url} />}
                onPress={() => navigation.navigate('WholesalerCatalogue', { merchantId: shop.seller_merchant_id })}
              />
            ))}
          </ListGroup>
        )
      }
    </BuyerQuery>
  );
}
