import { NetworkUnavailableError } from '../../network/networkErrors';
import { googleProblem } from './googleProblem';

afterEach(() => jest.useRealTimers());

it('names the date of the phone where that lets nothing through', () => {
  jest.useFakeTimers({ now: Date.UTC(1970, 0, 1, 12) });
  const lost = new NetworkUnavailableError();
  expect([lost.message, googleProblem(lost)]).toEqual(Array(2).fill('Check the date and time of this phone.'));
  // A payment that may have gone through is never explained by a wrong date.
  expect(new NetworkUnavailableError(undefined, true).message).toMatch('It may have gone through');
});
