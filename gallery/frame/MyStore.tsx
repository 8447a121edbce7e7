/*
 * Shows a shop's wholesale goods and, over them, the terms of one product. The chosen product is
 * the only state that switches between the two: setting it covers the list, clearing it uncovers
 * the list again. The terms are read from the server by the product's id, not taken from the list.
 */
import { getBaseUrl, getListingWorkspace, SellerOfferTerms, useAuth } from '@marevo/merchants/parts';
import { Covered, QueryState, Screen, ScreenContainer, SellerCollection, useBackCloses } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { sellerGoods } from './openSellerGoods';
import { SELLER_LISTS } from './sellerLists';

interface Product {
  id: string;
  name: string;
}

/** What a shop sells wholesale. A tap on a product leads to its prices, with the list kept behind them. */
export function MyStore({ onBack }: { onBack: () => void }) {
  const token = useAuth().session?.token ?? '';
  const [product, setProduct] = useState<Product>();
  // Kept for as long as the token stays the same, so a render caused by choosing a product doesn't
  // hand the list new goods.
  const goods = useMemo(() => sellerGoods({ address: getBaseUrl(), token, list: 'OFFERS' }), [token]);
  const close = () => setProduct(undefined);
  // Back goes one step at a time: from a product to the list, and from the list out of the page.
  useBackCloses(product ? close : onBack);
  return (
    <ScreenContainer>
      <Covered isCovered={product !== undefined}>
        <Screen title="My Store" back={{ label: 'Back', onPress: onBack }}>
          <SellerCollection
            contextKey="OFFERS"
            cacheScope={token}
            {...SELLER_LISTS.OFFERS}
            {...goods}
            onOpen={setProduct}
          />
        </Screen>
      </Covered>
      {product && (
        <Screen title={product.name} back={{ label: 'My Store', onPress: close }}>
          <Terms key={product.id} id={product.id} onClose={close} />
        </Screen>
      )}
    </ScreenContainer>
  );
}

function Terms({ id, onClose }: { id: string; onClose: () => void }) {
  // Read again at each opening, even if cached, so the form doesn't rest on old terms. Without
  // `canEdit` in the answer the terms are read-only.
  const query = useQuery({
    queryKey: ['listing-workspace', id],
    queryFn: () => getListingWorkspace(id),
    refetchOnMount: 'always',
  });
  return (
    <QueryState query={query} errorTitle="Couldn't load the product">
      {({ offer, canEdit = false }) => (
        <SellerOfferTerms
          id={id}
          offer={offer}
          canEdit={canEdit}
          refresh={query.refetch}
          onSaved={onClose}
          onCancel={onClose}
        />
      )}
    </QueryState>
  );
}
