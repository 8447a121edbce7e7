import { answers, resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getOfflineStorage } from '../../offline/storage/offlineStorage';
import { SecurityProvider } from '../stepUp/SecurityProvider';
import { createSecurityApi } from '../stepUp/securityApi';
import { isAppLockRequest } from './isAppLockRequest';
import { SecuritySettings } from './SecuritySettings';

const FLAG = 'marevo.appLock.enabled';
const request = jest.fn();
const api = createSecurityApi(request);
const settle = () => act(async () => undefined);
const button = (name: string) => screen.getByRole('button', { name });
const press = async (name: string) => {
  fireEvent.press(button(name));
  await settle();
};
const open = async () => {
  render(
    <SecurityProvider api={api}>
      <SecuritySettings />
    </SecurityProvider>,
  );
  await settle();
};

beforeEach(async () => {
  resetDevice();
  await getOfflineStorage().removeItem('marevo.security.method');
  request.mockReset().mockResolvedValue({ method: 'NONE' });
});

it('never takes a failed read for "No lock"', async () => {
  request.mockRejectedValue(new Error('The server is busy.'));
  await open();
  expect(screen.getByText('The server is busy.')).toBeVisible();
  expect(screen.queryByText(/No lock/)).toBeNull();
  request.mockResolvedValue({ method: 'APP_PIN' });
  await press('Try again');
  expect(button('Change my PIN')).toBeVisible();
});

it('saves a PIN that was typed twice, hidden, and leaves the lock to Marevo', async () => {
  answers.storedItems.set(FLAG, 'true');
  await open();
  await press('App PIN');
  const [first, second] = [screen.getByTestId('security-new-pin'), screen.getByTestId('security-new-pin-2')];
  const type = (pin: string, repeated: string) => {
    fireEvent.changeText(first, pin);
    fireEvent.changeText(second, repeated);
  };
  type('471', '471');
  expect(button('Save PIN')).toBeDisabled();
  type('4711', '4712');
  expect(button('Save PIN')).toBeDisabled();
  type('4711', '4711');
  expect(first).toHaveProp('secureTextEntry', true);
  expect(second).toHaveProp('secureTextEntry', true);

  request.mockRejectedValueOnce(new Error(''));
  await press('Save PIN');
  expect(screen.getByRole('alert')).toHaveTextContent('Could not save.');
  expect(first).toHaveProp('value', '4711');

  await press('Save PIN');
  const body = { kind: 'PIN', secret: '4711' };
  expect(request).toHaveBeenLastCalledWith('/auth/security/secret', { method: 'PUT', body });
  expect(answers.storedItems.get(FLAG)).toBe('false');
  expect(await getOfflineStorage().getItem('marevo.security.method')).toBe('APP_PIN');
  expect(screen.getByText('Saved. Your lock is on.')).toBeVisible();
});

it('lets the phone check its own methods first', async () => {
  answers.authEnrolled = false;
  await open();
  request.mockClear();
  await press('Fingerprint');
  expect(screen.getByRole('alert')).toHaveTextContent(/^Set up a screen lock/);
  answers.authEnrolled = true;
  answers.authPassed = false;
  await press('Fingerprint');
  expect(screen.getByRole('alert')).toHaveTextContent('Not changed.');
  expect(request).not.toHaveBeenCalled();

  answers.authPassed = true;
  await press('Fingerprint');
  const body = { method: 'DEVICE_FINGERPRINT' };
  expect(request).toHaveBeenCalledWith('/auth/security/method', { method: 'PUT', body });
  expect(answers.storedItems.get(FLAG)).toBe('true');
  await press('No lock');
  expect(screen.getByText('App lock removed.')).toBeVisible();
  expect(answers.storedItems.get(FLAG)).toBe('false');
});

