import { Card, Stack, ThemedText } from '@marevo/ui';
import { Muted } from '../Muted';
import type { FoodOrderView } from './foodOrderView';
import { type FoodPlace, foodPlaces } from './foodPlaces';

/** Where a customer fetches the food later. Food that waits already stands beside its PIN. */
export const FoodCollection = ({ food }: { food: FoodOrderView }) =>
  foodPlaces(food).map(
    (place) =>
      !place.isThere && (
        <Card key={place.id}>
          <CollectionPlace place={place} variant="heading" />
        </Card>
      ),
  );

interface CollectionPlaceProps {
  place: FoodPlace;
  variant: 'heading' | 'subheading';
}

export const CollectionPlace = ({ place: { title, addresses, news }, variant }: CollectionPlaceProps) => (
  <Stack gap={2}>
    <Stack gap={0}>
      <ThemedText variant={variant} accessibilityRole="header">
        {title}
      </ThemedText>
      {addresses.map((address) => (
        <Muted key={address} text={address} />
      ))}
    </Stack>
    <ThemedText tone="muted">{news}</ThemedText>
  </Stack>
);
