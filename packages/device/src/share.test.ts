import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { share } from './share';

jest.mock('expo-sharing', () => ({ shareAsync: jest.fn(async () => undefined) }));

const data = { name: 'my/data.json', mimeType: 'application/json', text: '{}' };
const file = () => new File(Paths.cache, 'shared', 'my-data.json');

afterEach(() => jest.useRealTimers());

it('keeps a shared file for as long as the other app may read it', async () => {
  jest.useFakeTimers();
  await share.file(data);
  expect(shareAsync).toHaveBeenCalledWith(file().uri, { mimeType: 'application/json', dialogTitle: 'my/data.json' });
  jest.advanceTimersByTime(9 * 60_000);
  await share.file(data);
  jest.advanceTimersByTime(9 * 60_000);
  expect(file().exists).toBe(true);
  jest.advanceTimersByTime(60_000);
  expect(file().exists).toBe(false);
});

it('removes the file of a share that failed, too', async () => {
  jest.useFakeTimers();
  jest.mocked(shareAsync).mockRejectedValueOnce(new Error('No app can take it.'));
  await expect(share.file(data)).rejects.toThrow('No app can take it.');
  jest.runAllTimers();
  expect(file().exists).toBe(false);
});
