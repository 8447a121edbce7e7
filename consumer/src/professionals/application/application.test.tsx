/*
 * Tests the application from the first question to sending it, mostly by pressing through the real
 * screen against made-up answers. An answer is a fixed value or a function that gets the call;
 * functions read and change variables of the test, which thus play the server. Several tests let a
 * write succeed but lose its answer, or refuse it once, to see that nothing is sent twice and
 * nothing typed is lost. The few tests without a screen check the pure functions of
 * `applicationSteps`.
 */
import { answers as phone } from '@marevo/device/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { noAnswer, openScreen, press, pressBack, refusal, type SentCall, settle } from '../../testing/openScreen';
import { formOf, stepChanges, stepOf } from './applicationSteps';

/**
 * Method and path together are the key, both for giving answers and for looking up the calls that
 * were made.
 */
const PROFILES = 'GET /consumer/assets/partner';
const CREATE = 'POST /consumer/assets/partner';
const TAXONOMY = 'GET /consumer/assets/professionals/taxonomy';
/**
 * Both fields get this same answer, so the third step shows two "Valuer" buttons and the tests
 * press them all.
 */
const professions = [{ code: 'VALUER', label: 'Valuer', specialisations: ['LAND', 'HOUSES'], services: ['Valuation'] }];

/**
 * A Motors draft without `draft_step`, so it opens at step 4 unless a test changes that.
 */
const own = (changes: Partial<ProfessionalApplication> = {}): ProfessionalApplication => ({
  partner_id: 'm',
  vertical: 'MOTORS',
  kind: 'VALUER',
  account_type: 'INDIVIDUAL',
  state: 'DRAFT',
  role: 'OWNER',
  checklist: { completionPercent: 90, items: [{ key: 'terms', label: 'Terms', done: false, required: true }] },
  ...changes,
});

/**
 * Without `params` the screen asks for the field first; with a `partnerId` it opens that profile
 * at its saved step.
 */
const open = (answers: Record<string, unknown>, params?: { partnerId: string }) =>
  openScreen(
    'BecomeProfessional',
    params,
    { [TAXONOMY]: { professions }, 'GET /auth/marevo/administrative-units': { units: [] }, ...answers },
    { assisted: false },
  );

// Steps 1 to 3 only create a profile, so a saved 2 is raised to 4; a 12 is lowered to the last
// step, 10.
it.each([
  [undefined, 4],
  [2, 4],
  [7, 7],
  [12, 10],
])('goes on from step %p at step %p', (draft_step, step) => expect(stepOf(own({ draft_step }))).toBe(step));

it('edits an approved profile from the start: the last step would ask for a new approval', () =>
  expect(stepOf(own({ state: 'APPROVED', draft_step: 10 }))).toBe(4));

it('saves of each step what was typed there, and leaves out what was never touched', () => {
  // Compared as JSON because that drops undefined values, just as a request body does.
  const sent = (step: number, form = {}) => JSON.stringify(stepChanges(step, form, 'm'));
  expect(sent(4)).toBe('{}');
  // Empty texts are sent, so a biography can be cleared, while an empty registration number and
  // empty years are left out.
  expect(sent(5, formOf(own()))).toBe('{"bio":"","qualifications":""}');
  // "Cars" belongs to step 5, so step 6 sends only the note, without the profile id in its key.
  expect(sent(6, { bio: 'Cars', 'pricing_note m': 'Plus fuel' })).toBe('{"pricing_note":"Plus fuel"}');
});

it('saves for each profile its own note on prices', async () => {
  const profiles: Record<string, ProfessionalApplication> = {};
  const change =
    (partner_id: string) =>
    ({ body }: SentCall) => {
      // The id comes last: `own` would otherwise make each profile "m".
      profiles[partner_id] = own({ ...profiles[partner_id], ...body, partner_id });
      return { partner_id };
    };
  await open({
    [PROFILES]: () => ({ profiles: Object.values(profiles) }),
    // Creating works like changing a profile that is still empty; the id follows from the field.
    [CREATE]: (call: SentCall) => change(call.body.vertical === 'MOTORS' ? 'm' : 'p')(call),
    'PATCH /consumer/assets/partner/m': change('m'),
    'PATCH /consumer/assets/partner/p': change('p'),
  });
  await screen.findByText('Which field do you work in?');
  // The second Continue needs no choice before it, as INDIVIDUAL is preselected.
  for (const name of ['motors', 'property', 'Continue', 'Continue']) await press(name);
  for (const choice of screen.getAllByRole('button', { name: 'Valuer' })) fireEvent.press(choice);
  // The two saves pass steps 4 and 5 and lead to the services.
  for (const name of ['Start my application', 'Save and continue', 'Save and continue']) await press(name);
  // Looked up anew each time, since the field shows the note of whichever profile is chosen.
  const note = () => screen.getByLabelText('General pricing note (optional)');
  fireEvent.changeText(note(), 'Plus fuel');
  await press('Property profile');
  expect(note()).toHaveProp('value', '');
  fireEvent.changeText(note(), 'Plus transport');
  await press('Save and continue');
  // A single save wrote both notes, each to its own profile.
  expect([profiles.m?.pricing_note, profiles.p?.pricing_note]).toEqual(['Plus fuel', 'Plus transport']);
  await press('Back: Services');
  expect(note()).toHaveProp('value', 'Plus transport');
  await press('Motors profile');
  expect(note()).toHaveProp('value', 'Plus fuel');
});

