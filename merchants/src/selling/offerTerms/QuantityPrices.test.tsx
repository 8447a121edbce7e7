/*
 * Renders the whole editor card with an offer and a member who may manage wholesale, then works it
 * as a user would. It covers removing a quantity price and the sentence above the save button.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { capabilities } from '../../testing/capabilities';
import { openPart } from '../../testing/openScreen';
import { wholesaleOfferTerms } from '../../testing/wholesaleOfferTerms';
import { OfferEditorCard } from './OfferEditorCard';

it('removes one price by a double tap', async () => {
  const tiers = [10, 20, 50].map((min_quantity) => ({ min_quantity, unit_price: '9000.00' }));
  const me = { merchantId: 'm1', permissions: ['wholesale.manage'], capabilities: capabilities() };
  const offer = wholesaleOfferTerms({ tiers });
  await openPart(<OfferEditorCard id="p1" offer={offer} refresh={async () => undefined} />, { 'GET /me': me });
  const remove = screen.getByRole('button', { name: 'Remove this price: Price 1' });
  // Both presses go to the button found before the first of them, as in a double tap.
  await act(async () => {
    fireEvent.press(remove);
    fireEvent.press(remove);
  });
  // Three prices less one. A single one left would mean that the second tap took the next price.
  expect(screen.getAllByRole('button', { name: /^Remove this price/ })).toHaveLength(2);
});

it('names the price beside the button that puts it in force', async () => {
  const me = { merchantId: 'm1', permissions: ['wholesale.manage'], capabilities: capabilities() };
  const offer = wholesaleOfferTerms({ tiers: [] });
  await openPart(<OfferEditorCard id="p1" offer={offer} refresh={async () => undefined} />, { 'GET /me': me });
  const type = (price: string) => fireEvent.changeText(screen.getByLabelText('Price for one box (UGX)'), price);
  // `getByText` throws if the text is absent, so each lookup below is itself the check.
  type('2,150');
  screen.getByText('The normal price is UGX 2,150 for one box.');
  type('0');
  screen.getByText('Enter a price above zero.');
});
