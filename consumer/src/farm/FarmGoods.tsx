import { Button, Row, Screen, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { farmGroupOf, farmHomeGroup } from '../catalogue/farm/farmGroups';
import { ListingsContent } from '../discovery/listings/ListingsContent';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { FarmSearchBox } from './FarmSearchBox';

interface FarmGoodsProps {
  navigation: ConsumerNavigation;
  groupId?: string;
  q?: string;
  cityId?: string;
  /** Starts the page afresh for the same words: the user may have cleared them in the list since. */
  onSearchAgain: () => void;
}

/** The goods of a farm group, of a search, or of a search in a group. */
export function FarmGoods({ navigation, groupId, q, cityId, onSearchAgain }: FarmGoodsProps) {
  const group = farmHomeGroup(groupId);
  // The user can change all three in the list below, and the headings follow.
  const [category, setCategory] = useState<{ id: string; name: string } | undefined>(group);
  const [search, setSearch] = useState(q);
  const [town, setTown] = useState(cityId);
  const inTown = town === undefined ? {} : { cityId: town };

  const searchFor = (words: string) => {
    const shown = farmGroupOf(category?.id);
    if (words === q && shown?.id === groupId && town === cityId) onSearchAgain();
    else navigation.push('Farm', { ...(shown && { groupId: shown.id }), ...inTown, q: words });
  };
  return (
    <Screen title={category?.name ?? 'Marevo Farm'} testID="farm-screen">
      <Row gap={2} evenButtons>
        <Button variant="secondary" icon="cart" onPress={() => navigation.navigate('Cart')}>
          My cart
        </Button>
        <Button
          variant="secondary"
          testID="farm-all-categories"
          onPress={() => navigation.navigate('Farm', town === undefined ? undefined : inTown)}
        >
          All farm categories
        </Button>
      </Row>
      <FarmSearchBox onSearch={searchFor} />
      <ThemedText variant="bodySmall" tone="muted">
        Only currently published goods are available to order. Special produce and live-animal orders are not available.
      </ThemedText>
      {search ? <ThemedText variant="heading">{`Results for ${search}`}</ThemedText> : null}
      <ListingsContent
        embedded
        initial={{ presentation: 'FARM', categoryId: group?.id, title: group?.name, q, cityId }}
        onSearchChange={setSearch}
        onCategoryChange={setCategory}
        onTownChange={setTown}
      />
    </Screen>
  );
}
