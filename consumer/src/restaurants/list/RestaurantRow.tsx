/*
 * Draws one restaurant as a card: a head with its status, then its dishes or, without them, a
 * photo, then a button to the menu. The head and the button both call `onOpen`, while a dish calls
 * `onOpenDish` with itself. Whether the reply is fresh decides what is said about opening, both in
 * the status and on the dishes.
 */
import { Badge, Button, Card, Pressable, Row, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';
import type { DishPreview, RestaurantRecord } from '../../records/restaurants/restaurantRecord';
import { joined } from '../../texts/joined';
import { FoodPhoto } from '../FoodPhoto';
import { openingStatusLabel } from '../openingTexts';
import { DishLink } from './DishLink';

interface RestaurantRowProps {
  restaurant: RestaurantRecord;
  /**
   * False if the reply is too old to say who is open.
   */
  isFresh: boolean;
  onOpen: () => void;
  onOpenDish: (dish: DishPreview) => void;
}

/** A restaurant with some of its dishes. */
export function RestaurantRow({ restaurant, isFresh, onOpen, onOpenDish }: RestaurantRowProps) {
  const { merchant_id, name, ward_name, rating, review_count, sponsored, food_preview, banner_url, logo_url } =
    restaurant;
  const { focusRing, handlers } = useHighlight();
  // One status feeds both the badge and the label for screen readers, so the two agree.
  const status = openingStatusLabel(restaurant, isFresh);
  // A null or missing preview counts as no dishes. The card then shows the banner, with the logo
  // as its fallback. The dishes say "Choose food" if the restaurant is open by a fresh reply, and
  // "See food" otherwise.
  const dishes = food_preview ?? [];
  return (
    <Card testID={`restaurant-${merchant_id}`}>
      <Stack gap={3}>
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={joined([name, status.text, sponsored && 'Sponsored'], ', ')}
          onPress={onOpen}
          {...handlers}
          style={[styles.head, focusRing]}
        >
          <ThemedText variant="heading" accessibilityRole="none">
            {name}
          </ThemedText>
          {ward_name ? (
            <ThemedText variant="bodySmall" tone="muted">
              {ward_name}
            </ThemedText>
          ) : null}
          <Row wrap gap={2}>
            <Badge tone={status.tone}>{status.text}</Badge>
            {rating != null && <ThemedText variant="bodySmall">{`★ ${rating} (${review_count})`}</ThemedText>}
            {sponsored && <Badge>Sponsored</Badge>}
          </Row>
        </Pressable>
        {dishes.length > 0 ? (
          <Row wrap gap={3} align="stretch">
            {dishes.map((dish) => (
              <DishLink
                key={dish.merchant_product_id}
                dish={dish}
                canOrder={isFresh && restaurant.open_now}
                onPress={() => onOpenDish(dish)}
              />
            ))}
          </Row>
        ) : (
          <FoodPhoto uri={banner_url} fallbackUri={logo_url} missing="Restaurant photo unavailable" height={140} />
        )}
        <Button block variant="secondary" about={name} onPress={onOpen}>
          See menu
        </Button>
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ head: { gap: TOKENS.space[1], borderRadius: TOKENS.radius.md } });
