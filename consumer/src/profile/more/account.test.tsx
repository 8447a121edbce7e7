import { answers as device } from '@marevo/device/testing';
import { fireEvent, screen, within } from '@testing-library/react-native';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const PICTURE = '/consumer/profile-picture';
const standard = { url: null, shownAs: 'People see the standard icon.' };
const answers = (more: Answers = {}): Answers => ({
  [`GET ${PICTURE}`]: standard,
  'GET /consumer/agent/memory': { new_inferred_count: 2 },
  ...more,
});

it('leads to the vehicles and to the property of the customer, and tells what is new', async () => {
  const { container } = await openScreen('More', undefined, answers(), { assisted: false });
  expect(await screen.findByRole('button', { name: 'Profile & preferences (2 new)' })).toBeVisible();
  await press('My properties');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'AssetWorkspace', params: { vertical: 'PROPERTY' } });
});

it('uploads a picture once, also when the answer is lost, and removes it after a question', async () => {
  const saved = { url: 'https://a/p.webp', shownAs: 'People see it.' };
  const sent = answers({
    [`POST ${PICTURE}`]: () => {
      sent[`GET ${PICTURE}`] = saved;
      return noAnswer();
    },
    [`DELETE ${PICTURE}`]: refusal(500, 'Not now.'),
  });
  const { calls } = await openScreen('More', undefined, sent, { assisted: false });
  device.photo = { base64: 'AAAA', mimeType: 'image/webp' } as typeof device.photo;
  const card = within(await screen.findByTestId('profile-picture'));
  fireEvent.press(card.getByText('Upload a picture'));
  fireEvent.press(card.getByText('Upload a picture'));
  await settle();
  expect(calls(`POST ${PICTURE}`).map(({ body }) => body)).toEqual([{ dataBase64: 'AAAA', filename: 'profile.webp' }]);
  expect(card.getByText('Your profile picture is saved.')).toBeVisible();
  await press('Remove');
  expect(calls(`DELETE ${PICTURE}`)).toEqual([]);
  await press('Remove picture');
  expect(card.getByText('Not now.')).toBeVisible();
  expect(card.getByText('Change picture')).toBeVisible();
});

it('lists only friends who joined', async () => {
  const friend = (referral_id: string, more: object) => ({ referral_id, invited_at: '2026-06-01T06:00:00Z', ...more });
  await openScreen(
    'InviteFriends',
    undefined,
    {
      'GET /consumer/invitations': [
        friend('a', { status: 'INVITED', invitee_phone_masked: 'A' }),
        friend('b', { status: 'EXPIRED', signed_up_at: '2026-06-02T06:00:00Z', channel: 'SHARED_LINK' }),
      ],
      'GET /invite-earn/consumer': refusal(503, 'Later.'),
    },
    { assisted: false },
  );
  expect(await screen.findByText('Friend who joined')).toBeVisible();
  expect(screen.getByText('shared link · 2 Jun 2026')).toBeVisible();
  expect(screen.getByText('Ended')).toBeVisible();
  expect(screen.queryByText('A')).toBeNull();
});
