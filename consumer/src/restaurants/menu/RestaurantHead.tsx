/*
 * Draws the top of a restaurant's page: opening status, rating, details that fold out, and notes
 * about ordering. The menu supplies the facts and the page supplies freshness, the cart and
 * whether the details are open. A rating of 0 is still shown, since the check is for null or
 * undefined.
 */
import { Badge, Button, Card, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import type { RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { openingHoursLine, openingStatusLabel } from '../openingTexts';
import type { RestaurantMenuPage } from './useRestaurantMenu';

interface RestaurantHeadProps {
  page: RestaurantMenuPage;
  menu: RestaurantMenuRecord;
}

/** Whether the restaurant takes orders, and what else is known of it. */
export function RestaurantHead({ page: { state, dispatch, isFresh, inCart }, menu }: RestaurantHeadProps) {
  // Takes the freshness as well, since an old menu cannot vouch for what is open now. The note
  // about a closed restaurant below likewise waits for a fresh menu.
  const status = openingStatusLabel(menu, isFresh);
  return (
    <Stack gap={3}>
      <Row wrap gap={2}>
        <Badge tone={status.tone}>{status.text}</Badge>
        {menu.rating != null && <Badge tone="info">{`★ ${menu.rating} (${menu.review_count})`}</Badge>}
      </Row>
      <Button variant="secondary" expanded={state.showsDetails} onPress={() => dispatch({ type: 'detailsTapped' })}>
        {state.showsDetails ? 'Hide restaurant details' : 'About this restaurant'}
      </Button>
      {state.showsDetails && <Details menu={menu} />}
      {isFresh && !menu.open_now && (
        <InlineAlert tone="warning">You can look at the food now and order when the restaurant opens.</InlineAlert>
      )}
      {inCart.hasOthers && (
        <ThemedText variant="bodySmall" tone="muted">
          You have items in another cart. We will ask before replacing them.
        </ThemedText>
      )}
    </Stack>
  );
}

/**
 * Description and area are tested with a conditional that yields null, because React Native
 * accepts no bare string outside a text element, which a plain && could leave there.
 */
function Details({ menu: { description, ward_name, opening_hours } }: Pick<RestaurantHeadProps, 'menu'>) {
  const hours = openingHoursLine(opening_hours);
  return (
    <Card>
      <Stack gap={2}>
        {description ? <ThemedText>{description}</ThemedText> : null}
        {ward_name ? <ThemedText tone="muted">{ward_name}</ThemedText> : null}
        {hours !== '' && (
          <ThemedText testID="restaurant-hours" variant="bodySmall" tone="muted">
            {hours}
          </ThemedText>
        )}
      </Stack>
    </Card>
  );
}
