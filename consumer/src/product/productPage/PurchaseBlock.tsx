import {
  AnswerAlert,
  Button,
  formatUgx,
  KeptLine,
  QuantityStepper,
  Row,
  Stack,
  TapShield,
  ThemedText,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { cartKind } from '../../cart/cartKind';
import { cartQuery } from '../../cart/cartQuery';
import { piecesOf } from '../../cart/changes/addOffer';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import { isOrderable, type OfferDetails, type ProductDetailRecord } from '../../records/goods/productDetail';
import { parseBuildQuantity } from '../../texts/buildContents';
import { namedVariantOf } from '../offerDetails/listingVariants';
import { BuildQuantity } from './BuildQuantity';
import type { Wanted } from './productPageState';
import type { ProductPageModel } from './useProductPage';

interface PurchaseBlockProps {
  page: ProductPageModel;
  offer: MerchantOffer;
  details?: OfferDetails;
  wanted: Wanted;
  /** What the chosen options still lack. */
  problem?: string;
  /** What each piece costs with the chosen options, if so many are bought. */
  pieceCost: number;
  /** Building materials are bought in larger numbers, which are typed. */
  buildPurchase?: ProductDetailRecord['build_purchase'];
}

/** Asks how many, and puts them into the cart. */
export function PurchaseBlock({ page, offer, details, wanted, problem, pieceCost, buildPurchase }: PurchaseBlockProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const { state, dispatch, adding, addToCart, isWaiting, isReading, isTurning } = page;
  const { merchant_product_id: offerId } = offer;
  const busy = adding !== undefined || isTurning;
  const canOrder = isOrderable(offer, details);
  const isAdded = state.addedId === offerId && !isTurning;
  const quantity = buildPurchase ? (parseBuildQuantity(wanted.typed) ?? 0) : wanted.quantity;
  const isHeld = isWaiting || isReading || problem !== undefined || !canOrder || quantity < 1;
  // Tells how many the cart has already: a customer who wants 15 in place of 10 would otherwise get 25. The frame
  // around all screens reads the cart.
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  const joinsFood = canOrder && cartKind(cart) === 'food' && !details?.facts?.prepared_food;
  const held = cart && !isAdded ? piecesOf(offerId, cart) : 0;
  const tellsHeld = held > 0 && quantity > 0;
  // Beside what the cart has already, it would be taken for the price of all.
  const sum = canOrder && quantity > 1 && !held && !problem && `${formatUgx(pieceCost * quantity)} for ${quantity}`;
  // Once shown, the text keeps its line. It disappears when goods are added, and would push the button away when it
  // came back with the next "+".
  const [hasTold, setHasTold] = useState(false);
  if (tellsHeld && !hasTold) setHasTold(true);
  // Taken at the tap: sizes that are read later would make the answer higher.
  const [addedSize, setAddedSize] = useState('');
  const change = (part: Partial<Wanted>) => dispatch({ type: 'wantedChanged', offerId, change: part });

  return (
    <Stack gap={3}>
      {canOrder && buildPurchase && (
        <BuildQuantity
          typed={wanted.typed}
          quantity={quantity}
          pack={buildPurchase.pack}
          busy={busy}
          onChange={(typed) => change({ typed })}
        />
      )}
      {canOrder && !buildPurchase && (
        <Row wrap>
          <ThemedText variant="subheading">How many?</ThemedText>
          <QuantityStepper
            value={quantity}
            max={99}
            canType
            disabled={busy}
            onChange={(changed) => change({ quantity: changed })}
          />
        </Row>
      )}
      {problem && <ThemedText variant="bodySmall">{problem}</ThemedText>}
      {hasTold && (
        <ThemedText variant="bodySmall">
          {tellsHeld ? `Your cart has ${held} already. This adds ${quantity} more.` : '\u00a0'}
        </ThemedText>
      )}
      {joinsFood && (
        <ThemedText variant="bodySmall">
          {/* Both take as many lines, so that the button stays where it was tapped. */}
          {isAdded || held > 0
            ? 'Food is ordered alone. Take out the food or this item before you order.'
            : 'Your cart has food, which is ordered alone. Order it before you add this.'}
        </ThemedText>
      )}
      {isAdded ? (
        <Button
          block
          size="lg"
          variant="secondary"
          icon="check"
          disabled={busy}
          onPress={() => navigation.navigate('Cart')}
        >
          Go to cart
        </Button>
      ) : (
        <Button
          block
          size="lg"
          icon="cart"
          loading={adding === offerId}
          disabled={busy || isHeld}
          onPress={() => {
            setAddedSize(namedVariantOf(queries, offerId));
            void addToCart({ offer, quantity, choices: wanted.choices });
          }}
        >
          Add to cart
        </Button>
      )}
      {isAdded ? (
        <AnswerAlert tone="success" title={addedSize}>
          Added to your cart.
        </AnswerAlert>
      ) : (
        <KeptLine small>
          {isWaiting ? 'Reconnect to add this item.' : isReading ? 'Checking price and availability…' : sum}
        </KeptLine>
      )}
      <TapShield />
    </Stack>
  );
}
