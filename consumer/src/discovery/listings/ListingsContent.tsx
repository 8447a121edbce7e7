import { Button, Screen } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useReducer, useState } from 'react';
import { isMotorPartsCategoryId } from '../../catalogue/preview/categoryAncestry';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { backOr } from '../../navigation/params/shellBack';
import type { TownChoice } from '../../search/towns/townChoice';
import { isActiveConsumerVerticalKey } from '../../verticals/activeVerticals';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { ListingsPage } from './ListingsPage';
import { listingPresentation } from './listingPresentations';
import { type ListingsAction, listingsState, startListings } from './listingsState';

export interface ListingsStart {
  q?: string;
  /** The user has just seen what this search finds: the page begins with its filters, and not with the goods. */
  isSeen?: boolean;
  cityId?: string;
  categoryId?: string;
  title?: string;
  presentation?: ConsumerVerticalKey;
}

interface ListingsContentProps {
  /** Read once. To start with something else, give the content another key. */
  initial?: ListingsStart;
  /** Another screen shows this content, with a title and a way back of its own. */
  embedded?: boolean;
  /** Gets the search that the user has changed here, "" if it was cleared. */
  onSearchChange?: (q: string) => void;
  /** Gets the category that the user has chosen here, nothing if all goods are shown again. */
  onCategoryChange?: (category?: { id: string; name: string }) => void;
  onTownChange?: (cityId: TownChoice) => void;
}

/** The goods of a marketplace as shops offer them: searched, filtered, sorted, page by page. */
export function ListingsContent({
  initial = {},
  embedded = false,
  onSearchChange,
  onCategoryChange,
  onTownChange,
}: ListingsContentProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Fixed from the start: another category chosen here must not lead into another marketplace.
  const [presentation] = useState(() =>
    isMotorPartsCategoryId(initial.categoryId) ? 'MOTORS' : (initial.presentation ?? 'SHOP'),
  );
  const [state, dispatch] = useReducer(listingsState, initial, startListings);
  const { title, home, categories } = listingPresentation(presentation);
  const change = (action: ListingsAction) => {
    dispatch(action);
    if (action.type === 'categoryChosen') onCategoryChange?.(action.category);
    if (action.type === 'townChosen') onTownChange?.(action.cityId);
  };

  if (categories && !isActiveConsumerVerticalKey(presentation)) {
    return (
      <Screen title={title}>
        <Button onPress={() => navigation.navigate('Home')}>Back to Home</Button>
      </Screen>
    );
  }
  const page = (
    <ListingsPage
      state={state}
      dispatch={change}
      presentation={presentation}
      isSeen={initial.isSeen}
      onSearchChange={onSearchChange}
    />
  );
  if (embedded) return page;
  return (
    <Screen
      title={state.title ?? title}
      subtitle="Find products"
      back={{ label: 'Back', onPress: () => backOr(navigation, () => navigation.navigate(home)) }}
    >
      {page}
    </Screen>
  );
}
