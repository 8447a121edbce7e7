import { links } from '@marevo/device';
import { receiveLink, resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter } from 'react-native';
import { configureAccountKit } from '../accountKitConfig';
import { MarevoAccountFlow } from './MarevoAccountFlow';

const sarah = { status: 'SIGNUP_REQUIRED', googleSignupToken: 's1', email: 'sarah@example.com', fullName: 'Sarah' };
const peter = { ...sarah, email: 'peter@example.com', fullName: 'Peter' };
let chosen: object;

beforeEach(() => {
  resetDevice();
  configureAccountKit({
    app: 'MAREVO_AGENT',
    device: () => ({ label: 'Marevo Agents', platform: 'android' }),
    request: async (path) => {
      if (path.endsWith('/start')) return { finishToken: 'f1', authorizationUrl: 'https://google.test' };
      return path.endsWith('/finish') ? chosen : { regions: [], units: [] };
    },
  });
});

const pressBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
const name = () => screen.getByTestId('registration-full-name').props.value;

async function passGoogle(person: object) {
  chosen = person;
  jest.mocked(links.open).mockClear();
  fireEvent.press(await screen.findByTestId('google-continue'));
  await waitFor(() => expect(links.open).toHaveBeenCalled());
  await act(async () => receiveLink('marevo-agents://google-auth?marevo_google_code=abc'));
  await screen.findByTestId('registration-full-name');
}

it("goes back by the phone's button without losing what was typed, and leaves the app from the first screen", async () => {
  const leave = jest.spyOn(BackHandler, 'exitApp');
  render(<MarevoAccountFlow onSignedIn={jest.fn()} />);
  await act(async () => undefined);
  await passGoogle(sarah);
  fireEvent.changeText(screen.getByTestId('registration-full-name'), 'Sarah Namutebi');
  await pressBack();
  expect(screen.getByTestId('sign-in-screen')).toBeOnTheScreen();
  expect(screen.queryByTestId('registration-full-name')).toBeNull();
  expect(leave).not.toHaveBeenCalled();
  await passGoogle(sarah);
  expect(name()).toBe('Sarah Namutebi');

  await pressBack();
  await passGoogle(peter);
  expect(name()).toBe('Peter');
  await pressBack();
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
});
