import { answerCalls, press, settle } from '@marevo/ui/testing';
import { render, screen } from '@testing-library/react-native';
import { ConsumerCommerce } from '../../ConsumerCommerce';
import { sellingServer } from '../testing/sellingServer';

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

it('forgets an unsaved item when the agent leaves the customer without saving, and keeps it when they just stop', async () => {
  answerCalls({
    ...sellingServer().answers,
    'GET /consumer/selling/availability': { has_profile: true, selling_open: true, terms: { accepted: true } },
  });
  const context = { id: 'c1', membership_id: 'm1', customer_id: 'amina', expires_at: '2099-01-01T00:00:00Z' };
  const onExit = jest.fn(() => screen.unmount());
  const sell = async () => {
    render(
      <ConsumerCommerce context={context} name="Amina" agentToken="t1" apiBase="https://api.test" {...{ onExit }} />,
    );
    while (!shows('Sell something')) await settle();
    await press('Sell something');
    await press('Sell an item');
    await settle();
  };
  await sell();
  await press('Choose a photo');
  screen.unmount();
  await sell();
  await press('Go on with it');
  await press('Back to Agent');
  await press('Leave');
  expect(onExit).toHaveBeenCalledTimes(1);
  await sell();
  expect([shows('You have an unsaved item'), shows('Step 1 of 4')]).toEqual([false, true]);
});
