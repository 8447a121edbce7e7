import { NetworkUnavailableError, RequestTimeoutError, SessionChangedError } from '../../network/networkErrors';
import { arrivedAnyway } from './arrivedAnyway';

const lost = new NetworkUnavailableError(undefined, true);
const offline = new NetworkUnavailableError();
const refused = Object.assign(new Error('Taken.'), { status: 409 });
const MAY_HAVE = expect.objectContaining({ message: expect.stringContaining('It may have gone through') });
const cannotRead = () => Promise.reject(new Error('No connection'));

it.each<[string, unknown, () => Promise<string | undefined>, unknown]>([
  ['a lost answer whose work was done', lost, async () => 'saved', 'saved'],
  ['a lost answer, and nothing is there yet', lost, async () => undefined, MAY_HAVE],
  ['a lost answer, and no look is possible', lost, cannotRead, MAY_HAVE],
  ['a time-out', new RequestTimeoutError(true), cannotRead, MAY_HAVE],
  ['no connection from the start', offline, cannotRead, offline],
  ['a refusal, whatever is there', refused, async () => 'saved', refused],
])('after %s', async (_, error, find, outcome) => {
  expect(await arrivedAnyway(error, find).catch((failure: unknown) => failure)).toEqual(outcome);
});

it('looks for nobody once somebody else is served', async () => {
  const changed = new SessionChangedError('Account changed.');
  const find = jest.fn(async () => 'theirs');
  await expect(arrivedAnyway(changed, find)).rejects.toBe(changed);
  expect(find).not.toHaveBeenCalled();
  await expect(arrivedAnyway(lost, () => Promise.reject(changed))).rejects.toBe(changed);
});
