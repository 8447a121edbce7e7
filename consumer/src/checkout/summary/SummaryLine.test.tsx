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

it.each([
  ['size', { variantOptions: { Size: '34' } }, '34'],
  [
    'choice and condition',
    { customization: [{ label: 'Cover', value: 'Blue' }], conditionLabel: 'Used' },
    'Cover: Blue · Used',
  ],
  [
    'shop, where another one sends the same',
    { merchantBusinessName: 'Owino Traders', isElsewhere: true },
    'Owino Traders',
  ],
])('names what is bought by its %s', async (_, { isElsewhere, ...chosen }: Record<string, unknown>, text) => {
  const item = { ...PHONE, conditionLabel: 'New', merchantBusinessName: 'Kisenyi', ...chosen } as CartItem;
  await render(<SummaryLine item={item} kind="plain" isElsewhere={isElsewhere === true} />);
  screen.getByText(text);
  expect(screen.queryByText(/New|Kisenyi/)).toBeNull();
});
