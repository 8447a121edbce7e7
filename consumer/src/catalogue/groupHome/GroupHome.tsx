/*
 * Draws a marketplace's home or one of its group pages, with everything particular to the
 * marketplace coming from the object passed in. The tree query and the built-in groups go through
 * shownGroups, which settles what to show, whether it is live and which note goes with it. The
 * home shows the groups as tiles, and a group's page shows the categories below it.
 */
import { Button, Row, Screen, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import type { GroupMarketplace } from './GroupMarketplace';
import { GroupSearch } from './GroupSearch';
import { GroupsNote } from './GroupsNote';
import { GroupTiles } from './GroupTiles';
import { shownGroups } from './shownGroups';

interface GroupHomeProps {
  marketplace: GroupMarketplace;
  /** The group whose page this is, in place of the marketplace's home. */
  groupId?: string;
  navigation: ConsumerNavigation;
}

/** The home of a marketplace with its groups of categories, or the page of one group. */
export function GroupHome({ marketplace, groupId, navigation }: GroupHomeProps) {
  // The switch is checked outside Groups, so a marketplace that is off never starts the tree
  // query, and the hooks in Groups run in the same order on each render.
  if (marketplace.isEnabled()) return <Groups marketplace={marketplace} groupId={groupId} navigation={navigation} />;
  return (
    <Screen title={marketplace.title}>
      <Button onPress={() => navigation.navigate('Home')}>Back to Home</Button>
    </Screen>
  );
}

function Groups({ marketplace, groupId, navigation }: GroupHomeProps) {
  const { route, presentation, texts, title, labelOf } = marketplace;
  // Used for the test ids only: a route "Farm" would give "farm-screen" and "farm-search".
  const name = route.toLowerCase();
  const { online } = useNetworkStatus();
  const tree = useQuery(marketplace.treeQuery);
  // What is live may be opened as a whole group and may be called gone; built-in groups prove
  // neither, so both depend on this flag.
  const { groups, live, note } = shownGroups(tree, marketplace.builtInGroups, online);
  const ordered = marketplace.inOrder(groups);
  // Goes by the id asked for and not by the group found, so a group that is gone keeps its page
  // with the way back instead of turning into the home.
  const isHome = groupId === undefined;
  // Undefined on the home, and for an id that the shown groups lack. The page then takes the
  // marketplace's title and has no tiles.
  const group = ordered.find(({ id }) => id === groupId);
  // Passes the presentation along, so the listings open in this marketplace's form.
  const seeAll = (categoryId: string, title: string) =>
    navigation.navigate('Listings', { categoryId, title, presentation });
  return (
    <Screen title={group ? labelOf(group) : title} testID={`${name}-screen`}>
      {isHome ? (
        <>
          <GroupSearch
            label={texts.searchLabel}
            placeholder={texts.searchPlaceholder}
            onSearch={(q) => openScreen(navigation, marketplace.searchTarget(q))}
            testID={`${name}-search`}
          />
          <ThemedText variant="heading">What do you want to buy?</ThemedText>
        </>
      ) : (
        <Row gap={2} evenButtons>
          <Button variant="secondary" onPress={() => navigation.navigate(route)}>
            {texts.allCategories}
          </Button>
          {live && group && group.children.length > 1 && (
            <Button variant="secondary" onPress={() => seeAll(group.id, labelOf(group))}>
              See all products
            </Button>
          )}
        </Row>
      )}
      {live && !isHome && !group && groups.length > 0 && (
        <ThemedText>This category is no longer available. Choose another category.</ThemedText>
      )}
      <GroupTiles
        marketplace={marketplace}
        nodes={isHome ? ordered : (group?.children ?? [])}
        place={{ inGroup: group !== undefined, live }}
        navigation={navigation}
      />
      {note && (
        <GroupsNote
          note={note}
          texts={texts}
          online={online}
          loading={tree.isFetching}
          onReload={() => void tree.refetch()}
        />
      )}
    </Screen>
  );
}
