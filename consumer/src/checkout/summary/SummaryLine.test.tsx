import { LargeLettersContext } from '@marevo/ui';
import { render, screen } from '@testing-library/react-native';
import type { CartItem } from '../../api/calls/cart';
import { SummaryLine } from './SummaryLine';

const PHONE = { quantity: 1, productName: 'Android phone 128 GB', price_at_add: '485000' } as CartItem;

it.each([
  ['usual', false, 1],
  ['large', true, undefined],
])('names goods in %s letters on this many lines', async (_, isLarge, lines) => {
  await render(
    <LargeLettersContext value={isLarge}>
      <SummaryLine item={PHONE} kind="plain" />
    </LargeLettersContext>,
  );
  expect(screen.getByText('1 × Android phone 128 GB').props.numberOfLines).toBe(lines);
});
