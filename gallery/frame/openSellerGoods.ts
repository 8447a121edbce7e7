import type { SellerCollection } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { openCustomer } from './openCustomer';
import { requestAs } from './openSandboxWorld';

type Goods = Pick<ComponentProps<typeof SellerCollection>, 'load' | 'preview' | 'apply' | 'resolveImage'>;

/** The goods of the first customer's shop, in a world of the local platform API: its list "STORE" or "OFFERS". */
export async function openSellerGoods(list: string): Promise<Goods> {
  const { address, signIn } = await openCustomer('goods to sell');
  const { token } = (await signIn('MERCHANT')) as { token: string };
  const request = requestAs(address, token);
  const at = `/merchants/wholesale/seller/collection/${list}`;
  const post =
    <Answer>(path: string) =>
    async (body: object) =>
      (await request(at + path, { method: 'POST', body })) as Answer;
  return {
    load: async (query) => (await request(`${at}?${new URLSearchParams({ ...query })}`)) as LoadedPage,
    preview: post('/preview'),
    apply: post('/apply'),
    resolveImage: (reference) => address + reference,
  };
}

type LoadedPage = Awaited<ReturnType<Goods['load']>>;
