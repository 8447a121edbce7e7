import { answers, resetDevice } from '@marevo/device/testing';
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor, waitForElementToBeRemoved } from '@testing-library/react-native';
import { NO_SCROLLING, PageScrollContext } from '../../surroundings/PageScrollContext';
import { configureAccountKit } from '../accountKitConfig';
import type { SecurityOverview } from '../securityOverview';
import { PasswordSecurity } from './PasswordSecurity';

type Answer = (body: unknown) => unknown;

const OVERVIEW = '/security';
const noAnswer = () => {
  throw new TypeError('Network request failed');
};
const refuse = (status: number, message: string) => () => {
  throw Object.assign(new Error(message), { status });
};

// The settings are also read again while no step of a test waits for that: `act` then covers it.
notifyManager.setNotifyFunction((notify) => act(notify));

let overview: SecurityOverview;
let server: Record<string, Answer>;
let calls: string[];

beforeEach(() => {
  resetDevice();
  overview = {
    signIn: { linked: true, destination: 'grace@example.com' },
    twoStep: { enabled: false, availableChannels: ['EMAIL'] },
    sessions: ['a', 'b', 'c'].map((id) => ({ id, current: id === 'a', lastActiveAt: '2026-01-01T00:00:00Z' })),
    contacts: { email: { destination: 'grace@example.com', verified: true }, whatsapp: null },
  };
  server = { [OVERVIEW]: () => structuredClone(overview) };
  calls = [];
  configureAccountKit({
    app: 'MAREVO_AGENT',
    device: () => ({ label: 'Test', platform: 'android' }),
    request: async (address, options) => {
      const path = address.replace('/auth/marevo', '');
      if (path !== OVERVIEW) calls.push(path);
      return server[path]?.(options?.body);
    },
  });
});

/** Scrolls to a part of the page. */
const show = jest.fn(() => () => undefined);

async function open() {
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  render(
    <QueryClientProvider client={cache}>
      <PageScrollContext value={{ ...NO_SCROLLING, show }}>
        <PasswordSecurity />
      </PageScrollContext>
    </QueryClientProvider>,
  );
  await screen.findByRole('button', { name: /^(Try again|Manage devices)/ });
}

const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
const tryAgain = () => fireEvent.press(screen.getByRole('button', { name: 'Try again' }));

