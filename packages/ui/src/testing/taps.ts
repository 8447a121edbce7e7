import { act, configure, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

// The first test of a file also loads its screens. That may take long on a machine that is busy with others.
configure({ asyncUtilTimeout: 30_000 });

/** Lets what is under way arrive: a screen is loaded, it asks, and draws the answer. React draws as an `act` ends. */
export async function settle(): Promise<void> {
  for (let turn = 0; turn < 5; turn++) await act(() => new Promise((resolve) => setTimeout(resolve, 0)));
}

/** Taps a button, a link or a choice by its name and waits for what follows. */
export async function press(name: string | RegExp, role: 'button' | 'link' | 'menuitem' = 'button'): Promise<void> {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
}

/** Presses the phone's own back button. */
export async function pressBack(): Promise<void> {
  act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  await settle();
}
