import { deviceAuth, keyValueStore, openAppSettings, openSecuritySettings } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus, DeviceEventEmitter, Text } from 'react-native';
import { AppLockGate } from './AppLockGate';
import { AppLockSettings } from './AppLockSettings';

const FLAG = 'marevo.appLock.enabled';
const listeners = new Set<(state: AppStateStatus) => void>();

const goTo = (state: AppStateStatus) =>
  act(async () => {
    AppState.currentState = state;
    for (const listener of [...listeners]) listener(state);
  });
const settle = () => act(async () => undefined);
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};

beforeEach(() => {
  resetDevice();
  listeners.clear();
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener as (state: AppStateStatus) => void);
    return { remove: () => listeners.delete(listener as (state: AppStateStatus) => void) } as never;
  });
});

describe('the gate', () => {
  const open = () =>
    render(
      <AppLockGate>
        <Text>Orders</Text>
      </AppLockGate>,
    );

  it('shows nothing before it knows, then the lock, which only the phone opens', async () => {
    answers.storedItems.set(FLAG, 'true');
    answers.authPassed = false;
    open();
    expect(screen.toJSON()).toBeNull();
    await settle();
    expect(deviceAuth.authenticate).toHaveBeenCalledWith('Unlock Marevo');
    expect(screen.queryByText('Orders')).toBeNull();
    expect(screen.getByText('Marevo is locked')).toBeVisible();
    expect(screen.queryByRole('alert')).toBeNull();

    answers.authPassed = true;
    await press('Unlock');
    expect(screen.getByText('Orders')).toBeVisible();
    expect(screen.queryByText('Marevo is locked')).toBeNull();
  });

  it('locks as soon as the app leaves, and asks when it is back', async () => {
    open();
    await settle();
    await goTo('background');
    await goTo('active');
    expect(screen.getByText('Orders')).toBeVisible();

    answers.storedItems.set(FLAG, 'true');
    await goTo('inactive');
    expect(screen.getByText('Orders')).toBeVisible();
    await goTo('background');
    expect(screen.queryByText('Orders')).toBeNull();
    expect(deviceAuth.authenticate).not.toHaveBeenCalled();
    await goTo('active');
    expect(deviceAuth.authenticate).toHaveBeenCalledTimes(1);
    expect(screen.getByText('Orders')).toBeVisible();
  });

  it('does not ask again by itself when the prompt, refused, had covered the whole app', async () => {
    answers.storedItems.set(FLAG, 'true');
    let answer = (_passed: boolean) => {};
    jest.mocked(deviceAuth.authenticate).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    open();
    await settle();
    await goTo('background');
    await act(async () => answer(false));
    await goTo('active');
    expect(deviceAuth.authenticate).toHaveBeenCalledTimes(1);
    expect(screen.getByText('Marevo is locked')).toBeVisible();

    await goTo('background');
    await goTo('active');
    expect(deviceAuth.authenticate).toHaveBeenCalledTimes(2);
  });

  it.each([
    ['The sensor is busy.', 'The sensor is busy.'],
    ['', 'Could not unlock.'],
  ])('stays locked when the prompt fails with "%s"', async (message, shown) => {
    answers.storedItems.set(FLAG, 'true');
    jest.mocked(deviceAuth.authenticate).mockRejectedValueOnce(new Error(message));
    open();
    await settle();
    expect(screen.getByRole('alert')).toHaveTextContent(shown);
    expect(screen.queryByText('Orders')).toBeNull();
  });

  it('leads users whose phone has lost its screen lock to its settings', async () => {
    answers.storedItems.set(FLAG, 'true');
    answers.authPassed = answers.authEnrolled = false;
    open();
    await settle();
    await press('Set up a screen lock on this phone');
    expect(openSecuritySettings).toHaveBeenCalled();
    answers.authPassed = answers.authEnrolled = true;
    await goTo('background');
    await goTo('active');
    expect(screen.getByText('Orders')).toBeVisible();
  });
});

describe('the settings', () => {
  it('turn the lock on only for the user of the phone, and keep that in the phone', async () => {
    answers.authPassed = false;
    render(<AppLockSettings />);
    await settle();
    await press('Turn on app lock');
    expect(screen.getByRole('alert')).toHaveTextContent('App lock was not turned on.');
    expect(answers.storedItems.get(FLAG)).toBeUndefined();

    answers.authPassed = true;
    await press('Turn on app lock');
    expect(screen.queryByRole('alert')).toBeNull();
    expect(answers.storedItems.get(FLAG)).toBe('true');
    await press('Turn off app lock');
    expect(answers.storedItems.get(FLAG)).toBe('false');
    expect(deviceAuth.authenticate).toHaveBeenCalledTimes(2);

    jest.mocked(keyValueStore.setItem).mockRejectedValueOnce(new Error('full'));
    await press('Turn on app lock');
    expect(screen.getByRole('button', { name: 'Turn on app lock' })).toBeEnabled();
  });

  it('look again when the user comes back from the settings of the phone', async () => {
    answers.authEnrolled = false;
    jest.mocked(openSecuritySettings).mockRejectedValueOnce(new Error('no such page'));
    render(<AppLockSettings />);
    await settle();
    await press('Set up a screen lock on this phone');
    expect(openAppSettings).toHaveBeenCalled();
    await goTo('background');
    answers.authEnrolled = true;
    await goTo('active');
    expect(screen.getByRole('button', { name: 'Turn on app lock' })).toBeVisible();
  });

  it('leave their room to the keyboard', async () => {
    render(<AppLockSettings />);
    await settle();
    act(() => void DeviceEventEmitter.emit('keyboardDidShow'));
    expect(screen.queryByText(/^App lock/)).toBeNull();
    act(() => void DeviceEventEmitter.emit('keyboardDidHide'));
    expect(screen.getByText(/^App lock/)).toBeVisible();
  });

  it('say so where there is no device authentication', async () => {
    answers.authSupported = false;
    render(<AppLockSettings />);
    await settle();
    expect(screen.getByText('App lock is available in the phone app, not in a browser.')).toBeVisible();
  });
});
