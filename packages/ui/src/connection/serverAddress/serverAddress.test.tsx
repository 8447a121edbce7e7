import { keyValueStore } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { normaliseServerAddress } from './normaliseServerAddress';
import { ServerAddressSetting } from './ServerAddressSetting';
import { configureServerAddress } from './serverAddress';

beforeEach(resetDevice);

test.each([
  ['  api.marevo.test// ', 'https://api.marevo.test'],
  ['http://api.marevo.test', 'https://api.marevo.test'],
  ['HTTPS://Api.marevo.test/v1/', 'HTTPS://Api.marevo.test/v1'],
  ['  192.168.1.20:4010// ', 'http://192.168.1.20:4010'],
  ['HTTP://172.31.0.4', 'HTTP://172.31.0.4'],
  ['localhost:4010', 'http://localhost:4010'],
  ['172.32.0.4', 'https://172.32.0.4'],
  ['http://10.0.0.1.marevo.test', 'https://10.0.0.1.marevo.test'],
  ['http://10.0.0.1@marevo.test', 'https://10.0.0.1@marevo.test'],
  [' // ', ''],
  ['http://', ''],
])('"%s" becomes "%s"', (typed, address) => {
  expect(normaliseServerAddress(typed)).toBe(address);
});

test('a saved address is in effect at once and at the next start', async () => {
  const apply = jest.fn();
  render(<ServerAddressSetting />);
  expect(screen.toJSON()).toBeNull();
  await configureServerAddress(keyValueStore, apply, '');
  screen.rerender(<ServerAddressSetting />);
  expect(screen.getByTestId('server-address')).toHaveTextContent('Server: (not set) · Change');
  expect(apply).not.toHaveBeenCalled();

  const save = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Save' })));
  fireEvent.press(screen.getByTestId('server-address'));
  await save();
  expect(screen.getByText('Enter an address')).toBeVisible();

  fireEvent.changeText(screen.getByTestId('server-address-input'), '10.0.2.2:4010/');
  jest.mocked(keyValueStore.setItem).mockRejectedValueOnce(new Error('The storage is full'));
  await save();
  expect(screen.getByText('The storage is full')).toBeVisible();
  expect(apply).toHaveBeenLastCalledWith('http://10.0.2.2:4010');

  await save();
  expect(screen.getByTestId('server-address')).toHaveTextContent('Server: http://10.0.2.2:4010 · Change');

  const nextStart = jest.fn();
  await configureServerAddress(keyValueStore, nextStart, 'https://api.marevo.test');
  expect(nextStart.mock.calls).toEqual([['http://10.0.2.2:4010']]);
});

test('an address that an older version kept without encryption is corrected', async () => {
  answers.storedItems.set('marevo.serverAddress', 'http://api.marevo.test');
  const apply = jest.fn();
  await configureServerAddress(keyValueStore, apply, '');
  expect(apply).toHaveBeenCalledWith('https://api.marevo.test');
});
