import { act, configure, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

// The first test of a file also loads its screens. That may take long on a machine that is busy with others.
configure({ asyncUtilTimeout: 30_000 });

/**
 * Waits until a screen is loaded, has asked the server, and has drawn the answer. React draws at the end of each `act`.
 */
export async function settle(): Promise<void> {
  for (let turn = 0; turn < 5; turn++) await act(() => new Promise((resolve) => setTimeout(resolve, 0)));
}

/** Taps a button, a link or a choice by its name and waits for what follows. */
export async function press(name: string | RegExp, role: 'button' | 'link' | 'menuitem' = 'button'): Promise<void> {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
}

/** Taps an open map, which takes taps once its pictures have come. If it shows houses, this marks a place. */
export function tapMap(testID: string, left = 160): void {
  loadMap();
  const event = { nativeEvent: { pageX: left, pageY: 160, locationX: left, locationY: 160 } };
  fireEvent(screen.getByTestId(testID), 'responderGrant', event);
  fireEvent(screen.getByTestId(testID), 'responderRelease', event);
  // The map follows the mark, and needs other pictures there.
  loadMap();
}

function loadMap(): void {
  const hidden = { includeHiddenElements: true };
  for (const { props } of screen.getAllByTestId(/^tile-/, hidden)) {
    fireEvent(screen.getByTestId(props.testID, hidden), 'load');
  }
}

/** Presses the phone's own back button. */
export async function pressBack(): Promise<void> {
  act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  await settle();
}
