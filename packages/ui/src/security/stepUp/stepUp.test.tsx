import { deviceAuth } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getOfflineStorage } from '../../offline/storage/offlineStorage';
import { challengeFromError, resolveAuthChallenge } from './authChallenge';
import { SecurityProvider } from './SecurityProvider';
import { StepUpSheet } from './StepUpSheet';
import { createSecurityApi } from './securityApi';

const request = jest.fn();
const api = createSecurityApi(request);
const settle = () => act(async () => undefined);
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};

beforeEach(() => {
  resetDevice();
  request.mockReset().mockResolvedValue({ method: 'NONE', phone_hint: '•• 567' });
});

it.each([
  [409, { name: 'AreaSelectionRequiredError' }, { kind: 'AREA', message: '' }],
  [409, { name: 'StepUpRequiredError' }, null],
  [403, { name: 'StepUpRequiredError', methods: 'APP_PIN' }, { kind: 'STEP_UP', action: '', methods: ['CODE'] }],
  [
    403,
    { name: 'StepUpRequiredError', action: 'pay out', methods: ['APP_PIN'] },
    { kind: 'STEP_UP', action: 'pay out', methods: ['APP_PIN'] },
  ],
  [403, { name: 'IdentityRequiredError', error: 'Who?' }, { kind: 'REGISTER', reason: 'REGISTER', message: 'Who?' }],
  [403, { name: 'Forbidden' }, null],
  [401, { name: 'StepUpRequiredError' }, null],
  [403, null, null],
  [403, 'StepUpRequiredError', null],
])('reads the challenge in status %s with %j', (status, body, challenge) => {
  expect(challengeFromError(status, body)).toEqual(challenge);
});

describe('the sheet', () => {
  const open = (methods: string[]) => {
    const onDone = jest.fn();
    render(<StepUpSheet api={api} action="pay out" methods={methods} onDone={onDone} />);
    return onDone;
  };

  it('takes the hidden app PIN, and empties a wrong one', async () => {
    const onDone = open(['CODE', 'APP_PIN']);
    const pin = screen.getByLabelText('Your app PIN');
    expect(pin).toHaveProp('secureTextEntry', true);
    fireEvent.changeText(pin, '471');
    expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
    fireEvent.changeText(pin, '4711');
    request.mockRejectedValueOnce(new Error('Wrong PIN.'));
    await press('Confirm');
    expect(screen.getByRole('alert')).toHaveTextContent('Wrong PIN.');
    expect(pin).toHaveProp('value', '');
    expect(onDone).not.toHaveBeenCalled();

    fireEvent.changeText(pin, '4712');
    await press('Confirm');
    expect(request).toHaveBeenLastCalledWith('/auth/step-up', { method: 'POST', body: { secret: '4712' } });
    expect(onDone).toHaveBeenCalledWith(true);
  });

  it('takes a pattern of four dots, each touched once and however quickly', async () => {
    open(['APP_PATTERN']);
    for (const [index, dot] of ['1', '5', '5', '9'].entries()) {
      const nativeEvent = { pageX: 100 + index * 20, pageY: 100 + index * 20, timestamp: 10_000 + index * 200 };
      fireEvent.press(screen.getByTestId(`pattern-dot-${dot}`), { nativeEvent });
    }
    expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
    fireEvent.press(screen.getByTestId('pattern-dot-6'));
    await press('Confirm');
    expect(request).toHaveBeenLastCalledWith('/auth/step-up', { method: 'POST', body: { secret: '1-5-9-6' } });
  });

  it('sends a code once, again only when asked to, and empties a refused one', async () => {
    open(['APP_PIN', 'CODE']);
    request.mockRejectedValueOnce(new Error(''));
    await press('Send me a code instead');
    expect(screen.getByText('Could not send a code.')).toBeVisible();
    await press('Try again');
    expect(screen.getByText('We sent a code to •• 567.')).toBeVisible();
    expect(request).toHaveBeenCalledTimes(2);

    const code = screen.getByLabelText('Code');
    fireEvent.changeText(code, '123456');
    request.mockRejectedValueOnce(new Error(''));
    await press('Confirm');
    expect(screen.getByRole('alert')).toHaveTextContent('That did not work.');
    expect(code).toHaveProp('value', '123456');
    request.mockRejectedValueOnce(Object.assign(new Error('Wrong code.'), { status: 400 }));
    await press('Confirm');
    expect(code).toHaveProp('value', '');
  });
});

describe('the provider', () => {
  const open = async () => {
    render(
      <SecurityProvider api={api}>
        <Text>Orders</Text>
      </SecurityProvider>,
    );
    await settle();
  };
  const ask = async (action: string) => {
    const answer = jest.fn();
    await act(async () => {
      void resolveAuthChallenge({ kind: 'STEP_UP', action, methods: ['APP_PIN'] }).then(answer);
    });
    return answer;
  };

  it('answers every challenge: the one before a new one, the one open at its end, and those after', async () => {
    await open();
    const first = await ask('pay out');
    const second = await ask('close your account');
    expect(first).toHaveBeenCalledWith(false);
    expect(screen.getByText('To close your account.')).toBeVisible();
    fireEvent.changeText(screen.getByLabelText('Your app PIN'), '4711');
    await press('Confirm');
    expect(second).toHaveBeenCalledWith(true);
    expect(screen.queryByTestId('step-up')).toBeNull();

    const third = await ask('pay out');
    screen.unmount();
    await settle();
    expect(third).toHaveBeenCalledWith(false);
    expect(await resolveAuthChallenge({ kind: 'AREA', message: '' })).toBe(false);
  });

  it('locks the app of an account with an app PIN; the phone can open it instead', async () => {
    await getOfflineStorage().setItem('marevo.security.method', 'APP_PIN');
    request.mockRejectedValueOnce(new Error('offline'));
    answers.authEnrolled = false;
    await open();
    expect(screen.getByTestId('security-lock')).toBeVisible();
    expect(screen.queryByText('Orders')).toBeNull();
    await press('Cancel');
    expect(deviceAuth.authenticate).not.toHaveBeenCalled();
    expect(screen.queryByText('Orders')).toBeNull();
    answers.authEnrolled = true;
    await press('Cancel');
    expect(screen.getByText('Orders')).toBeVisible();
  });
});
