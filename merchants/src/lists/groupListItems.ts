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