it('creates only the drafts that are missing, and sends only the applications that are left', async () => {
  const profiles: ProfessionalApplication[] = [];
  // Holds a field, for creating, and a profile id, for submitting. Each entry is removed when it
  // refuses, so the next try passes.
  const refused = new Set(['PROPERTY', 'p']);
  /** Refuses the second profile once. */
  const once = (what: string, work: () => unknown) => (refused.delete(what) ? refusal(503, 'Try later.') : work());
  const submit = (id: string) => () =>
    once(id, () => {
      const at = profiles.findIndex(({ partner_id }) => partner_id === id);
      profiles[at] = own({ ...profiles[at], state: 'SUBMITTED' });
      // The first profile is submitted by now, but the answer gets lost: only reading the profiles
      // again can show it.
      return id === 'm' ? noAnswer() : null;
    });
  const { calls, container } = await open({
    [PROFILES]: () => ({ profiles }),
    [CREATE]: ({ body }: SentCall) =>
      once(body.vertical, () => {
        const partner_id = body.vertical === 'MOTORS' ? 'm' : 'p';
        profiles.push(own({ ...body, partner_id }));
        return { partner_id };
      }),
    'POST /consumer/assets/partner/m/submit': submit('m'),
    'POST /consumer/assets/partner/p/submit': submit('p'),
    'PATCH /consumer/assets/partner/m': null,
    'PATCH /consumer/assets/partner/p': null,
    'GET /consumer/assets/service-enquiries': {},
    'GET /consumer/assets/partner/enquiries': {},
  });
  await screen.findByText('Which field do you work in?');
  for (const name of ['motors', 'property', 'Continue', 'Continue']) await press(name);
  for (const choice of screen.getAllByRole('button', { name: 'Valuer' })) fireEvent.press(choice);
  await press('Start my application');
  expect(screen.getByText('Try later.')).toBeOnTheScreen();
  await press('Start my application');
  // PROPERTY was refused once and repeated; MOTORS had its draft and was not sent again.
  expect(calls(CREATE).map(({ body }) => body.vertical)).toEqual(['MOTORS', 'PROPERTY', 'PROPERTY']);

  for (let step = 4; step < 10; step++) await press('Save and continue');
  // Each save notes the step that comes next, so leaving step 4 stores 5.
  expect(calls('PATCH /consumer/assets/partner/p').map(({ body }) => body.draft_step)).toEqual([5, 6, 7, 8, 9, 10]);
  await press(/^I accept the Marevo professional terms/);
  await press('Send application');
  expect(screen.getByText('Try later.')).toBeOnTheScreen();
  await press('Send application');
  // Its lost answer must not cause a second submission, while the refused profile is sent again.
  expect(calls('POST /consumer/assets/partner/m/submit')).toHaveLength(1);
  expect(calls('POST /consumer/assets/partner/p/submit')).toHaveLength(2);
  // The application is no longer among the routes, so going back leads Home.
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual(['Home', 'ProfessionalWorkspace']);
  await screen.findByText(/^None yet\./);
});

it('builds a list on what was sent last, and keeps a photo until it has arrived', async () => {
  const CHANGE = 'PATCH /consumer/assets/partner/m';
  const SAMPLE = 'POST /consumer/assets/partner/m/portfolio';
  let profile = own({ draft_step: 5 });
  // While true, reading the profiles fails, so the screen cannot learn what was stored.
  let isDown = false;
  // Whether a sample is stored although its answer is lost.
  let arrives = false;
  const { calls } = await open(
    {
      [PROFILES]: () => (isDown ? refusal(503, 'Try later.') : { profiles: [profile] }),
      [CHANGE]: ({ body }: SentCall) => {
        profile = { ...profile, ...body };
        // Reads fail right after the first choice is saved, so the second list can only build on
        // what was sent.
        isDown = 'specialisations' in body;
      },
      [SAMPLE]: () => {
        if (arrives) profile = { ...profile, portfolio: [{ id: 's1', title: 'House' }] };
        isDown = arrives;
        return noAnswer();
      },
    },
    { partnerId: 'm' },
  );
  await screen.findByText('Professional details');
  await press('land');
  await press('houses');
  // Without that, the second call would hold HOUSES alone and wipe out LAND.
  expect(calls(CHANGE).map(({ body }) => body.specialisations)).toEqual([['LAND'], ['LAND', 'HOUSES']]);
  isDown = false;
  for (let step = 5; step < 8; step++) await press('Save and continue');

  fireEvent.changeText(screen.getByLabelText('Title'), 'House');
  await press('Add with a photo');
  await press('Send this photo again');
  const [first, second] = calls(SAMPLE).map(({ body }) => body);
  expect(first).toEqual({ title: 'House', description: '', data: '/9j/AAAA', mime: 'image/jpeg' });
  // The kept photo goes out again with the same texts, without being picked anew.
  expect(second).toEqual(first);

  // A photo that arrived unnoticed is not taken for the next one.
  arrives = true;
  await press('Add with a photo');
  arrives = false;
  isDown = false;
  // A different picture, to tell apart which one a call carries.
  phone.photo = { base64: '/9j/BBBB', mimeType: 'image/jpeg' };
  await press('Add with a photo');
  screen.getByText('Your first try went through. What you changed since was not sent.');
  await press('Send this photo again');
  // Four calls for five presses: the press that found the earlier sample stored sent nothing and
  // kept the new photo for the next one.
  expect(calls(SAMPLE).map(({ body }) => body.data.slice(-4))).toEqual(['AAAA', 'AAAA', 'AAAA', 'BBBB']);
});

