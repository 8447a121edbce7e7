/*
 * Gives a product card its Save button and at most one way to buy. Either the customer goes on to
 * the product page, or the item is added straight to the cart through an assistant action. Both
 * ways first report a click on a sponsored card; saving reports none.
 */
import { Button, Row } from '@marevo/ui';
import { recordSponsoredClick } from '../../../api/calls/advertising';
import type { ShopAssistantBlockContext } from '../BlockContext';
import { assistantCardCanAdd } from './assistantCardCanAdd';
import type { ShopAssistantCard } from './ShopAssistantCard';

interface CardButtonsProps {
  card: ShopAssistantCard;
  presentation: unknown;
  ctx: ShopAssistantBlockContext;
}

/** Save, and either add to the cart or choose on the product's own page. */
export function CardButtons({ card, presentation, ctx }: CardButtonsProps) {
  const { merchant_product_id, product_id, name, units_needed: units, actions } = card;
  const isParts = presentation === 'MOTORS';
  // Parts and builds go to the product page even when the quantity would fit.
  const opensProduct = isParts || presentation === 'BUILD' || !assistantCardCanAdd(units, card.quantity_fit);
  const reportClick = () => {
    // A sponsored card without a placement id is not reported.
    if (card.sponsored && card.paid_placement_id) recordSponsoredClick(card.paid_placement_id);
  };
  const open = () => {
    reportClick();
    ctx.openProduct(product_id, merchant_product_id);
  };
  const add = () => {
    reportClick();
    // The quantity is left out when the card names none. With 3 units needed, the button reads
    // "Add 3 to cart" and sends quantity 3.
    ctx.sendAction({ type: 'add_item', merchant_product_id, ...(units != null && { quantity: units }) });
  };
  // A card that could be added but has no 'add_item' action shows only Save.
  return (
    <Row gap={2} evenButtons>
      <Button
        size="sm"
        variant="secondary"
        icon="saved"
        accessibilityLabel={`Save ${name}`}
        disabled={ctx.busy}
        onPress={() => ctx.saveProduct(product_id, merchant_product_id)}
      >
        Save
      </Button>
      {opensProduct && (
        <Button size="sm" about={name} disabled={ctx.busy} onPress={open}>
          {isParts ? 'Check part' : 'Choose quantity'}
        </Button>
      )}
      {!opensProduct && actions.some(({ type }) => type === 'add_item') && (
        <Button
          size="sm"
          variant="secondary"
          icon="cart"
          accessibilityLabel={`Add ${name} to cart`}
          disabled={ctx.busy}
          onPress={add}
        >
          {units && units > 1 ? `Add ${units} to cart` : 'Add to cart'}
        </Button>
      )}
    </Row>
  );
}
