/*
 * Shows the kinds of food as tiles, at first six of them, and a button that opens the rest below
 * itself. It keeps no state: which tile is selected and whether the rest is open come from the
 * list's state, and each tap is dispatched back to it. The tiles are split into two groups that
 * never overlap, one above the button and one below it.
 */
import { Button, Pressable, Stack, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { CataloguePhoto } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import type { Dispatch } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FoodType } from '../../records/restaurants/restaurantRecord';
import type { RestaurantListAction, RestaurantListState } from './restaurantListState';

const FEW = 6;

interface FoodTypesProps {
  foodTypes: readonly FoodType[];
  state: RestaurantListState;
  dispatch: Dispatch<RestaurantListAction>;
}

/** Pictures of what there is to eat. More of them open below the button, so that it stays where it is. */
export function FoodTypes({ foodTypes, state: { foodType, allPictures }, dispatch }: FoodTypesProps) {
  // While the rest is closed, the selected food joins the first six, so that the customer still
  // sees what was chosen. With nine foods and the eighth selected, seven tiles stand above the
  // button. Once the rest is open, the eighth moves to its own place below the button. `indexOf`
  // compares objects, so `one` must come from `foodTypes` itself, not be a copy.
  const isFirst = (one: FoodType) => foodTypes.indexOf(one) < FEW || (!allPictures && one.category_id === foodType);
  // Exactly what `isFirst` leaves out, so no food is drawn twice.
  const others = foodTypes.filter((one) => !isFirst(one));
  const tile = (one: FoodType) => (
    <FoodTypeTile
      key={one.category_id}
      foodType={one}
      selected={one.category_id === foodType}
      onPress={() => dispatch({ type: 'foodTypeTapped', foodType: one.category_id })}
    />
  );
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">What do you want to eat?</ThemedText>
      <View testID="restaurants-food-types" style={styles.tiles}>
        {foodTypes.filter(isFirst).map(tile)}
      </View>
      {foodTypes.length > FEW && (
        <Button variant="secondary" onPress={() => dispatch({ type: 'picturesTapped' })}>
          {allPictures ? 'Show fewer pictures' : 'More food pictures'}
        </Button>
      )}
      {allPictures && <View style={styles.tiles}>{others.map(tile)}</View>}
    </Stack>
  );
}

interface FoodTypeTileProps {
  foodType: FoodType;
  selected: boolean;
  onPress: () => void;
}

/**
 * `look` is the food without its id: the name and the two picture addresses. The photo gets them
 * together with the id under the name `id`.
 */
function FoodTypeTile({ foodType: { category_id, ...look }, selected, onPress }: FoodTypeTileProps) {
  const { primaryAction } = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      testID={`food-type-${category_id}`}
      accessibilityRole="button"
      accessibilityLabel={look.name}
      aria-selected={selected}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.tile,
        selected && { borderColor: primaryAction },
        pressed && styles.pressed,
        focusRing,
      ]}
    >
      <CataloguePhoto node={{ id: category_id, ...look }} style={styles.picture} />
      <ThemedText variant="label" style={styles.name}>
        {look.name}
      </ThemedText>
      {selected && (
        <ThemedText variant="caption" tone="accent">
          Selected
        </ThemedText>
      )}
    </Pressable>
  );
}

/**
 * The tile has a transparent border of the same width from the start. Selecting it changes just
 * the colour, so the tiles around it don't move.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] },
  tile: {
    flexBasis: '30%',
    flexGrow: 1,
    // A picture alone in the last row must not become three times as large.
    maxWidth: '32%',
    alignItems: 'center',
    gap: TOKENS.space[2],
    paddingBottom: TOKENS.space[1],
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: TOKENS.radius.md,
  },
  pressed: { opacity: 0.75 },
  picture: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
  name: { textAlign: 'center' },
});
