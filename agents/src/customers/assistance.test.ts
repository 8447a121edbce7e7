import { request } from '../session/request';
import { endAssistance, openAssistance } from './assistance';

jest.mock('../session/request', () => ({ request: jest.fn() }));

it('sends the calls of a tab one after the other, also when one fails', async () => {
  const sent: string[] = [];
  const ends: (() => void)[] = [];
  jest.mocked(request).mockImplementation((path, options) => {
    sent.push(`${options?.method} ${path.slice(-1)}`);
    return new Promise((_, reject) => ends.push(() => reject(new Error('No connection'))));
  });
  const ended = endAssistance('a');
  const opened = openAssistance('a', 'r1').catch((error: Error) => error.message);
  const other = openAssistance('b', 'r2');
  await Promise.resolve();
  expect(sent).toEqual(['DELETE a', 'PUT b']);
  ends[0]?.();
  await ended;
  expect(sent).toEqual(['DELETE a', 'PUT b', 'PUT a']);
  ends[2]?.();
  expect(await opened).toBe('No connection');
  ends[1]?.();
  await expect(other).rejects.toThrow();
});
