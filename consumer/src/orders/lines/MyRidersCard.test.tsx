import { screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openPart, press } from '../../testing/openScreen';
import { MyRidersCard } from './MyRidersCard';

it('shows that a delivery partner is blocked, although the answer was lost', async () => {
  const rider = { rider_id: 'r1', name: 'Musa', preference: null };
  const answers: Answers = { 'GET /consumer/riders': [rider] };
  answers['PUT /consumer/riders/r1'] = () => {
    answers['GET /consumer/riders'] = [{ ...rider, preference: 'BLOCKED' }];
    return noAnswer();
  };
  await openPart(<MyRidersCard />, answers);
  await press('Your delivery partners');
  await press('Block: Musa');
  screen.getByRole('button', { name: 'Unblock: Musa' });
});

it('lists delivery partners once asked, the chosen ones first, and leaves them in their places', async () => {
  const rider = (name: string, preference: string | null = null) => ({ rider_id: name, name, preference });
  const riders = [rider('Musa'), rider('Prossy'), rider('Okello', 'BLOCKED')];
  await openPart(<MyRidersCard />, {
    'GET /consumer/riders': riders,
    'PUT /consumer/riders/Okello': riders.map(({ name }) => rider(name)),
  });
  const shown = () => screen.getAllByText(/^(Musa|Prossy|Okello)$/).map(({ props }) => props.children);
  expect(screen.queryByText('Musa')).toBeNull();
  await press('Your delivery partners');
  await press('Unblock: Okello');
  expect(shown()).toEqual(['Okello', 'Musa', 'Prossy']);
});
