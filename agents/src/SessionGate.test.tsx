/*
 * Takes the gate from a start to a sign-out, with the device, the server's answer and the
 * signed-in part all mocked. The start helper stores a session, starts the services and renders
 * the gate. The mocked SignedIn hands out its sign-out callback, which the tests call as a tap
 * would.
 */
import { forgetPictures, push, share } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { settle } from '@marevo/ui/testing';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { SessionGate } from './SessionGate';
import { setBearerToken } from './session/bearerToken';
import { startServices } from './session/startServices';
import { storeSession } from './session/storedSession';

let mockSignOut: (() => void) | undefined;
jest.mock('./SignedIn', () => ({
  SignedIn: ({ onSignOut }: { onSignOut: () => void }) => {
    mockSignOut = onSignOut;
    return null;
  },
}));

beforeEach(() => {
  resetDevice();
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
});

/** Starts the app with a session that ends after `lastsMs`. */
async function start(lastsMs = 60_000) {
  mockSignOut = undefined;
  setBearerToken(undefined);
  // A negative length gives a session that has ended already: -1000 means one second ago.
  const expiresAt = new Date(Date.now() + lastsMs).toISOString();
  await storeSession({ token: 't1', actor: { type: 'MAREVO_AGENT', id: 'a1' }, expiresAt });
  startServices();
  const gate = render(<SessionGate />);
  // The callback appears only after the stored session was read and accepted, so there is nothing
  // to wait for when it has ended.
  if (lastsMs > 0) await waitFor(() => expect(mockSignOut).toBeDefined());
  return gate;
}

it("leaves no customer's picture or exported file on the phone after a sign-out", async () => {
  await start();
  expect(forgetPictures).not.toHaveBeenCalled();
  // This call comes from the start itself; signing out adds the second.
  expect(share.removeFiles).toHaveBeenCalledTimes(1);
  await act(async () => mockSignOut?.());
  expect(forgetPictures).toHaveBeenCalledTimes(1);
  expect(share.removeFiles).toHaveBeenCalledTimes(2);
});

it('says nothing of an old return from Google to who has just signed out', async () => {
  answers.openingLink = 'marevo-agents://google-auth?marevo_google_code=old';
  await start();
  await act(async () => mockSignOut?.());
  await screen.findByTestId('sign-in-screen');
  // An error could still arrive after the screen is drawn, so its absence counts only once things
  // are quiet.
  await settle();
  expect(screen.queryByTestId('sign-in-error')).toBeNull();
});

it('ends the alerts of an agent whose session has run out while the app was closed', async () => {
  const { unmount } = await start();
  unmount();
  await start(-1000);
  await waitFor(() => expect(push.unregister).toHaveBeenCalledTimes(1));
});
