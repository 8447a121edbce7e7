/*
 * Draws the controls that narrow a menu: a search field, section chips and a toggle for sold-out
 * food. It keeps no state itself. Typing and tapping dispatch menu actions, and the result comes
 * back through the state prop. The search and the chips need a menu of at least eight dishes,
 * while the toggle depends on sold-out food alone.
 */
import { Button, Row, SearchField, Stack } from '@marevo/ui';
import type { Dispatch } from 'react';
import type { RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { Chip } from '../../search/Chip';
import type { MenuAction, MenuState } from './menuState';
import { chosenSection, sectionId } from './shownMenu';

/** A shorter menu needs no search. */
const LONG_MENU = 8;

interface MenuFinderProps {
  menu: RestaurantMenuRecord;
  state: MenuState;
  dispatch: Dispatch<MenuAction>;
  /** Called for the keyboard's search key. */
  onSubmit: () => void;
}

/** Narrows a menu down. */
export function MenuFinder({ menu, state, dispatch, onSubmit }: MenuFinderProps) {
  // Counts the whole menu, not what the search leaves, so the field does not vanish while someone
  // types in it.
  const dishes = menu.sections.flatMap(({ items }) => items);
  const soldOut = dishes.filter(({ sold_out }) => sold_out).length;
  // Compared by identity with the chips' sections, so it has to be an object out of this same
  // menu. Without one, the chip for all food is selected.
  const chosen = chosenSection(menu, state);
  return (
    <Stack gap={3}>
      {dishes.length >= LONG_MENU && (
        <SearchField
          testID="restaurant-menu-search"
          label="Find food on this menu"
          value={state.search}
          onChangeText={(text) => dispatch({ type: 'searched', text })}
          narrows
          onSubmit={onSubmit}
        />
      )}
      {dishes.length >= LONG_MENU && menu.sections.length > 1 && (
        <Row wrap gap={2}>
          <Chip label="All food" selected={!chosen} onPress={() => dispatch({ type: 'sectionChosen' })} />
          {menu.sections.map((section) => (
            <Chip
              key={sectionId(section)}
              label={section.name}
              selected={section === chosen}
              onPress={() => dispatch({ type: 'sectionChosen', section: sectionId(section) })}
            />
          ))}
        </Row>
      )}
      {soldOut > 0 && (
        <Button variant="secondary" expanded={state.showsSoldOut} onPress={() => dispatch({ type: 'soldOutTapped' })}>
          {state.showsSoldOut ? 'Hide sold-out food' : `See sold-out food (${soldOut})`}
        </Button>
      )}
    </Stack>
  );
}
