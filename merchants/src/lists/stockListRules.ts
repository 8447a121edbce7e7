interface ShopItem {
  wholesaler: { merchant_id: string; business_name: string };
}

const byName = new Intl.Collator();

/** The items by shop, the shops by name. Each shop gets an order of its own. */
export function groupListItems<Item extends ShopItem>(items: readonly Item[]): Item[][] {
  const shops = new Map<string, Item[]>();
  for (const item of items) {
    const { merchant_id } = item.wholesaler;
    shops.set(merchant_id, [...(shops.get(merchant_id) ?? []), item]);
  }
  const nameOf = ([first]: Item[]) => first?.wholesaler.business_name ?? '';
  return [...shops.values()].sort((one, other) => byName.compare(nameOf(one), nameOf(other)));
}

/** The saved list to which goods go: the chosen one, or the only one. */
export const stockListChoice = <List extends { list_id: string }>(
  lists: readonly List[],
  chosenId?: string | null,
): List | undefined => {
  if (chosenId) return lists.find(({ list_id }) => list_id === chosenId);
  return lists.length === 1 ? lists[0] : undefined;
};
