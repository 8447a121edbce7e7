/*
 * Shows what the current choice leads to: categories, then a page of goods or suppliers, with
 * loading, failure and paging around it. useFarmGoods reads the data for `choice`, and each press
 * that changes the selection goes back through `dispatch`, so this component keeps no state of its
 * own. Opening an offer is the exception, as it navigates to another screen.
 */
import { Button, InlineAlert, IntoView, LoadingSkeleton, LongList, Row, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { Fragment, useCallback } from 'react';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import { FarmCategories } from './FarmCategories';
import { FarmOfferCard } from './FarmOfferCard';
import { FarmSupplierCard } from './FarmSupplierCard';
import type { FarmPart } from './farmChoice';
import type { FarmOffer } from './farmOfferPage';
import type { FarmSupplier } from './farmSupplierPage';
import { useFarmGoods } from './useFarmGoods';

/** The categories, and a page of goods or suppliers. */
export function FarmGoodsFound({ choice, dispatch }: FarmPart) {
  const navigation = useNavigation<WholesaleNavigation>();
  const { categories, goods, suppliers, isFinding, hasFailed, isReading, readAgain } = useFarmGoods(choice);
  // Goods come first if both are there. The notices and the paging need only `scope`, `rows` and
  // `next`, which both kinds of page have.
  const page = goods ?? suppliers;
  // A user who turns the page stands at its end: the page scrolls to where the next one begins.
  const Frame = choice.isTurned ? IntoView : Fragment;
  // Keeps its identity between renders, because FarmOfferCard is wrapped in memo and would render
  // again with each new function.
  const openOffer = useCallback(
    (offerId: string) => navigation.navigate('WholesaleOfferDetail', { offerId }),
    [navigation],
  );
  // Stable for the same reason, here for FarmSupplierCard.
  const chooseSupplier = useCallback(
    (supplier: FarmSupplier) => dispatch({ type: 'supplierChosen', supplier }),
    [dispatch],
  );
  // The notice about the city appears when the user chose "local" but the page came back with the
  // scope "all". The key on Frame makes a new one for each offset, so a turned page is mounted
  // afresh and scrolled to again. Next depends on `next !== null`, not on the number of rows: a
  // first page whose `next` is 24 offers Next but no Previous, and a last page at offset 24 offers
  // only Previous.
  return (
    <>
      {categories && (
        <FarmCategories
          tiles={categories.tiles}
          onChoose={(category) => dispatch({ type: 'categoryChosen', category })}
        />
      )}
      {isFinding && <LoadingSkeleton shape="cards" rows={2} />}
      {hasFailed && (
        <>
          <InlineAlert tone="warning">Could not load this selection.</InlineAlert>
          <Button block variant="secondary" loading={isReading} onPress={readAgain}>
            Try again
          </Button>
        </>
      )}
      {page?.scope === 'all' && choice.scope === 'local' && (
        <ThemedText tone="muted">Your city is not available. Showing all areas.</ThemedText>
      )}
      {page?.rows.length === 0 && <ThemedText>{`No matching ${choice.mode}. Try another search or area.`}</ThemedText>}
      {page && (
        <Frame key={choice.offset}>
          {goods && (
            <LongList
              rows={goods.rows}
              keyOf={idOf}
              rowHeight={340}
              renderRow={(offer) => <FarmOfferCard offer={offer} onOpen={openOffer} />}
            />
          )}
          {suppliers && (
            <LongList
              rows={suppliers.rows}
              keyOf={idOf}
              rowHeight={180}
              renderRow={(supplier) => <FarmSupplierCard supplier={supplier} onChoose={chooseSupplier} />}
            />
          )}
        </Frame>
      )}
      {page && (choice.offset > 0 || page.next !== null) && (
        <Row>
          {choice.offset > 0 && (
            <Button variant="secondary" onPress={() => dispatch({ type: 'paged' })}>
              Previous
            </Button>
          )}
          {page.next !== null && (
            <Button variant="secondary" onPress={() => dispatch({ type: 'paged', offset: page.next ?? undefined })}>
              Next
            </Button>
          )}
        </Row>
      )}
    </>
  );
}

/**
 * Stands outside the component, so the lists get the same function at each render. It serves both
 * kinds of row, as both have an `id`.
 */
const idOf = ({ id }: FarmOffer | FarmSupplier) => id;
