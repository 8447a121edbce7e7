import { forgetPictures, share } from '@marevo/device';
import { resetDevice } from '@marevo/device/testing';
import { act, render, waitFor } from '@testing-library/react-native';
import { SessionGate } from './SessionGate';
import { startServices } from './session/startServices';
import { storeSession } from './session/storedSession';

let mockSignOut: (() => void) | undefined;
jest.mock('./SignedIn', () => ({
  SignedIn: ({ onSignOut }: { onSignOut: () => void }) => {
    mockSignOut = onSignOut;
    return null;
  },
}));

it("leaves no customer's picture or exported file on the phone after a sign-out", async () => {
  resetDevice();
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
  startServices();
  const expiresAt = new Date(Date.now() + 60_000).toISOString();
  await storeSession({ token: 't1', actor: { type: 'MAREVO_AGENT', id: 'a1' }, expiresAt });
  render(<SessionGate />);
  await waitFor(() => expect(mockSignOut).toBeDefined());
  expect(forgetPictures).not.toHaveBeenCalled();
  expect(share.removeFiles).toHaveBeenCalledTimes(1);
  await act(async () => mockSignOut?.());
  expect(forgetPictures).toHaveBeenCalledTimes(1);
  expect(share.removeFiles).toHaveBeenCalledTimes(2);
});
