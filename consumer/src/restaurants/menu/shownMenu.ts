import type { MenuDish, MenuSection, RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import type { MenuState } from './menuState';

/** Dishes outside any section stand in one without an id. */
export const sectionId = ({ menu_section_id }: MenuSection): string => menu_section_id ?? 'loose';

/** The dish that is shown without the rest of the menu. */
export const dishInFocus = ({ open, routeDishId }: MenuState): string | undefined => open?.id ?? routeDishId;

export const searchWords = ({ search }: MenuState): string => search.trim().toLowerCase();

/** The section that the menu is limited to; undefined if the menu no longer has it. */
export const chosenSection = ({ sections }: RestaurantMenuRecord, { section }: MenuState): MenuSection | undefined =>
  sections.find((one) => sectionId(one) === section);

/** The sections with those dishes that are drawn, and whether more dishes match. */
export function shownMenu(menu: RestaurantMenuRecord, state: MenuState) {
  const focus = dishInFocus(state);
  const section = chosenSection(menu, state);
  const searched = focus || !section ? menu.sections : [section];
  const isWanted = (dish: MenuDish) => (focus ? dish.merchant_product_id === focus : matches(dish, state));

  let left = state.shown;
  let hasMore = false;
  const sections: MenuSection[] = [];
  for (const one of searched) {
    const found = one.items.filter(isWanted);
    const items = found.slice(0, left);
    left -= items.length;
    hasMore ||= items.length < found.length;
    if (items.length > 0) sections.push({ ...one, items });
  }
  return { sections, hasMore };
}

function matches({ sold_out, name, description }: MenuDish, state: MenuState): boolean {
  const words = searchWords(state);
  const isFound = [name, description].some((text) => text?.toLowerCase().includes(words));
  return (state.showsSoldOut || !sold_out) && isFound;
}
