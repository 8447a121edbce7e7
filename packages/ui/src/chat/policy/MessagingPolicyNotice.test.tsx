import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { MessagingPolicyNotice } from './MessagingPolicyNotice';
import { type MessagingRefusal, messagingPolicyError } from './messagingRefusal';

const failure = (body: unknown) => Object.assign(new Error('Not allowed'), { status: 422, body });

it.each<[string, unknown, Partial<MessagingRefusal> | null]>([
  [
    'an incident',
    failure({ reason: 'MESSAGE_NOT_SENT', error: 'No phone numbers.', incident_id: 'i1', restriction_id: 2 }),
    { message: 'No phone numbers.', incidentId: 'i1', restrictionId: undefined },
  ],
  [
    'without a text',
    { message: 'Not allowed', data: { reason: 'MESSAGING_RESTRICTED' } },
    { reason: 'MESSAGING_RESTRICTED', message: 'Not allowed' },
  ],
  ['another reason', failure({ reason: 'THREAD_CLOSED' }), null],
  ['no answer', new Error('Network request failed'), null],
  ['nothing', undefined, null],
])('reads a refusal: %s', (_name, error, refusal) => {
  if (refusal) expect(messagingPolicyError(error)).toMatchObject(refusal);
  else expect(messagingPolicyError(error)).toBeNull();
});

const refusal = (incidentId?: string): MessagingRefusal => ({
  reason: 'MESSAGE_NOT_SENT',
  message: 'This message was not sent.',
  incidentId,
});
const SENT = /^Appeal sent\./;

it('files an appeal for each refusal of its own', async () => {
  const onAppeal = jest.fn().mockRejectedValueOnce(failure({})).mockResolvedValue(null);
  const notice = (incidentId?: string) => <MessagingPolicyNotice error={refusal(incidentId)} onAppeal={onAppeal} />;
  const { rerender } = render(notice('i1'));
  const button = (name: string) => screen.getByRole('button', { name });
  const send = () => act(async () => fireEvent.press(button('Send appeal')));
  const write = (text: string) => fireEvent.changeText(screen.getByTestId('messaging-policy-notice-statement'), text);

  fireEvent.press(button('Appeal'));
  write(' no ');
  expect(button('Send appeal')).toBeDisabled();
  write(' why ');
  await send();
  expect(screen.getByText('The appeal could not be sent. Try again.')).toBeOnTheScreen();
  await send();
  expect(onAppeal.mock.calls).toEqual([
    [{ incidentId: 'i1', statement: 'why' }],
    [{ incidentId: 'i1', statement: 'why' }],
  ]);
  rerender(notice('i1'));
  expect(screen.getByText(SENT)).toBeOnTheScreen();

  rerender(notice('i2'));
  expect(screen.queryByText(SENT)).toBeNull();
  expect(button('Appeal')).toBeOnTheScreen();
  rerender(notice());
  expect(screen.queryByRole('button')).toBeNull();
});
