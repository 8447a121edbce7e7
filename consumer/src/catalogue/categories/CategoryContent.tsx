/*
 * Shows the body of a category page: the links upward, notes on how its goods are sold, tiles for
 * the categories below and a button to all its goods. The page is handed in already loaded;
 * nothing is fetched here. The scope travels along with each step up or down, so the customer
 * stays in the same sales channel.
 */
import { Badge, Button, Pressable, ThemedText, TOKENS } from '@marevo/ui';
import { Tile, TileRows } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen, type ScreenTarget } from '../../navigation/openScreen';
import type { CategoryPage } from '../tree/categoryPage';
import { type CategoryScope, childTarget, goodsTarget } from './categoryTarget';

/** The way to a category, what to know about it, and where it leads. */
export function CategoryContent({ page, scope }: { page: CategoryPage; scope: CategoryScope }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { node, breadcrumb } = page;
  const { channel } = scope;
  // A page of its own for each category below, so that Back leads up again.
  const openBelow = (target: ScreenTarget) =>
    target.route === 'Category' ? navigation.push('Category', target.params) : openScreen(navigation, target);
  // `push` always adds a page, while `navigate` can reuse one that is there. `scope` is spread
  // last and would override `nodeId` if it held one, so callers must take the id out of it, as
  // `CategoryScreen` does.
  const openAbove = (nodeId: string) =>
    channel === 'B2C'
      ? navigation.navigate('Category', { nodeId, ...scope })
      : navigation.push('Category', { nodeId, ...scope });
  return (
    <>
      {breadcrumb.length > 0 && (
        <View style={styles.way}>
          {breadcrumb.map(({ id, name }) => (
            <Ancestor key={id} name={name} onPress={() => openAbove(id)} />
          ))}
        </View>
      )}
      {node.requires_prescription && (
        <Badge tone="info">
          Sold by licensed pharmacies. With or without a prescription: the pharmacist reviews your order.
        </Badge>
      )}
      {node.fulfilment_mode === 'VIEWING_IN_PERSON' && (
        <Badge tone="info">Arrange a viewing with the seller in chat before you pay.</Badge>
      )}
      <TileRows>
        {node.children.map((child) => (
          <Tile key={child.id} node={child} shop onPress={() => openBelow(childTarget(scope, child))} />
        ))}
      </TileRows>
      <Button icon="search" onPress={() => openScreen(navigation, goodsTarget(scope, node))}>
        {`${channel === 'B2C' ? 'Shop' : 'See'} all ${node.name}`}
      </Button>
    </>
  );
}

/**
 * A component of its own because `useHighlight` is a hook: each link needs its own focus state,
 * and hooks cannot be called in the loop over the breadcrumb.
 */
function Ancestor({ name, onPress }: { name: string; onPress: () => void }) {
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={`Back to ${name}`}
      onPress={onPress}
      {...handlers}
      style={[styles.ancestor, focusRing]}
    >
      <ThemedText variant="label" tone="accent">{`${name} ›`}</ThemedText>
    </Pressable>
  );
}

/**
 * The links are as tall as a touch target, which is more than their text needs. The negative
 * margin takes back some of that empty height.
 */
const styles = StyleSheet.create({
  way: { flexDirection: 'row', flexWrap: 'wrap', columnGap: TOKENS.space[2], marginVertical: -TOKENS.space[3] },
  ancestor: { minHeight: TOKENS.touchTarget, justifyContent: 'center' },
});
