/*
 * Lets the seller walk down a tree of categories by tiles, or jump to any depth by the search.
 * Both end in choose, which keeps the path from the top and reports an id only when the path ends
 * at a category without children. Each step on the path is a row that can be pressed to choose
 * again from that level.
 */
import { CategorySearch, IntoView, Pressable, Stack, ThemedText, TOKENS, tintForeground, useTheme } from '@marevo/ui';
import { CataloguePhoto } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { SellingNode } from '../../records/selling/SellingNode';
import { OTHER_MARKETS } from '../../texts/otherMarkets';
import { CategoryTiles } from './CategoryTiles';
import { partsCategoryPath } from './sellingTree';

export interface CategoryPickerProps {
  tree: readonly SellingNode[];
  /** Empty while no category is chosen. */
  value: string;
  /** Gets an empty text while only a group of categories is chosen. */
  onChange: (categoryId: string) => void;
  /** Set while the form takes no changes: a tap would be shown, but not kept. */
  disabled: boolean;
}

/**
 * Its length is also the depth at which tiles stop.
 */
const LEVELS = ['Category', 'Subcategory', 'Sub-subcategory'];

/** Leads level by level to the category of a thing. Categories below the third level are found by the search. */
export function CategoryCascade({ tree, value, onChange, disabled }: CategoryPickerProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Undefined until the first choice here. Until then the path follows the form's value.
  const [chosen, setChosen] = useState<SellingNode[]>();
  // The form's value cannot stand in for the path after a choice: it is empty while only a group
  // is chosen, and the path would jump back to the top. An empty array is a choice too, and ??
  // keeps it.
  const path = chosen ?? partsCategoryPath(tree, value);
  const last = path.at(-1);
  // An empty path offers the top of the tree. A category without children offers nothing, and
  // neither does a path of three or more, even if its last category has children.
  const choices = path.length < LEVELS.length ? (last?.children ?? tree) : [];

  // Takes the whole path from the top, not just the last step.
  const choose = (next: SellingNode[]) => {
    setChosen(next);
    // Undefined when the path was emptied, and then the empty text is reported, as for a group.
    const end = next.at(-1);
    onChange(end?.children.length === 0 ? end.id : '');
  };
  return (
    <Stack gap={3}>
      <CategorySearch
        elsewhere={OTHER_MARKETS}
        onElsewhere={() => navigation.navigate('AssetSell')}
        roots={tree}
        baseUrl={getApiBaseUrl()}
        renderPicture={(node) => <CataloguePhoto node={node} style={styles.hit} />}
        disabled={disabled}
        onSelect={(node, ancestors) => choose([...ancestors, node])}
      />
      {path.map((node, depth) => {
        // Only the search leads below the third level, and those rows fall back to "Category".
        const level = LEVELS[depth] ?? 'Category';
        // Drops this row and all below it. In Electronics, Phones, Chargers, pressing Phones
        // (depth 1) keeps Electronics and offers its children again.
        const change = () => choose(path.slice(0, depth));
        const row = <ChosenRow key={node.id} node={node} level={level} onChange={change} disabled={disabled} />;
        // Only the last row comes into view, and only after a choice, so a form that opens with a
        // category does not scroll by itself.
        return chosen && node === last ? <IntoView key={node.id}>{row}</IntoView> : row;
      })}
      {choices.length > 0 && (
        <>
          <ThemedText variant="subheading">{`Choose ${LEVELS[path.length]?.toLowerCase()}`}</ThemedText>
          <CategoryTiles
            nodes={choices}
            testID="category"
            disabled={disabled}
            onChoose={(node) => choose([...path, node])}
          />
        </>
      )}
    </Stack>
  );
}

interface ChosenRowProps {
  node: SellingNode;
  level: string;
  onChange: () => void;
  disabled: boolean;
}

/**
 * The whole row is the button, so its label names both the level and the category, which "Change"
 * alone would not tell.
 */
function ChosenRow({ node, level, onChange, disabled }: ChosenRowProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Change ${level}: ${node.name}`}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onChange}
      {...handlers}
      style={[
        styles.row,
        { borderColor: theme.border, backgroundColor: theme.elevated },
        disabled && styles.disabled,
        focusRing,
      ]}
    >
      <CataloguePhoto node={node} style={styles.picture} />
      <ThemedText variant="subheading" style={styles.name}>
        {node.name}
      </ThemedText>
      <ThemedText style={[styles.change, { color: tintForeground(theme.primaryAction, theme) }]}>Change</ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  hit: { width: 64, height: 64, borderRadius: TOKENS.radius.md },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: TOKENS.space[2],
    borderWidth: 1,
    borderRadius: TOKENS.radius.md,
  },
  disabled: { opacity: 0.55 },
  picture: { width: 56, height: 56, borderRadius: TOKENS.radius.md },
  name: { flex: 1 },
  change: { fontWeight: '600' },
});
