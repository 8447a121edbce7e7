import { Refusal } from '../server/Refusal';

interface Options<Item> {
  /** The cursor of an earlier page, which is the key of its last item. */
  after: string | undefined;
  size: number;
  key: (item: Item) => string;
}

/** One page of a list, and the cursor of the next one if there is more. */
export function pageOf<Item>(items: Item[], { after, size, key }: Options<Item>): { page: Item[]; next?: string } {
  const start = after ? items.findIndex((item) => key(item) === after) + 1 : 0;
  if (after && start === 0) throw new Refusal(410, 'This page is gone. Go back to the first page.');
  const page = items.slice(start, start + size);
  const last = page.at(-1);
  return { page, next: last && start + size < items.length ? key(last) : undefined };
}
