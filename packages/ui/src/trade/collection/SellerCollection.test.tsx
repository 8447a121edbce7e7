import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { assistedQueries } from '../../assisted/AssistedFrame';
import { press, settle } from '../../testing';
import type { BulkApplyResult, BulkPreviewRequest } from './bulk/bulkChange';
import type { SellerCollectionPage } from './collectionPage';
import { SellerCollection } from './SellerCollection';
import type { SellerCollectionProps } from './SellerCollectionProps';

const ACTIONS = [
  { action: 'SET_PRICE', label: 'Set one price', value: 'price' },
  { action: 'HIDE', label: 'Hide' },
];

/** Forty-nine goods on three pages, and a server that previews and applies. */
async function openGoods(start: Partial<SellerCollectionPage> = {}, props: Partial<SellerCollectionProps> = {}) {
  const page = { total: 49, tiles: [], canWrite: true, breadcrumb: [], ...start };
  const load = jest.fn(async ({ offset }: { offset: string }): Promise<SellerCollectionPage> => {
    const rest = Math.min(24, page.total - Number(offset));
    const items = Array.from({ length: rest }, (_, place) => ({
      id: `g${Number(offset) + place}`,
      name: `Goods ${Number(offset) + place}`,
    }));
    return { ...page, items };
  });
  const preview = jest.fn(async ({ action, ids = [] }: BulkPreviewRequest) => ({
    operationId: `of ${ids.join()}`,
    action,
    summary: { eligible: ids.length, blocked: 0, withWarnings: 0 },
    items: ids.map((id) => ({ id, eligible: true, before: '1000', after: '1500.50', warnings: [] })),
  }));
  const apply = jest.fn(
    async (): Promise<BulkApplyResult> => ({
      complete: true,
      replayed: false,
      summary: { succeeded: 2, skipped: 0, conflicts: 0, failed: 0 },
      results: [],
    }),
  );
  const queries = assistedQueries();
  const mount = async (actions = ACTIONS) => {
    const view = render(
      <QueryClientProvider client={queries}>
        <SellerCollection
          contextKey="STORE"
          statusFilters={[]}
          {...{ load, preview, apply, actions }}
          onOpen={jest.fn()}
          {...props}
        />
      </QueryClientProvider>,
    );
    await settle();
    return view;
  };
  return { load, preview, apply, mount, ...(await mount()) };
}

const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name: `Select ${name}` }));

async function previewPrice() {
  fireEvent.press(screen.getByTestId('collection-action'));
  await settle();
  fireEvent.press(screen.getByText('Set one price'));
  fireEvent.changeText(screen.getByTestId('collection-action-value'), '1,500.50');
  await press('Preview change');
}

const pairs = (apply: jest.Mock) => apply.mock.calls.map(([sent]) => sent);

it('moves nothing with the first tick where many are changed', async () => {
  await openGoods({}, { contextKey: 'OFFERS', simpleWholesale: true });
  await press('Change many products');
  const above = () => within(screen.getByTestId('collection-bulk')).getAllByRole('button').length;
  const before = above();
  tick('Goods 1');
  screen.getByText('1 selected');
  expect(above()).toBe(before);
});

it('asks for one change until its outcome is known, whatever happens to the list meanwhile', async () => {
  const { load, preview, apply, mount, unmount } = await openGoods();
  tick('Goods 1');
  await press('Next');
  tick('Goods 24');
  await previewPrice();
  expect(preview).toHaveBeenCalledWith({ action: 'SET_PRICE', value: '1500.50', ids: ['g1', 'g24'] });
  screen.getAllByText('UGX 1,000 → UGX 1,500.5');

  apply.mockRejectedValueOnce(new TypeError('Network request failed'));
  await press('Apply to 2');
  load.mockRejectedValueOnce(new Error('No list today.'));
  fireEvent.changeText(screen.getByTestId('collection-search'), 'rice');
  await settle();
  screen.getByText('No list today.');
  expect(screen.getByRole('button', { name: 'Back' })).toBeDisabled();
  unmount();
  await mount();
  await press('Apply to 2');
  screen.getByText(/^2 changed · 0 skipped/);
  const [first, second] = pairs(apply);
  expect(second).toEqual(first);
});

it('is free for another change after a refusal, or when the old one is no longer offered', async () => {
  const { apply, mount, unmount } = await openGoods();
  tick('Goods 1');
  await previewPrice();
  apply.mockRejectedValueOnce(Object.assign(new Error('Preview it again.'), { status: 409 }));
  await press('Apply to 1');
  screen.getByText('Preview it again.');
  apply.mockRejectedValueOnce(new Error('Too slow.'));
  await press('Apply to 1');
  unmount();
  await mount(ACTIONS.slice(1));
  expect(screen.getByRole('button', { name: 'Apply to 1' })).toBeDisabled();
  await press('Back');
  expect(screen.queryByTestId('collection-bulk')).toBeNull();
});

it('previews again only what may still go through, under a new key', async () => {
  const { preview, apply } = await openGoods();
  tick('Goods 0');
  await previewPrice();
  const results = ['CONFLICT', 'RETRYABLE_FAILURE', 'NOT_ALLOWED', 'SUCCESS'].map((outcome, place) => ({
    id: `g${place}`,
    outcome,
    reason: place === 2 ? 'Sold by weight.' : null,
  }));
  const summary = { succeeded: 1, skipped: 0, conflicts: 1, failed: 2 };
  apply.mockResolvedValueOnce({ complete: false, replayed: false, summary, results });
  await press('Apply to 1');
  screen.getByText('g2: not allowed — Sold by weight.');
  // What the seller chooses for the next change must not alter what is previewed again.
  tick('Goods 5');
  fireEvent.press(screen.getByTestId('collection-action'));
  await settle();
  fireEvent.press(screen.getByText('Hide'));
  await press('Preview again for 2');
  expect(preview).toHaveBeenLastCalledWith({ action: 'SET_PRICE', value: '1500.50', ids: ['g0', 'g1'] });
  await press('Apply to 2');
  const [first, second] = pairs(apply);
  expect(second.idempotencyKey).not.toBe(first.idempotencyKey);
});

it.each([
  [2000, true],
  [2001, false],
])('offers to select all of %d: %s', async (total, isOffered) => {
  await openGoods({ total });
  tick('Goods 0');
  expect(screen.queryByTestId('collection-select-matching') !== null).toBe(isOffered);
});
