import { links } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, Modal } from 'react-native';
import { AppUpdateNotice } from './AppUpdateNotice';

const HOUR = 3_600_000;
const fileOf = (version: number) => `https://merchants.marevo.test/download/${version}.apk`;
const release = (versionCode: number, minSupportedVersionCode?: number) => ({
  app: 'merchants',
  package: answers.version.packageName,
  android: { versionCode, versionName: `4.${versionCode}`, url: fileOf(versionCode), minSupportedVersionCode },
});

const server = jest.spyOn(globalThis, 'fetch');
const serverGives = (manifest: unknown) => server.mockImplementation(async () => Response.json(manifest));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

let comeBack: (afterHours: number) => Promise<void>;

beforeEach(() => {
  jest.useFakeTimers();
  resetDevice();
  server.mockReset();
  const listen = jest.spyOn(AppState, 'addEventListener');
  comeBack = (afterHours) =>
    act(async () => {
      jest.setSystemTime(Date.now() + afterHours * HOUR);
      listen.mock.lastCall?.[1]('active');
    });
});

const open = async () => {
  render(<AppUpdateNotice app="merchants" appName="Marevo Merchants" enabled />);
  await act(async () => undefined);
};

test('offers each version once, and asks the host at most every six hours', async () => {
  serverGives(release(42));
  await open();
  expect(screen.getByText('A new version of Marevo Merchants (4.42) is ready.')).toBeVisible();
  press('Update');
  expect(links.open).toHaveBeenCalledWith(fileOf(42));
  press('Later');
  expect(screen.toJSON()).toBeNull();

  serverGives(release(43));
  await comeBack(1);
  expect(server).toHaveBeenCalledTimes(1);
  await comeBack(5);
  expect(screen.getByText(/4\.43/)).toBeVisible();
});

test('asks again at the next return when the host did not answer, and insists on a required update', async () => {
  server.mockRejectedValueOnce(new TypeError('Network request failed'));
  await open();
  expect(screen.toJSON()).toBeNull();

  serverGives(release(42, 42));
  await comeBack(0);
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  expect(screen.getByRole('header', { name: 'Update Marevo Merchants' })).toBeVisible();
  press('Download update');
  expect(links.open).toHaveBeenCalledWith(fileOf(42));
});
