/*
 * Runs the staff and places screen against a table of server answers and checks what is offered,
 * what is sent and what the user is told. The table is keyed by method and path, and an entry is
 * either an answer or a function that makes one. The tests change entries between taps, so the
 * next request meets a new state of the server; a function can also change the record at the
 * moment a write arrives. This is how changes by colleagues, lost answers and failed reads are
 * played through.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { BusinessAccount } from '../../records/business/BusinessAccount';
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import type { BusinessStaffMember, BusinessUnit } from '../../records/business/management';
import { type Answers, noAnswer, openPart, press, pressBack, refusal } from '../../testing/openScreen';
import { OpenBusinessContext } from '../page/OpenBusinessContext';
import { BusinessManagement } from './BusinessManagement';

const BUSINESS = '/consumer/businesses/b1';
const RECORD = `GET ${BUSINESS}/management`;

const person = (fields: Partial<BusinessStaffMember>): BusinessStaffMember => ({
  id: 'p1',
  version: 1,
  name: 'Charles Okot',
  role: 'MEMBER',
  status: 'ACTIVE',
  tasks: ['assets.view'],
  departmentId: null,
  projectId: null,
  locationId: null,
  ...fields,
});

const unit = (fields: Partial<BusinessUnit>): BusinessUnit => ({
  id: 'u1',
  version: 1,
  kind: 'DEPARTMENT',
  name: 'Kitchen',
  active: true,
  ...fields,
});

/**
 * The businessId has to be that of the opened business, since ofThisBusiness throws for an answer
 * about another one. Whatever is given in more replaces the default list as a whole.
 */
const record = (permissions: BusinessPermission[], more: { staff?: object[]; units?: object[] } = {}) => ({
  businessId: 'b1',
  permissions,
  staff: [person({})],
  units: [],
  tasks: [
    { key: 'assets.view', label: 'See things we own' },
    { key: 'assets.move', label: 'Move things' },
  ],
  districts: [{ id: 'gulu', name: 'Gulu', region: 'Northern' }],
  ...more,
});

function open(answers: Answers) {
  // The permissions here are empty on purpose of the setup: the staff screens go by those in the
  // management record, which each test sets itself.
  const business = { businessId: 'b1', account: {} as BusinessAccount, permissions: [], isOpen: true };
  return openPart(
    <OpenBusinessContext value={business}>
      <BusinessManagement />
    </OpenBusinessContext>,
    answers,
    { assisted: false },
  );
}

/**
 * Labels in the order on screen. A button about a person reads like "Change duties: Charles", so a
 * colon tells these from the general buttons.
 */
const buttons = () => screen.getAllByRole('button').map((button) => button.props.accessibilityLabel);

it('offers what may be done about each person, and only to those who may', async () => {
  // One person for each case: an owner and a revoked member get no buttons, an invited one gets
  // both, and an expired one can only be removed.
  const staff = [
    person({ id: 'p0', name: 'Amina', role: 'OWNER' }),
    person({ id: 'p1', name: 'Charles', status: 'INVITED' }),
    person({ id: 'p2', name: 'Sarah', status: 'EXPIRED' }),
    person({ id: 'p3', name: 'Moses', status: 'REVOKED' }),
  ];
  const answers: Answers = { [RECORD]: record(['staff.view', 'staff.manage'], { staff }) };
  await open(answers);
  expect(buttons().filter((name) => name.includes(':'))).toEqual([
    'Change duties: Charles',
    'Remove access: Charles',
    'Remove access: Sarah',
  ]);
  // With staff.view alone the people stay visible, but the buttons about them and the one for
  // inviting go, which leaves only Refresh.
  answers[RECORD] = record(['staff.view'], { staff });
  await press('Refresh');
  expect(screen.getByText('Staff · Invitation expired')).toBeVisible();
  expect(buttons()).toHaveLength(1);
  // Without staff.view the places come up instead of the people, even though staff.manage is
  // there. The two buttons are Refresh and the one for adding, so the closed department has none
  // of its own.
  answers[RECORD] = record(['organization.manage', 'staff.manage'], { units: [unit({ active: false })] });
  await press('Refresh');
  expect(screen.queryByText('Charles Okot')).toBeNull();
  expect(screen.getByText('Department · Closed')).toBeVisible();
  expect(buttons()).toHaveLength(2);
});

it('keeps the chosen duties over a newer record, and sends them with its version', async () => {
  const change = `POST ${BUSINESS}/staff/p1`;
  const units = [unit({}), unit({ id: 'u2', name: 'Old shop', active: false })];
  const answers: Answers = { [RECORD]: record(['staff.view', 'staff.manage'], { units }) };
  const { calls } = await open(answers);
  await press('Change duties: Charles Okot');
  await press('Not allowed: Move things');
  // A colleague's change wins the race: the write is refused, and the next read brings version 2
  // with the role ADMIN.
  answers[change] = () => {
    answers[RECORD] = record(['staff.view', 'staff.manage'], { units, staff: [person({ version: 2, role: 'ADMIN' })] });
    return refusal(409, 'Changed.');
  };
  await press('Save duties');
  expect(screen.getByText('Changed meanwhile. Check and save again.')).toBeVisible();
  // This time the change is stored as version 3, but the answer is lost. Only the next read can
  // show that it worked.
  answers[change] = () => {
    const saved = person({ version: 3, role: 'ADMIN', tasks: ['assets.view', 'assets.move'] });
    answers[RECORD] = record(['staff.view', 'staff.manage'], { units, staff: [saved] });
    return noAnswer();
  };
  await press('Save duties');
  // The newer record and the user's choice are merged: version and role come from the colleague's
  // record, while assets.move is what was tapped before the refusal.
  expect(calls(change).at(-1)?.body).toEqual({
    action: 'UPDATE',
    version: 2,
    role: 'ADMIN',
    tasks: ['assets.view', 'assets.move'],
    departmentId: null,
    projectId: null,
    locationId: null,
  });
  // The row of the list is back, so the editor has closed on the strength of the record that was
  // read, without an answer to the write.
  expect(screen.getByText('Business helper · Has access')).toBeVisible();
});

