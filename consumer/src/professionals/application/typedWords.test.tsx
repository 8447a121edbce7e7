import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { type Answers, openScreen, press, pressBack, refusal, type SentCall, settle } from '../../testing/openScreen';

const PROFILES = 'GET /consumer/assets/partner';
const AT = '/consumer/assets/partner/m';

async function openStep(draft_step: number, more: Answers) {
  const profile: ProfessionalApplication = {
    partner_id: 'm',
    vertical: 'MOTORS',
    kind: 'VALUER',
    account_type: 'INDIVIDUAL',
    state: 'DRAFT',
    role: 'OWNER',
    draft_step,
    checklist: { completionPercent: 90, items: [] },
  };
  const professions = [{ code: 'VALUER', label: 'Valuer', specialisations: ['LAND'], services: [] }];
  const answers: Answers = {
    'GET /consumer/assets/professionals/taxonomy': { professions },
    'GET /auth/marevo/administrative-units': { units: [] },
    [PROFILES]: () => ({ profiles: [profile] }),
    ...more,
  };
  const { container } = await openScreen('BecomeProfessional', { partnerId: 'm' }, answers, { assisted: false });
  await settle();
  return { answers, container, profile };
}

it('keeps what professionals write about themselves when they go back while it is sent', async () => {
  const ABOUT = 'About you or your business';
  let refuse: () => void = () => undefined;
  const { container } = await openStep(5, {
    [`PATCH ${AT}`]: () => new Promise((resolve) => (refuse = () => resolve(refusal(503, 'Busy')))),
  });
  fireEvent.changeText(screen.getByLabelText(ABOUT), 'Fifteen years of valuing land');
  await press('Save and continue');
  await pressBack();
  expect(container.getCurrentRoute()?.name).not.toBe('BecomeProfessional');
  await act(async () => refuse());
  await settle();
  act(() => container.navigate('BecomeProfessional', { partnerId: 'm' }));
  await settle();
  await settle();
  expect(screen.getByLabelText(ABOUT)).toHaveProp('value', 'Fifteen years of valuing land');
});

it('adds a work sample once, whichever button follows a lost answer', async () => {
  const { answers, profile } = await openStep(8, {});
  const read = answers[PROFILES];
  const samples: { id: string; title: string }[] = [];
  profile.portfolio = samples;
  answers[`POST ${AT}/portfolio`] = ({ body }: SentCall) => {
    samples.push({ id: `s${samples.length}`, title: body.title });
    answers[PROFILES] = () => refusal(503, 'Busy');
    return refusal(504, 'Gateway timeout');
  };
  fireEvent.changeText(screen.getByLabelText('Title'), 'House');
  await press('Add with a photo');
  answers[PROFILES] = read;
  await press('Add without a photo');
  expect(samples).toHaveLength(1);
});