it('keeps what professionals write about themselves when they go back while it is sent', async () => {
  const ABOUT = 'About you or your business';
  // Replaced when the change is sent; calling it then lets the refusal arrive at a moment the test
  // chooses.
  let refuse: () => void = () => undefined;
  const { container } = await open(
    {
      [PROFILES]: { profiles: [own({ draft_step: 5 })] },
      'PATCH /consumer/assets/partner/m': () =>
        new Promise((resolve) => (refuse = () => resolve(refusal(503, 'Busy')))),
    },
    { partnerId: 'm' },
  );
  fireEvent.changeText(screen.getByLabelText(ABOUT), 'Fifteen years of valuing land');
  await press('Save and continue');
  await pressBack();
  expect(container.getCurrentRoute()?.name).not.toBe('BecomeProfessional');
  // The refusal comes only after the screen was left.
  await act(async () => refuse());
  await settle();
  act(() => container.navigate('BecomeProfessional', { partnerId: 'm' }));
  await settle();
  await settle();
  // The profile answered by the server has no biography, so this text can only come from what was
  // kept on the phone.
  expect(screen.getByLabelText(ABOUT)).toHaveProp('value', 'Fifteen years of valuing land');
});

it('leaves no step while something is typed there and not added', async () => {
  const CHANGE = 'PATCH /consumer/assets/partner/m';
  let profile = own({ draft_step: 6 });
  const { calls } = await open(
    {
      [PROFILES]: () => ({ profiles: [profile] }),
      [CHANGE]: ({ body }: SentCall) => {
        profile = { ...profile, ...body };
      },
    },
    { partnerId: 'm' },
  );
  fireEvent.changeText(screen.getByLabelText('Service name'), 'Land survey');
  await press('Save and continue');
  screen.getByText('Tap "Add service" first, or delete what you typed there.');
  await press('Add service');
  // New text after adding must not bring the old warning back; it returns only with another press
  // on save.
  fireEvent.changeText(screen.getByLabelText('Service name'), 'V');
  expect(screen.queryByText(/^Tap "Add service" first/)).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Service name'), '');
  await press('Save and continue');

  fireEvent.changeText(screen.getByLabelText('Add a place'), 'Gulu');
  await press('Save and continue');
  screen.getByText('Tap "Add place" first, or delete what you typed there.');
  await press('Add place');
  await press('Save and continue');
  screen.getByText('Work samples (optional)');
  // The last change is the save of the service areas, which carries the added place.
  expect(calls(CHANGE).at(-1)?.body).toMatchObject({ service_districts: ['Gulu'] });
  // One entry: the "V" typed and deleted later never became a service.
  expect(profile.services).toMatchObject([{ name: 'Land survey' }]);
});

it('adds a work sample once, whichever button follows a lost answer', async () => {
  const samples: { id: string; title: string }[] = [];
  const read = () => ({ profiles: [own({ draft_step: 8, portfolio: samples })] });
  const answers: Record<string, unknown> = { [PROFILES]: read };
  answers['POST /consumer/assets/partner/m/portfolio'] = ({ body }: SentCall) => {
    // Stored although the answer is an error, so a repeated sample would show up as a second
    // entry, s1 after s0.
    samples.push({ id: `s${samples.length}`, title: body.title });
    answers[PROFILES] = () => refusal(503, 'Busy');
    return refusal(504, 'Gateway timeout');
  };
  await open(answers, { partnerId: 'm' });
  fireEvent.changeText(screen.getByLabelText('Title'), 'House');
  await press('Add with a photo');
  answers[PROFILES] = read;
  await press('Add without a photo');
  expect(samples).toHaveLength(1);
});
