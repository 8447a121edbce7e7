/*
 * Checks that pushing the record already in front adds no second screen, while another record
 * does.
 */
import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { openScreen, settle } from '../testing/openScreen';

it('opens one screen for two taps, and another for another record', async () => {
  const { container } = await openScreen('Wholesale', undefined, {});
  const open = (offerId: string) => container.dispatch(StackActions.push('WholesaleOfferDetail', { offerId }));
  // These pushes carry no source, so the repeated 'rice' leaves the state as it is instead of
  // replacing the tab.
  act(() => {
    open('rice');
    open('rice');
    open('sugar');
  });
  await settle();
  expect(container.getRootState()?.routes.map(({ params }) => params)).toEqual([
    undefined,
    { offerId: 'rice' },
    { offerId: 'sugar' },
  ]);
});
