import { Button, EmptyState, FoundInView, IntoView, Stack, ThemedText, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useReducer } from 'react';
import type { RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { DishCard } from './DishCard';
import { MenuFinder } from './MenuFinder';
import { chosenSection, dishInFocus, searchWords, sectionId, type shownMenu } from './shownMenu';
import type { RestaurantMenuPage } from './useRestaurantMenu';

/** The height of the button above a dish, and of the dish with its picture, name and price. */
const DISH_BELOW = 400;

interface MenuDishesProps {
  page: RestaurantMenuPage;
  menu: RestaurantMenuRecord;
  shown: ReturnType<typeof shownMenu>;
}

/** The dishes by section, or the one that is being chosen. */
export function MenuDishes({ page, menu, shown: { sections, hasMore } }: MenuDishesProps) {
  const { state, dispatch, isLocked, isFresh, isSettled } = page;
  const focus = dishInFocus(state);
  const showMenu = () => dispatch({ type: 'wholeMenuTapped' });
  // Back closes the dish. If another screen has opened it, Back leads to that screen.
  useBackCloses(useIsFocused() && !isLocked && focus !== undefined && focus !== state.routeDishId && showMenu);
  const hasHeadings = menu.sections.length > 1 && !chosenSection(menu, state) && !focus;
  const [searches, searchAgain] = useReducer((count: number) => count + 1, 0);
  const isNarrowed = state.section !== undefined || searches > 0;
  const isEmpty = sections.length === 0 && isFresh && isSettled;
  return (
    <Stack>
      {focus ? (
        // The rest of the menu goes away, and the page would no longer be scrolled to the dish.
        <IntoView reach={DISH_BELOW}>
          <Button block variant="secondary" disabled={isLocked} onPress={showMenu}>
            See the full menu
          </Button>
        </IntoView>
      ) : (
        <MenuFinder menu={menu} state={state} dispatch={dispatch} onSubmit={searchAgain} />
      )}
      <FoundInView
        search={isNarrowed ? `${state.section} ${searches}` : undefined}
        isFound={isEmpty || sections.length > 0}
      >
        <Stack>
          {isEmpty && (
            <EmptyState
              compact
              icon="search"
              title={
                (focus && 'This food is no longer on the menu') ||
                (searchWords(state) && 'No matching food') ||
                'No available food'
              }
              description="See the full menu or check again later."
            />
          )}
          {sections.map((section) => (
            <Stack key={sectionId(section)} gap={3}>
              {hasHeadings && <ThemedText variant="heading">{section.name}</ThemedText>}
              {section.items.map((dish) => (
                <DishCard key={dish.merchant_product_id} page={page} dish={dish} />
              ))}
            </Stack>
          ))}
        </Stack>
      </FoundInView>
      {hasMore && (
        <Button variant="secondary" onPress={() => dispatch({ type: 'moreTapped' })}>
          See more food
        </Button>
      )}
    </Stack>
  );
}
