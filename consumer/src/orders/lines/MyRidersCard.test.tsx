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
  await press('Block: Musa');
  screen.getByRole('button', { name: 'Unblock: Musa' });
});
