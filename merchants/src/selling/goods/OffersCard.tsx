import { AnswerAlert, InlineAlert, IntoView, Stack, TextInput, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useMerchantNavigation } from '../../navigation/MerchantNavigation';
import type { SellerListingRow, SellerListingsPage } from '../../records/SellerOffer';
import { useMyPermissions } from '../../session/capabilities';
import { ReadFailed } from '../../shared/ReadFailed';
import { SellerOfferTerms } from '../offerTerms/SellerOfferTerms';
import { GoodsPages } from './GoodsPages';
import { UnofferedGoods } from './UnofferedGoods';
import { useStoreGoods } from './useStoreGoods';

interface OpenedProduct {
  product: SellerListingRow;
  /** Where in the list the product stands. */
  place: number;
}

const unofferedIn = ({ listings }: SellerListingsPage) => listings.filter(({ offer }) => !offer);

/** An edited product leaves the list once anybody offers it. It is kept there until its user has read that. */
function withOpened(goods: SellerListingRow[], opened?: OpenedProduct): SellerListingRow[] {
  if (!opened) return goods;
  const { product, place } = opened;
  if (goods.some(({ merchant_product_id }) => merchant_product_id === product.merchant_product_id)) return goods;
  return [...goods.slice(0, place), product, ...goods.slice(place)];
}

/** Begins to sell wholesale what the shop has in its store already. */
export function OffersCard() {
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const { open } = useMerchantNavigation();
  const permissions = useMyPermissions() ?? [];
  const mayOffer = permissions.includes('wholesale.manage');
  const mayStock = permissions.includes('products.manage');
  const { page, typed, search, showPrevious, showNext } = useStoreGoods('unoffered');
  const [opened, setOpened] = useState<OpenedProduct>();
  /** Where in the list the product stood that was offered last. */
  const [savedAt, setSavedAt] = useState<number>();

  const goods = page.data && withOpened(unofferedIn(page.data), opened);
  const mayEdit = ({ merchant_product_id, can_offer }: SellerListingRow) =>
    mayOffer && can_offer && merchant_product_id === opened?.product.merchant_product_id;
  /** Undefined if the product has gone since the user tapped it: there is then no editor to close. */
  const openId = goods?.find(mayEdit)?.merchant_product_id;
  const isEditing = openId !== undefined;
  const isBusy = !online || page.isFetching || page.isError;

  const edit = (product: SellerListingRow, place: number) => {
    setSavedAt(undefined);
    setOpened({ product, place });
  };
  const finish = (place: number) => {
    setOpened(undefined);
    setSavedAt(place);
  };
  const close = () => setOpened(undefined);
  const leavePage = () => {
    close();
    setSavedAt(undefined);
  };
  const turnPage = (turn?: () => void) =>
    turn &&
    (() => {
      leavePage();
      turn();
    });

  /** For the editor, which calls this once its user knows what became of the offer. */
  const refresh = async () => {
    const { data } = await page.refetch({ cancelRefetch: false });
    if (data && !unofferedIn(data).some(({ merchant_product_id }) => merchant_product_id === openId)) close();
  };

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
          leavePage();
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
              onOffer={can_offer && mayOffer ? () => edit(product, place) : undefined}
              onStock={mayStock ? () => open('Inventory', { merchantProductId: id }) : undefined}
              isBusy={isBusy}
              isEditing={isEditing}
            />
            {id === openId && (
              <IntoView>
                {/* Names the product again: its row is soon out of sight, and many products differ only in a word. */}
                <ThemedText variant="heading" style={styles.name}>
                  {name}
                </ThemedText>
                <SellerOfferTerms
                  id={id}
                  canEdit
                  disabled={isBusy}
                  refresh={refresh}
                  onSaved={() => finish(place)}
                  onCancel={close}
                  closesByBack={isInFront}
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

/** Shown where the product stood, so that the user can go on to the next one from there. */
const Saved = () => <AnswerAlert>Saved.</AnswerAlert>;

const styles = StyleSheet.create({ name: { marginBottom: 12 } });