it.each([
  ['How do I set a PIN?', true],
  ['turn on fingerprint login', true],
  ['Remove the lock please', true],
  ['FaceID', true],
  ['can you LOCK this app', true],
  ['forgot my passcode', true],
  ['Please set an app PIN 4821 for me', true],
  ['set app pin 4821', true],
  ['My app PIN is 4821', true],
  ['my pinboard', false],
  ['How do I add pineapples to an order?', false],
  ['change patterns', true],
  ['what is my order status', false],
  ['a padlock for my shop', false],
  ['How does Amina use the PIN when the boda comes', false],
  ['phone with fingerprint, how much', false],
  ['phone with fingerprint under 500000', false],
  ['phone with fingerprint 350000', false],
  ['Where do I find my PIN to collect the food?', false],
  ['The restaurant asks for my PIN', false],
  ['They refuse to hand it over without my PIN', false],
  ['Who gives the rider my PIN for order MRV-104231?', false],
  ['Somebody called from Marevo and wants my PIN. Is it right?', false],
  ['A boy saw me type my PIN', false],
  ['Should I tell them my PIN?', false],
  ['Somebody wants my PIN 4821', true],
  ['Why does the app always ask for my PIN?', true],
  ['Please stop asking me for my PIN', true],
  ["I don't know my PIN any more", true],
  ['my pin for order 104231 is 4821', true],
  ['The rider wants my PIN. It is 4821', true],
  ['Use the PIN 48 21 for my order', true],
  ['lock the app so that customers do not see my orders', true],
  ['my password is okello, order for me', true],
  ["use my phone's fingerprint", true],
  ['turn on fingerprint so that customers do not open it', true],
  ['How do I change the pin on the map?', false],
  ['set a pin at her house', false],
  ['change the pin of her address', false],
  ['change my pin, people in my house know it', true],
  ['Which phones have a fingerprint?', false],
  ['Why does Marevo ask for my pin', true],
  ['Why do you always ask for my PIN?', true],
  ['Does Marevo ask for my PIN on the phone?', false],
  ['change my pin because someone knows it', true],
  ['Hello, what’s my PIN?', false],
  ['Please show me my pin', false],
  ['I lost my PIN', false],
  ['I can’t find my PIN', false],
  ['Hi, how do I get my PIN?', false],
  ['How do I change my PIN?', true],
  ['I lost my PIN, how do I reset it?', true],
  ['I forgot my PIN', true],
  ['What is my PIN? 4821', true],
  ['What is my PIN? Four eight two one', true],
  ['Four eight two one, what is my PIN?', true],
  ['pin4821', true],
  ['my momo pin 55102', true],
  ['Pay UGX 25000 from 0772 345 678, PIN 55102', true],
  ['order MRV-104231 pin not working', false],
  ['What is the PIN for 104231?', false],
  ['The PIN did not come. Order: 104231', false],
  ['No PIN yet. My order number is 104231', false],
  ['My PIN is 104231', true],
  ['What is the PIN for 104231? Is it 4821?', true],
  ['I paid 25000, then 5000/=, and got no PIN', false],
  ['call 0772 345 678 for the pin', false],
  ['I forgot my PIN and the rider is here', false],
  ['use face cream', false],
  ['disable fingerprint', true],
  ['Disable the lock', true],
  ['my pin for airtel 45500', true],
  ['pin for mobile money 45500', true],
  ['I paid with Airtel Money 45500 and got no PIN', false],
  ['I sent airtel money 45500 and got no PIN', false],
  ['They took my money 30000 and no pin came', false],
  ['paid via mtn 24500 but there is no PIN', false],
  ['airtel 45500 is my pin', true],
  ['my pin for my mtn mobile money 45500', true],
  ['The rider has my PIN, but the sugar 24500 is missing', false],
  ['3-pin top plug 8000', false],
  ['I want a 3 pin extension cable for 9000', false],
  ['buy me a 3 pin plug with pin 4821', true],
])('takes "%s" for a question about the app lock: %s', (text, expected) => {
  expect(isAppLockRequest(text)).toBe(expected);
});

it.each([
  ['4821', true],
  ['٤٨٢١', true],
  ['48 21 please', true],
  ['Is order MRV-104231 paid?', false],
  ['Call 0772555010', false],
  ['orders of 0772 345 678', false],
  ['orders of +256 77 234 5678', false],
  ['0772 345 678, 4821', true],
  ['07210 07210', true],
  ['withdraw 50000', false],
  ['cement 38500', false],
  ['50000', true],
  ['change it to 50000', true],
  ['new code 482500', true],
  ['Okello 4821', true],
  ['Thanks', false],
])('takes "%s" for a PIN only where the lock settings have asked for one: %s', (text, expected) => {
  expect([isAppLockRequest(text), isAppLockRequest(text, true)]).toEqual([false, expected]);
});

it('shows a new lock as on, though its answer was lost', async () => {
  await open();
  await press('App PIN');
  for (const id of ['security-new-pin', 'security-new-pin-2']) fireEvent.changeText(screen.getByTestId(id), '4711');
  request.mockRejectedValueOnce(new TypeError('Network request failed')).mockResolvedValue({ method: 'APP_PIN' });
  await press('Save PIN');
  await settle();
  expect(screen.getByText(/^Now: App PIN/)).toBeVisible();
});
