/*
 * Takes the area question through a failed load, a retry, a search and a failed save, and checks
 * what the customer reads at each point. The answers of `fetch` are queued one by one, just before
 * the step that uses them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AreaSheet } from './AreaSheet';

const ward = { ward_id: 'w1', name: 'Wandegeya' };

it('says that the places load, and what could not be done', async () => {
  const answer = jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Network request failed'));
  render(<AreaSheet onDone={jest.fn()} />);
  const area = () => screen.getByRole('button', { name: 'Area' });
  expect(area()).toHaveTextContent('Loading places…');
  // Lets the pending request finish, so that its result is on the screen.
  await act(async () => undefined);
  expect(screen.getByText('Could not load places. Try again.')).toBeOnTheScreen();

  answer.mockResolvedValueOnce(new Response(JSON.stringify([ward])));
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  // A retry must clear the error and show the loading text again.
  expect(area()).toHaveTextContent('Loading places…');
  await act(async () => undefined);
  fireEvent.press(area());
  fireEvent.changeText(screen.getByLabelText('Search Area'), 'Entebbe');
  screen.getByText('No area is called that. Type the part of the town, such as Wandegeya.');
  fireEvent.changeText(screen.getByLabelText('Search Area'), 'wande');
  fireEvent.press(screen.getByText('Wandegeya'));
  // The list is loaded by now, so this failure meets the call that saves the area.
  answer.mockResolvedValueOnce(new Response('', { status: 503 }));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Continue' })));
  // The text doesn't ask the customer to check a status: an area has none.
  expect(screen.getByText('Marevo could not answer. Try again.')).toBeOnTheScreen();
});
