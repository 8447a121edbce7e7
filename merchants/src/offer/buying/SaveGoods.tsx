/*
 * Moves the buyer from two buttons, through an open panel, to a message of success. Which of them
 * shows follows from `saving`, `saved` and `saveProblem` in the offer's state: a button sets
 * `saving`, and the panel ends by setting `saved` or `saveProblem`. After a save, the lists are
 * read again when the buyer returns from another page, and `saved` is cleared if the goods are
 * gone, which brings the buttons back.
 */
import { AnswerAlert, Button, IntoView, Stack } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { listStockLists } from '../../api/calls/stockLists';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import type { StockList } from '../../records/StockList';
import { useBackToOffers } from '../useBackToOffers';
import type { OfferPartProps } from '../useOffer';
import { LISTS, SavePanel } from './SavePanel';
import { heldIn } from './saveOffer';

/** The ways into the cart and into a saved list, and what came of it. */
export function SaveGoods(part: OfferPartProps) {
  const { state, change, mayAct } = part.offer;
  const { saving, saved, saveProblem } = state;
  const open = (toCart: boolean) => change({ saving: { toCart }, saveProblem: undefined });
  return (
    <Stack gap={3}>
      {saved && <Saved key={saved} part={part} isCart={saved === 'cart'} />}
      {!saved && !saving && (
        <>
          <Button block size="lg" icon="cart" disabled={!mayAct} onPress={() => open(true)}>
            Add to cart
          </Button>
          <Button block variant="secondary" disabled={!mayAct} onPress={() => open(false)}>
            Save to a stock list
          </Button>
        </>
      )}
      {saving && (
        <IntoView>
          <SavePanel {...part} target={saving} />
        </IntoView>
      )}
      {saveProblem && <AnswerAlert tone="alert">{saveProblem}</AnswerAlert>}
    </Stack>
  );
}

/** Stops saying that the goods are saved once the buyer has taken them out on another page. */
function useGoneFromList({ offer: { key, change }, review }: OfferPartProps, isCart: boolean): void {
  const isFocused = useIsFocused();
  const [wasAway, setWasAway] = useState(false);
  // Set while rendering, so React renders again at once; the check of `wasAway` keeps this from
  // looping.
  if (!isFocused && !wasAway) setWasAway(true);
  const { data, isSuccess, isFetching } = useQuery({
    queryKey: [...LISTS, ...key],
    queryFn: listStockLists,
    enabled: isFocused && wasAway,
  });
  // Any saved list that holds the offer counts, not just the one last written to, and so does any
  // quantity.
  const isHeld = (list: StockList) => list.is_cart === isCart && heldIn(list, review.offer.wholesale_offer_id) !== null;
  // During a read, the cached lists may date from before the save, so they prove nothing yet.
  const isGone = isFocused && wasAway && isSuccess && !isFetching && !data.lists.some(isHeld);
  const forget = useEffectEvent(() => change({ saved: undefined }));
  useEffect(() => {
    if (isGone) forget();
  }, [isGone]);
}

function Saved({ part, isCart }: { part: OfferPartProps; isCart: boolean }) {
  const navigation = useNavigation<WholesaleNavigation>();
  const goBack = useBackToOffers();
  useGoneFromList(part, isCart);
  // A push keeps this page mounted underneath, so it can notice the return. The cart opens under
  // `lists`, a saved list under `saved`.
  const seeList = () => navigation.push('Wholesale', { wholesaleSide: 'BUY', buyTab: isCart ? 'lists' : 'saved' });
  return (
    <>
      <AnswerAlert tone="success">
        {isCart ? 'Added to your cart. No money has been paid.' : 'Saved to your stock list. No money has been paid.'}
      </AnswerAlert>
      <Button block size="lg" onPress={seeList}>
        {isCart ? 'See my cart' : 'See my stock list'}
      </Button>
      <Button block variant="secondary" onPress={goBack}>
        Buy other products
      </Button>
    </>
  );
}
