/*
 * Shows one dish as a card that is closed, or open for reading or ordering. The page's state says
 * which dish is open, and the button dispatches `dishOpened` to open this one. The order form
 * appears once the open dish can be ordered, and then outlasts a loss of connection or a closing
 * restaurant. Notices about adding and replacing the cart are matched to the card by the dish's
 * id.
 */
import { Badge, Button, Card, FittingText, formatUgx, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { MenuDish } from '../../records/restaurants/restaurantRecord';
import { FoodPhoto } from '../FoodPhoto';
import { DishOrder } from './DishOrder';
import { dishPrice } from './dishPrice';
import { ReplaceCartCard } from './ReplaceCartCard';
import type { RestaurantMenuPage } from './useRestaurantMenu';

interface DishCardProps {
  page: RestaurantMenuPage;
  dish: MenuDish;
}

/** A dish, and once it is open, all that its buyer decides. */
export function DishCard({ page, dish }: DishCardProps) {
  const { state, dispatch, isLocked, canOrder } = page;
  const { merchant_product_id: id, sold_out, photo_url } = dish;
  const open = state.open?.id === id ? state.open : undefined;
  const price = dishPrice(dish);
  // This concerns the dish alone; `isOffered` also needs the page to allow orders. The order form
  // asks for the first at each render, so it goes away when the dish sells out.
  const isForSale = !sold_out && price !== null;
  const isOffered = canOrder && isForSale;
  // If the connection goes or the restaurant closes, the choices stay open, with all that was chosen.
  const [isChoosing, setChoosing] = useState(false);
  // Setting state during render makes React render again at once, before the children. The checks
  // on `isChoosing` end this after one round; without them it would loop. A dish opened while
  // ordering isn't possible shows its facts only, until ordering becomes possible.
  if (open && isOffered && !isChoosing) setChoosing(true);
  if (!open && isChoosing) setChoosing(false);
  return (
    <Card testID={`dish-${id}`}>
      <Stack gap={3}>
        <FoodPhoto uri={photo_url} missing="No food photo" height={160} />
        <DishFacts dish={dish} isOpen={open !== undefined} />
        <FittingText variant="subheading">{priceLine(dish, price)}</FittingText>
        {sold_out && <Badge>Sold out</Badge>}
        {price === null && (
          <InlineAlert tone="warning">This food cannot be ordered until its price and choices are checked.</InlineAlert>
        )}
        {!open && (
          <Button
            block
            size="lg"
            variant={isOffered ? 'primary' : 'secondary'}
            testID={`dish-open-${id}`}
            about={dish.name}
            disabled={isLocked}
            onPress={() => dispatch({ type: 'dishOpened', dish })}
          >
            {isOffered ? 'Choose food' : 'See food'}
          </Button>
        )}
        {open && isForSale && isChoosing && <DishOrder page={page} dish={dish} open={open} />}
        {state.replacement?.item.merchant_product_id === id && <ReplaceCartCard page={page} />}
        {state.addedId === id && <ThemedText accessibilityLiveRegion="polite">Added to your cart</ThemedText>}
        {open && page.isAdding && <ThemedText accessibilityLiveRegion="polite">Adding food…</ThemedText>}
      </Stack>
    </Card>
  );
}

/**
 * Allergens show on a closed card too if any are listed. That none are listed is said only once
 * the dish is open, and an empty list counts the same as an absent one.
 */
function DishFacts({ dish, isOpen }: { dish: MenuDish; isOpen: boolean }) {
  const { name, description, portion_note, allergens, ingredients } = dish;
  return (
    <Stack gap={2}>
      <ThemedText variant="heading">{name}</ThemedText>
      {isOpen && description ? <ThemedText>{description}</ThemedText> : null}
      {portion_note ? (
        <ThemedText variant="bodySmall" tone="muted">
          {portion_note}
        </ThemedText>
      ) : null}
      {allergens && allergens.length > 0 ? (
        <Badge tone="info">{`Allergens listed: ${allergens.join(', ')}`}</Badge>
      ) : (
        isOpen && (
          <ThemedText variant="bodySmall" tone="muted">
            Allergens not listed by the restaurant.
          </ThemedText>
        )
      )}
      {isOpen && ingredients && ingredients.length > 0 && (
        <ThemedText variant="bodySmall">{`Ingredients: ${ingredients.join(', ')}`}</ThemedText>
      )}
    </Stack>
  );
}

function priceLine({ options }: MenuDish, cents: number | null): string {
  if (cents === null) return 'Price needs checking';
  // Prices of 0 and 3,000 give "Usually from", because a choice can raise the total. With no extra
  // above 0 the line says "Usual price". Notes are left out, as they have no values to pay for.
  const hasDearer = options.some(({ type, prices }) => type !== 'TEXT' && prices?.some((extra) => extra > 0));
  // `cents` is in hundredths: 1,200,000 is shown as 12,000 shillings.
  return `${hasDearer ? 'Usually from' : 'Usual price'} ${formatUgx(cents / 100)}`;
}
