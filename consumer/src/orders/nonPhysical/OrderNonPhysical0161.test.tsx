import { links } from '@marevo/device';
import { screen } from '@testing-library/react-native';
import { openPart, press, refusal } from '../../testing/openScreen';
import { OrderNonPhysical0161 } from './OrderNonPhysical0161';

const ITEM = { id: 'd1', kind: 'DIGITAL', state: 'READY_TO_OPEN', can_open: true };
const REPAIR = { id: 's1', kind: 'SERVICE', state: 'BOOKED', can_open: false };

const openItem = async (opened: unknown) => {
  const shop = await openPart(<OrderNonPhysical0161 orderId="o1" />, {
    'GET /consumer/orders/o1/non-physical': { paid: true, items: [ITEM, REPAIR] },
    'POST /consumer/digital-items/d1/open': opened,
  });
  await press('Open');
  return shop;
};

it('opens a download in the browser once, also by a double tap, and reads the list again', async () => {
  const { calls } = await openItem({ kind: 'DOWNLOAD', url: 'https://files.test/book.pdf' });
  expect(screen.getByText('Digital item · ready_to_open')).toBeTruthy();
  // The browser is not in front yet.
  await press('Open');
  expect(calls('POST /consumer/digital-items/d1/open')).toHaveLength(1);
  expect(links.open).toHaveBeenCalledWith('https://files.test/book.pdf');
  expect(calls('GET /consumer/orders/o1/non-physical')).toHaveLength(2);
});

it('lets the code that was bought be copied', async () => {
  await openItem({ kind: 'ACCESS', access_instructions: 'Use the code 4711.' });
  expect(screen.getByText('Use the code 4711.')).toHaveProp('selectable', true);
});

it('keeps the code in sight when it can not be opened again', async () => {
  const answers = [{ kind: 'ACCESS', access_instructions: 'Use the code 4711.' }, refusal(409, 'Busy.')];
  await openItem(() => answers.shift());
  await press('Open');
  screen.getByText('Busy.');
  screen.getByText('Use the code 4711.');
});

it.each([
  ['how to get at it', { kind: 'ACCESS', access_instructions: 'Use the code 4711.' }, 'Use the code 4711.'],
  ['a refusal', refusal(409, 'This item was opened too often.'), 'This item was opened too often.'],
  ['an address of another app', { kind: 'DOWNLOAD', url: 'intent://pay' }, 'This download could not be opened.'],
])('shows %s below its item', async (_, opened, text) => {
  await openItem(opened);
  const lines = screen.getAllByText(/^Service|\.$/).map(({ props }) => props.children);
  expect(lines).toEqual([text, 'Service · booked']);
  expect(links.open).not.toHaveBeenCalled();
});
