/*
 * Draws categories as picture tiles and marks the chosen one. The choice lives with the caller: a
 * press hands the category's id to onChoose, and the mark moves once the caller passes that id
 * back as chosen.
 */
import { FittingText, Pressable, TOKENS, tintForeground, useIsWide, useTheme } from '@marevo/ui';
import { CataloguePhoto, TileRows } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';

interface Category {
  category_id: string;
  name: string;
}

interface CategoryChoiceProps {
  categories: readonly Category[];
  /**
   * An id that is not among the categories marks no tile, for example one from an old search.
   */
  chosen: string;
  onChoose: (categoryId: string) => void;
}

export const CategoryChoice = ({ categories, chosen, onChoose }: CategoryChoiceProps) => (
  <TileRows>
    {categories.map((category) => (
      <CategoryTile
        key={category.category_id}
        category={category}
        selected={category.category_id === chosen}
        onPress={() => onChoose(category.category_id)}
      />
    ))}
  </TileRows>
);

interface CategoryTileProps {
  category: Category;
  selected: boolean;
  onPress: () => void;
}

/**
 * Border and padding come to 7 in both looks, 2 + 5 when selected and 1 + 6 otherwise, so a change
 * to one number needs a change to its partner.
 */
function CategoryTile({ category: { category_id, name }, selected, onPress }: CategoryTileProps) {
  const theme = useTheme();
  const isWide = useIsWide();
  const { focusRing, handlers } = useHighlight();
  // The thicker border takes its room from the padding, so that nothing moves.
  const look = selected
    ? { borderWidth: 2, padding: 5, borderColor: tintForeground(theme.primaryAction, theme) }
    : { borderWidth: 1, padding: 6, borderColor: theme.border };
  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      accessibilityLabel={name}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, isWide && styles.wide, look, pressed && styles.pressed, focusRing]}
    >
      <CataloguePhoto node={{ id: category_id }} style={styles.picture} />
      <FittingText variant="caption" style={styles.name}>
        {name}
      </FittingText>
    </Pressable>
  );
}

/**
 * Later entries of the tile's style list win: on a wide screen the fixed 132 replaces the 30%, and
 * the focus ring comes last.
 */
const styles = StyleSheet.create({
  tile: { width: '30%', gap: 4, borderRadius: TOKENS.radius.md },
  wide: { width: 132 },
  pressed: { opacity: 0.75 },
  picture: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.sm },
  name: { textAlign: 'center' },
});
