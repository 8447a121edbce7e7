import {
  AnswerAlert,
  InlineAlert,
  IntoView,
  Stack,
  TextInput,
  ThemedText,
  useBackCloses,
  useNetworkStatus,
} from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useMerchantNavigation } from '../../navigation/MerchantNavigation';
import { useMyPermissions } from '../../session/capabilities';
import { ReadFailed } from '../../shared/ReadFailed';
import { SellerOfferTerms } from '../offerTerms/SellerOfferTerms';
import { GoodsPages } from './GoodsPages';
import { UnofferedGoods } from './UnofferedGoods';
import { useStoreGoods } from './useStoreGoods';

/** Begins to sell wholesale what the shop has in its store already. */
export function OffersCard() {
  const { online } = useNetworkStatus();
  const { open } = useMerchantNavigation();
  const permissions = useMyPermissions() ?? [];
  const mayOffer = permissions.includes('wholesale.manage');
  const mayStock = permissions.includes('products.manage');
  const { page, typed, search, showPrevious, showNext } = useStoreGoods('unoffered');
  const [opened, setOpened] = useState<string>();
  /** Where in the list the product stood that was offered last. */
  const [savedAt, setSavedAt] = useState<number>();

  const goods = page.data?.listings.filter(({ offer }) => !offer);
  // A product leaves the page once it is offered, be it by a colleague, and its editor with it.
  const openId = goods?.find(({ merchant_product_id }) => merchant_product_id === opened)?.merchant_product_id;
  const isEditing = openId !== undefined;
  const isBusy = !online || page.isFetching || page.isError;

  const edit = (id: string) => {
    setSavedAt(undefined);
    setOpened(id);
  };
  const finish = (place: number) => {
    setOpened(undefined);
    setSavedAt(place);
  };
  const turnPage = (turn?: () => void) =>
    turn &&
    (() => {
      setSavedAt(undefined);
      turn();
    });

  const close = () => setOpened(undefined);
  useBackCloses(useIsFocused() && isEditing && close);

  return (
    <Stack>
      <ThemedText variant="heading">Sell goods already in your store</ThemedText>
      {page.isError && <ReadFailed compact query={page} title="Could not load products" />}
      <TextInput
        icon="search"
        label="Find a product"
        value={typed}
        editable={!isEditing}
        onChangeText={(text) => {
          setSavedAt(undefined);
          search(text);
        }}
      />
      {goods?.map((product, place) => {
        const { merchant_product_id: id, name, can_offer } = product;
        return (
          <Stack key={id}>
            {place === savedAt && <Saved />}
            <UnofferedGoods
              product={product}
              onOffer={can_offer && mayOffer ? () => edit(id) : undefined}
              onStock={mayStock ? () => open('Inventory', { merchantProductId: id }) : undefined}
              isBusy={isBusy}
              isEditing={isEditing}
            />
            {id === openId && (
              <IntoView>
                {/* The row above is soon out of sight, and many products differ only in a word. */}
                <ThemedText variant="heading" style={styles.name}>
                  {name}
                </ThemedText>
                <SellerOfferTerms
                  id={id}
                  canEdit={can_offer && mayOffer}
                  disabled={isBusy}
                  refresh={() => page.refetch({ cancelRefetch: false })}
                  onSaved={() => finish(place)}
                  onCancel={close}
                />
              </IntoView>
            )}
          </Stack>
        );
      })}
      {goods && savedAt !== undefined && savedAt >= goods.length && <Saved />}
      {goods?.length === 0 && <ThemedText tone="muted">No other products to add.</ThemedText>}
      {!goods && online && !page.isError && <ThemedText tone="muted">Loading products...</ThemedText>}
      <GoodsPages showPrevious={turnPage(showPrevious)} showNext={turnPage(showNext)} disabled={isBusy || isEditing} />
      <ThemedText variant="bodySmall" tone="muted">
        To change a product already sold wholesale, open My Store.
      </ThemedText>
      {!online && <InlineAlert tone="warning">Connect to change prices or stock.</InlineAlert>}
    </Stack>
  );
}

/** Stands where the product stood, so that the next one can be offered from there. */
const Saved = () => <AnswerAlert>Saved.</AnswerAlert>;

const styles = StyleSheet.create({ name: { marginBottom: 12 } });
