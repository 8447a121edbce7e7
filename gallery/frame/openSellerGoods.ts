/*
 * Connects the UI's list of a seller's goods to the platform API. openSellerGoods finds the first
 * customer, signs in to that customer's business and passes the token on to sellerGoods, which
 * also serves callers that have a token already. The callbacks it returns are bound to one shop
 * and one list.
 */
import type { SellerCollection } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { openCustomer } from './openCustomer';
import { requestAs } from './openSandboxWorld';

type Goods = Pick<ComponentProps<typeof SellerCollection>, 'load' | 'preview' | 'apply' | 'resolveImage'>;

/** The goods of the first customer's shop, in a world of the local platform API. */
export async function openSellerGoods(list: string): Promise<Goods> {
  const { address, signIn } = await openCustomer('goods to sell');
  // openCustomer's own token is the agent's; the seller's calls need the one that this sign-in
  // returns.
  const { token } = (await signIn('MERCHANT')) as { token: string };
  return sellerGoods({ address, token, list });
}

interface Seller {
  address: string;
  token: string;
  /** "STORE" or "OFFERS". */
  list: string;
}

/** The goods of the shop that has this token. */
export function sellerGoods({ address, token, list }: Seller): Goods {
  const request = requestAs(address, token);
  const at = `/merchants/wholesale/seller/collection/${list}`;
  const post = (path: string, body: object) => request(at + path, { method: 'POST', body });
  // The server leaves out empty lists.
  return {
    load: async (query) => {
      const page = (await request(`${at}?${new URLSearchParams({ ...query })}`)) as Answer<'load'>;
      return { ...page, items: page.items ?? [], tiles: page.tiles ?? [], breadcrumb: page.breadcrumb ?? [] };
    },
    preview: async (change) => {
      const preview = (await post('/preview', change)) as Answer<'preview'>;
      return { ...preview, items: preview.items.map((item) => ({ ...item, warnings: item.warnings ?? [] })) };
    },
    apply: async (change) => (await post('/apply', change)) as Answer<'apply'>,
    resolveImage: (reference) => address + reference,
  };
}

/**
 * What a callback resolves to, taken from the component's own props, so the casts above follow
 * when those change. NonNullable lets it work for optional callbacks too.
 */
type Answer<Name extends 'load' | 'preview' | 'apply'> = Awaited<ReturnType<NonNullable<Goods[Name]>>>;
