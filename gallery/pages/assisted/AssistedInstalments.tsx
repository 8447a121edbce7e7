/*
 * Shows purchases paid in instalments, with a reader function in place of a server. The four
 * samples cover two pages, an empty answer, no answer and a refusal. The component asks for a page
 * through readPage and passes on the cursor it got.
 */
import { type AssistedInstalmentPage, AssistedInstalments } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

const purchase = {
  id: 'purchase-20260417',
  status: 'ACTIVE',
  total: '480000.00',
  paid: '180000.00',
  remaining: '300000.00',
  deadline: '2026-11-02T09:00:00Z',
};
/**
 * Differs in form as well as in value: one decimal, nothing paid and no deadline.
 */
const last = { ...purchase, id: 'p-7', total: '950.5', paid: '0', remaining: '950.5', deadline: null };
/**
 * The next value of a page is the key of the following one. A call without a cursor reads 'first',
 * which leads to 'second', and that one has no next, so the reading ends.
 */
const PAGES: Record<string, AssistedInstalmentPage> = {
  first: { purchases: [purchase, { ...purchase, id: 'purchase-20260308', total: '12500000.50' }], next: 'second' },
  second: { purchases: [last] },
};
const never = () => new Promise<never>(() => undefined);

export function Page() {
  return (
    <>
      <Sample name="Two pages">
        <AssistedInstalments readPage={async (cursor = 'first') => PAGES[cursor] ?? { purchases: [] }} />
      </Sample>
      <Sample name="No purchases">
        <AssistedInstalments readPage={async () => ({ purchases: [] })} />
      </Sample>
      <Sample name="No answer yet">
        <AssistedInstalments readPage={never} />
      </Sample>
      <Sample name="A check that fails">
        <AssistedInstalments readPage={() => Promise.reject(new Error('Refused'))} />
      </Sample>
    </>
  );
}