it('is read again after a failed start, and keeps its sections and what was typed when a refresh fails', async () => {
  server[OVERVIEW] = noAnswer;
  await open();
  expect(screen.getByText(/^You seem to be offline/)).toBeOnTheScreen();
  server[OVERVIEW] = () => overview;
  tryAgain();
  await screen.findByText('Your devices');

  press('contact-add-EMAIL');
  fireEvent.changeText(screen.getByTestId('contact-new-EMAIL'), 'shop@example.com');
  server[OVERVIEW] = noAnswer;
  press('session-sign-out-b');
  expect(await screen.findByText("Couldn't refresh — showing saved information")).toBeOnTheScreen();
  expect(screen.getByText('That device was signed out.')).toBeOnTheScreen();
  expect(screen.queryByTestId('session-b')).toBeNull();
  expect(screen.getByDisplayValue('shop@example.com')).toBeOnTheScreen();

  overview.sessions.splice(1, 1);
  server[OVERVIEW] = () => overview;
  tryAgain();
  await waitForElementToBeRemoved(() => screen.queryByText(/Couldn't refresh/));
  expect(screen.getByDisplayValue('shop@example.com')).toBeOnTheScreen();
});

it('runs one action at a time, whatever is tapped meanwhile', async () => {
  let answer = (_: unknown) => {};
  server['/security/sessions/b'] = () => new Promise((resolve) => (answer = resolve));
  await open();
  press('devices-manage');
  const tapB = screen.getByTestId('session-sign-out-b').props.onClick;
  const tapC = screen.getByTestId('session-sign-out-c').props.onClick;
  // All three taps come before the screen has been drawn anew.
  act(() => {
    for (const tap of [tapB, tapB, tapC]) tap();
  });
  expect(screen.getByTestId('session-sign-out-c')).toBeDisabled();
  expect(calls).toEqual(['/security/sessions/b']);

  overview.sessions.splice(1, 1);
  await act(async () => answer(undefined));
  press('session-sign-out-c');
  await waitFor(() => expect(calls).toEqual(['/security/sessions/b', '/security/sessions/c']));
});

it.each([
  ['a lost answer to a change that stands', noAnswer, true, 'That device was signed out.'],
  ['a lost call', noAnswer, false, /^You seem to be offline/],
  ['a device that is gone already', refuse(404, 'Gone already.'), true, 'That device was signed out.'],
  ['a refusal', refuse(403, 'Not allowed.'), true, 'Not allowed.'],
])('%s is told as it is', async (_, fail, made, text) => {
  await open();
  server['/security/sessions/b'] = () => {
    if (made) overview.sessions.splice(1, 1);
    return fail();
  };
  press('session-sign-out-b');
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

it('turns two-step verification on by a code, and off after a question', async () => {
  server['/security/two-step/send-code'] = () => ({ resendAfterSeconds: 30 });
  server['/security/two-step/enable'] = () => {
    overview.twoStep.enabled = true;
  };
  server['/security/two-step/disable'] = refuse(500, 'Not now.');
  await open();
  press('two-step-switch');
  press('two-step-send');
  fireEvent.changeText(await screen.findByTestId('two-step-code'), '123456');
  show.mockClear();
  expect(await screen.findByText('On — codes go to your verified contact')).toBeOnTheScreen();
  expect(show).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('two-step-panel')).toBeNull();
  expect(screen.getByTestId('two-step-switch')).toBeChecked();

  press('two-step-switch');
  fireEvent.press(screen.getByRole('button', { name: 'Turn off' }));
  expect(await screen.findByText('Not now.')).toBeOnTheScreen();
  expect(screen.getByTestId('two-step-switch')).toBeChecked();
  expect(calls).toEqual(['/security/two-step/send-code', '/security/two-step/enable', '/security/two-step/disable']);
});

it('finds two-step verification on when its code, used by a try without an answer, is typed again', async () => {
  server['/security/two-step/send-code'] = () => ({ resendAfterSeconds: 30 });
  server['/security/two-step/enable'] = () => {
    overview.twoStep.enabled = true;
    server[OVERVIEW] = noAnswer;
    server['/security/two-step/enable'] = refuse(400, 'This code was used.');
    return noAnswer();
  };
  await open();
  press('two-step-switch');
  press('two-step-send');
  const type = (code: string) => fireEvent.changeText(screen.getByTestId('two-step-code'), code);
  await screen.findByTestId('two-step-code');
  type('123456');
  expect(await screen.findByText(/may have gone through/)).toBeOnTheScreen();
  server[OVERVIEW] = () => structuredClone(overview);
  type('');
  type('123456');
  expect(await screen.findByText('On — codes go to your verified contact')).toBeOnTheScreen();
});

it('takes a code that may be on its way, and says of none that it was sent', async () => {
  server['/security/contact/send-code'] = refuse(400, 'Not this address.');
  await open();
  press('contact-EMAIL');
  fireEvent.changeText(screen.getByTestId('contact-new-EMAIL'), 'new@example.com');
  press('contact-send-EMAIL');
  await screen.findByText('Not this address.');
  expect(screen.queryByTestId('contact-EMAIL-code')).toBeNull();

  server['/security/contact/send-code'] = noAnswer;
  press('contact-send-EMAIL');
  expect(await screen.findByText('If a code arrives, enter it here.')).toBeOnTheScreen();
  expect(screen.queryByText(/^Code sent/)).toBeNull();
  fireEvent.changeText(screen.getByTestId('contact-EMAIL-code'), '123456');
  expect(await screen.findByText('Email updated and verified.')).toBeOnTheScreen();
});

it('changes the address by a code to the new one, and removes the phone number without', async () => {
  const sent: unknown[] = [];
  server['/security/contact/send-code'] = () => ({ resendAfterSeconds: 0 });
  server['/security/contact/confirm'] = (body) => void sent.push(body);
  overview.contacts.whatsapp = { destination: '+256701234567', verified: false };
  await open();
  press('contact-EMAIL');
  fireEvent.changeText(screen.getByTestId('contact-new-EMAIL'), ' a@b ');
  expect(screen.getByTestId('contact-send-EMAIL')).toBeDisabled();
  fireEvent.changeText(screen.getByTestId('contact-new-EMAIL'), ' new@example.com ');
  press('contact-send-EMAIL');
  await screen.findByTestId('contact-EMAIL-code');
  // The user looks for the code in their e-mails, and the phone ends the app meanwhile.
  screen.unmount();
  await open();
  press('contact-EMAIL');
  fireEvent.changeText(await screen.findByTestId('contact-EMAIL-code'), '123456');
  expect(await screen.findByText('Email updated and verified.')).toBeOnTheScreen();

  press('contact-WHATSAPP');
  fireEvent.press(screen.getByRole('button', { name: 'Remove number' }));
  expect(await screen.findByText('Phone number removed.')).toBeOnTheScreen();
  expect(sent).toEqual([
    { channel: 'EMAIL', value: 'new@example.com', code: '123456' },
    { channel: 'WHATSAPP', value: '', code: '' },
  ]);
});

it('calls no phone number saved that is only typed', async () => {
  await open();
  press('contact-WHATSAPP');
  const type = (number: string) => fireEvent.changeText(screen.getByLabelText('Phone number'), number);
  type('0701234567');
  fireEvent.press(screen.getByRole('button', { name: 'Save number' }));
  await screen.findByText('Phone number saved.');
  type('0701234568');
  expect(screen.queryByText('Phone number saved.')).toBeNull();
});

it('turns the app lock on only for who passes the phone', async () => {
  answers.authPassed = false;
  await open();
  fireEvent.press(await screen.findByTestId('biometrics-switch'));
  expect(await screen.findByText(/^Biometric unlock was not turned on/)).toBeOnTheScreen();
  expect(screen.getByTestId('biometrics-switch')).not.toBeChecked();
  answers.authPassed = true;
  press('biometrics-switch');
  await waitFor(() => expect(screen.getByTestId('biometrics-switch')).toBeChecked());
  expect(answers.storedItems.get('marevo.appLock.enabled')).toBe('true');
});