/** The change arrives, but its answer is lost, and nothing can be read until the next tap. */
const arriveUnseen = (answers: Answers, now: object) => () => {
  answers[RECORD] = () => {
    // The first read puts the new record in place for the one after it, and is itself refused. The
    // order matters: the write fails first, then the read that looks for its result.
    answers[RECORD] = now;
    return refusal(503, 'Busy.');
  };
  return refusal(504, 'Late.');
};

it('sends a corrected address, whoever else was invited meanwhile', async () => {
  const invite = `POST ${BUSINESS}/staff`;
  const answers: Answers = { [RECORD]: record(['staff.view', 'staff.manage']) };
  const { calls } = await open(answers);
  const type = (email: string) => fireEvent.changeText(screen.getByLabelText('Their Marevo Google email'), email);
  await press('Invite someone');
  type('a.stranger@gmail.com');
  const invited = person({ id: 'p9', name: 'A Stranger', status: 'INVITED', tasks: [] });
  // The wrong address was in fact invited, which the screen cannot know yet, as both the write and
  // the read after it fail.
  answers[invite] = arriveUnseen(answers, record(['staff.view', 'staff.manage'], { staff: [person({}), invited] }));
  await press('Send invitation');
  type('okot.charles@gmail.com');
  // The answer is empty: the server says only that it took the invitation.
  answers[invite] = null;
  await press('Send invitation');
  // The screen warns about the earlier invitation and keeps the corrected address in the field, so
  // nothing has to be typed again.
  expect(screen.getByText(/may have gone through/)).toBeVisible();
  expect(screen.getByDisplayValue('okot.charles@gmail.com')).toBeVisible();
  await press('Send invitation');
  expect(screen.queryByText(/may have gone through/)).toBeNull();
  // Three taps on the button make two requests, one for each address: the first invitation is not
  // repeated, and the second does not go out twice.
  expect(calls(invite).map(({ body }) => body.email)).toEqual(['a.stranger@gmail.com', 'okot.charles@gmail.com']);
  expect(screen.getByText('A Stranger')).toBeVisible();
});

it('asks to look again at a person who has changed, not to save', async () => {
  const answers: Answers = { [RECORD]: record(['staff.view', 'staff.manage']) };
  await open(answers);
  await press('Remove access: Charles Okot');
  // The person changes while the question is open, so the removal is still about version 1 and is
  // refused. Nothing was typed here, hence the text asks for a check and does not speak of saving.
  answers[RECORD] = record(['staff.view', 'staff.manage'], { staff: [person({ version: 2 })] });
  answers[`POST ${BUSINESS}/staff/p1`] = refusal(409, 'Changed.');
  await press('Yes, remove access');
  expect(screen.getByText('This has changed meanwhile. Check it before you go on.')).toBeVisible();
});

it('adds a place only with its district and the way there, once, although the list could not be read again', async () => {
  const add = `POST ${BUSINESS}/units`;
  const answers: Answers = { [RECORD]: record(['organization.manage']) };
  const { calls } = await open(answers);
  await press('Add a department, project or place');
  fireEvent.changeText(screen.getByLabelText('Name'), 'Store');
  // Going back does not drop what was typed: the name is not entered again below, yet it is in the
  // request.
  await pressBack();
  await press('Add a department, project or place');
  await press('What are you adding?');
  await press('Location', 'menuitem');
  await press('District or city');
  await press('Gulu (Northern)', 'menuitem');
  // Blanks do not count as directions, so Save must not send anything.
  fireEvent.changeText(screen.getByLabelText('How to find this place'), '  ');
  await press('Save');
  expect(calls(add)).toHaveLength(0);
  fireEvent.changeText(screen.getByLabelText('How to find this place'), 'Behind the bus park');
  // The place is stored, but the list cannot be read afterwards. The accepted write has to be
  // enough to close the editor.
  answers[add] = () => {
    answers[RECORD] = refusal(503, 'Busy.');
    return null;
  };
  await press('Save');
  // Exactly one request, with the district sent as unitId under its id, not its name.
  expect(calls(add).map(({ body }) => body)).toEqual([
    { kind: 'LOCATION', name: 'Store', unitId: 'gulu', address: 'Behind the bus park' },
  ]);
  // The failed read is told beside the list, and the missing name field shows that the editor has
  // closed all the same.
  expect(screen.getByText('Busy.')).toBeVisible();
  expect(screen.queryByLabelText('Name')).toBeNull();
});
