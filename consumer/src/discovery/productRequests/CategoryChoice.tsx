import { Pressable, ThemedText, TOKENS, tintForeground, useTheme } from '@marevo/ui';
import { CataloguePhoto } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';

interface Category {
  category_id: string;
  name: string;
}

interface CategoryChoiceProps {
  categories: readonly Category[];
  chosen: string;
  onChoose: (categoryId: string) => void;
}

export const CategoryChoice = ({ categories, chosen, onChoose }: CategoryChoiceProps) => (
  <View style={styles.tiles}>
    {categories.map((category) => (
      <CategoryTile
        key={category.category_id}
        category={category}
        selected={category.category_id === chosen}
        onPress={() => onChoose(category.category_id)}
      />
    ))}
  </View>
);

interface CategoryTileProps {
  category: Category;
  selected: boolean;
  onPress: () => void;
}

function CategoryTile({ category: { category_id, name }, selected, onPress }: CategoryTileProps) {
  const theme = useTheme();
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
      style={({ pressed }) => [styles.tile, look, pressed && styles.pressed, focusRing]}
    >
      <CataloguePhoto node={{ id: category_id }} style={styles.picture} />
      <ThemedText variant="caption" numberOfLines={2} style={styles.name}>
        {name}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] },
  tile: { width: 100, gap: 4, borderRadius: TOKENS.radius.md },
  pressed: { opacity: 0.75 },
  picture: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.sm },
  name: { textAlign: 'center' },
});
