/*
 * Draws a restaurant as a pressable card, led by the first previewed dish if there is one. The
 * same opening and preparation texts feed both the visible lines and the spoken label. A tap is
 * reported before the caller's handler runs.
 */
import { Badge, CardBadges, formatUgx, MetaText, NameText } from '@marevo/ui';
import type { DishPreview, RestaurantRecord } from '../../records/restaurants/restaurantRecord';
import { reportRestaurantTap } from '../../restaurants/reportRestaurantTap';
import { Frame } from '../../search/cards/Frame';
import { Photo } from '../../search/cards/Photo';
import { joined } from '../../texts/joined';

interface RestaurantTileProps {
  restaurant: RestaurantRecord;
  onPress: () => void;
}

/** A restaurant, with the first of its dishes that were found. */
export function RestaurantTile({ restaurant, onPress }: RestaurantTileProps) {
  const { merchant_id, name, open_now, sponsored, banner_url, logo_url, food_types } = restaurant;
  const dish = restaurant.food_preview?.[0];
  const opening = open_now ? 'Open when checked' : 'Closed when checked';
  const preparation = preparationText(restaurant);
  // Preparation and rating share one line. If both are missing, the first food type takes their
  // place.
  const facts = joined([preparation, ratingText(restaurant)], ' · ');

  // The report comes first, so it has been started by the time onPress leads away from the card.
  const open = () => {
    reportRestaurantTap(restaurant);
    onPress();
  };

  // The label skips parts that are missing, giving for example "Kitchen, Closed when checked,
  // Sponsored". With a dish, the photo is the dish's own, and the banner and logo aren't used.
  return (
    <Frame
      testID={`restaurant-card-${merchant_id}`}
      label={joined([dish?.name, name, opening, sponsored && 'Sponsored', preparation], ', ')}
      onPress={open}
    >
      {dish ? <Photo uri={dish.photo_url} /> : <Photo uri={banner_url} fallbackUri={logo_url} />}
      {dish && <Dish dish={dish} />}
      <NameText>{name}</NameText>
      <CardBadges>
        <Badge tone={open_now ? 'success' : 'neutral'}>{opening}</Badge>
        {sponsored && <Badge>Sponsored</Badge>}
      </CardBadges>
      <MetaText>{facts || food_types?.[0]?.name}</MetaText>
    </Frame>
  );
}

function Dish({ dish: { name, usual_price, from_price } }: { dish: DishPreview }) {
  // Without a usual price, or with a price of 0, the line is left out.
  const price = usual_price ? `${from_price ? 'Usually from' : 'Usual price'} ${formatUgx(usual_price)}` : null;
  return (
    <>
      <NameText>{name}</NameText>
      {price && <MetaText>{price}</MetaText>}
    </>
  );
}

/**
 * An estimate of 0 is treated like a missing one.
 */
const preparationText = ({ prep_minutes_estimate: minutes }: RestaurantRecord) =>
  minutes ? `About ${minutes} min to prepare` : undefined;

/**
 * The rating can be a number or text, so it is converted before rounding: "4.4400" with 3 reviews
 * gives "4.4★ (3)". Without reviews no rating is shown, even if one is set.
 */
const ratingText = ({ rating, review_count }: RestaurantRecord) =>
  rating != null && review_count > 0 ? `${Number(rating).toFixed(1)}★ (${review_count})` : undefined;
