import { AnswerAlert, Button, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import { useBackToOffers } from '../useBackToOffers';
import type { OfferPartProps } from '../useOffer';
import { SavePanel } from './SavePanel';

/** The ways into the cart and into a saved list, and what came of it. */
export function SaveGoods(part: OfferPartProps) {
  const { state, change, mayAct } = part.offer;
  const { saving, saved, saveProblem } = state;
  const open = (toCart: boolean) => change({ saving: { toCart }, saveProblem: undefined });
  return (
    <Stack gap={3}>
      {saved && <Saved where={saved} />}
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
      {saving && <SavePanel {...part} target={saving} />}
      {saveProblem && <AnswerAlert tone="alert">{saveProblem}</AnswerAlert>}
    </Stack>
  );
}

function Saved({ where }: { where: 'cart' | 'list' }) {
  const navigation = useNavigation<WholesaleNavigation>();
  const goBack = useBackToOffers();
  const isCart = where === 'cart';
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
