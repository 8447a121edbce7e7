export interface ShoppingListsProps {
  /** Opens on the saved lists, not on the cart. */
  initialSaved?: boolean;
}

/** The wholesale cart, by shop, and the saved stock lists. */
export const ShoppingLists = (_: ShoppingListsProps) => null;
