/*
 * Runs both admission screens against a small server kept in the variables below. Every fetch goes
 * through a mock that lets the answer function change the applications, log the writes and check
 * versions, or makes the call fail before or after that. The tests open the screens, type and tap,
 * then look at what is drawn and at which writes arrived. The query cache and the token are the
 * app's own and outlive a test, so both are set anew before each.
 */
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import type { AgentApplication } from '../standing/AgentMe';
import { agentsMeQuery } from '../standing/agentsMeQuery';
import { Admission } from './Admission';
import { QuickAdmission } from './QuickAdmission';

/** A server that keeps versions; a call in `lost` is done, but not answered, and one in `cut` doesn't arrive. */
let applications: AgentApplication[];
/**
 * Holds the writes that arrived, in their order, including those that were then refused.
 */
let writes: [path: string, body: unknown][];
let lost: string[];
let cut: string[];

/**
 * A returned string is a refusal, which the fetch mock sends as status 409 with that message.
 * Anything else goes out as JSON with status 200.
 */
function answer(method: string, path: string, body: { version?: number; details?: AgentApplication['details'] }) {
  if (path === '/agents/me') return { applications, commerce: null, master: [] };
  if (path.startsWith('/agents/wards'))
    return [{ ward_id: 'w1', name: 'Bukoto', city: { city_id: 'c1', name: 'Kampala' } }];
  // Other reads, such as that of the cities, get an empty list. What passes this line is a write.
  if (method === 'GET') return [];
  writes.push([path, body]);
  const workspace = path.includes('MASTER') ? 'MASTER' : 'COMMERCE';
  const held = applications.find((one) => one.workspace === workspace);
  // A master write must name the version held, or null while there is none. If 2 is held, a body
  // with 1 is refused and the application stays as it was. Commerce requests carry no version and
  // skip this check.
  if (workspace === 'MASTER' && body.version !== (held?.version ?? null)) return 'This was changed meanwhile.';
  // A first write starts from version 0 and no details, so it is stored as version 1.
  const { details = {}, version = 0 } = held ?? {};
  const status = path.endsWith('/submit') ? 'SUBMITTED' : 'DRAFT';
  // A submit brings no details and keeps those held. The version rises with each accepted write,
  // so a save and a submit after version 2 give 3 and then 4.
  applications = [{ workspace, status, details: body.details ?? details, version: version + 1 }];
  return applications[0];
}

function Screens() {
  // Both screens get their application from this one query, so a change to its cached answer is
  // drawn in them.
  const { data: me } = useQuery(agentsMeQuery);
  const application = (workspace: string) => me?.applications.find((one) => one.workspace === workspace);
  if (!me) return null;
  return (
    <>
      <QuickAdmission application={application('COMMERCE')} />
      <Admission application={application('MASTER')} />
    </>
  );
}

/**
 * Time stands still under the fake timers, so whatever waits needs these steps.
 */
const settle = async () => {
  // Twice: what arrives in the first turn is drawn at its end, and may read more.
  for (let turn = 0; turn < 2; turn++) await act(() => jest.advanceTimersByTimeAsync(10));
};
const tap = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};
const open = async () => {
  render(
    <QueryClientProvider client={queryCache}>
      <Screens />
    </QueryClientProvider>,
  );
  await settle();
};

beforeEach(() => {
  jest.useFakeTimers();
  [applications, writes, lost, cut] = [[], [], [], []];
  queryCache.clear();
  setBearerToken('t1');
  setBaseUrl('https://api.test');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    const path = String(url).replace('https://api.test', '');
    // Fails before the server has seen the call, so nothing is changed or logged.
    if (cut.includes(path)) throw new TypeError('Network request failed');
    const answered = answer(options?.method ?? 'GET', path, JSON.parse(String(options?.body ?? '{}')));
    // Fails with the same error, but after the server has done its work. The app can't tell the
    // two apart by the error alone.
    if (lost.includes(path)) throw new TypeError('Network request failed');
    const refused = typeof answered === 'string';
    return new Response(JSON.stringify(refused ? { message: answered } : answered), { status: refused ? 409 : 200 });
  });
});

const SUBMIT = '/agents/applications/COMMERCE/submit';

it('asks for approval once, although the answer and the reading after it are lost', async () => {
  await open();
  fireEvent.changeText(screen.getByLabelText('Invitation code (optional)'), ' nakato 24');
  // The field keeps the text as typed: some phones double letters if it changes under the keyboard.
  expect(screen.getByDisplayValue(' nakato 24')).toBeOnTheScreen();
  // The request is done but not answered, and the reading that could tell so is cut as well.
  [lost, cut] = [[SUBMIT], ['/agents/me']];
  await tap('Request approval');
  expect(screen.getByRole('alert')).toHaveTextContent(/It may have gone through/);
  // While the reading stays cut, a second tap learns nothing new: the doubt remains and nothing is
  // sent again.
  await tap('Request approval');
  expect(screen.getByRole('alert')).toHaveTextContent(/It may have gone through/);
  // Now the reading arrives and shows the request as submitted, which settles the doubt without
  // another write.
  cut = [];
  await tap('Request approval');
  expect(screen.getByText('Waiting for approval')).toBeOnTheScreen();
  expect(screen.queryByRole('alert')).toBeNull();
  // Three taps led to one write, with the code's blanks removed and its letters raised.
  expect(writes).toEqual([[SUBMIT, { response: '', invitationCode: 'NAKATO24' }]]);
});

it('shows at once what the server has taken', async () => {
  await open();
  // With the reading cut, the new standing can come only from the answer to the write.
  cut = ['/agents/me'];
  await tap('Request approval');
  expect(screen.getByText('Waiting for approval')).toBeOnTheScreen();
});

it('answers a returned request only with a response', async () => {
  applications = [{ workspace: 'COMMERCE', status: 'RETURNED', details: { invitationCode: 'OKELLO24' }, version: 2 }];
  await open();
  // The request brought its own code, so the field is locked and the same code goes back with the
  // response.
  expect(screen.getByLabelText('Invitation code (optional)')).toHaveProp('editable', false);
  const field = screen.getByLabelText('Your response');
  // Blanks alone are no response, so the button must stay disabled.
  fireEvent.changeText(field, '  ');
  expect(screen.getByRole('button', { name: 'Resubmit request' })).toBeDisabled();
  fireEvent.changeText(field, 'In Kampala');
  await tap('Resubmit request');
  expect(writes).toEqual([[SUBMIT, { response: 'In Kampala', invitationCode: 'OKELLO24' }]]);
});

it('names the wards of an application that came back', async () => {
  // Only the ward's id is held here, so a button with its name proves that the name was looked up.
  applications = [{ workspace: 'MASTER', status: 'RETURNED', details: { cityId: 'c1', wardIds: ['w1'] }, version: 2 }];
  await open();
  await tap('Remove Bukoto · Kampala');
  screen.getByText('0 wards selected');
});

it('says no more what was missing once an application was sent again, but what comes next', async () => {
  applications = [{ workspace: 'MASTER', status: 'SUBMITTED', details: {}, review_note: 'Which city?', version: 3 }];
  await open();
  // Matches the whole text, so a note left beside the status, as in 'submitted · Which city?',
  // would fail here.
  screen.getByText('submitted');
  screen.getByText(/^Marevo checks it\./);
});

it.each(['SUSPENDED', 'REVOKED'])('invites nobody who is %s to become an agent', (membershipStatus) => {
  // Rendered without Screens, because the status comes in as a prop and the test server has no
  // membership to give.
  render(<QuickAdmission membershipStatus={membershipStatus} />, {
    wrapper: ({ children }) => <QueryClientProvider client={queryCache}>{children}</QueryClientProvider>,
  });
  screen.getByText(/^Your Agent (account is suspended|access has been revoked)/);
  expect(screen.queryByText(/Become a Marevo Agent|Earn money/)).toBeNull();
});

it('submits nothing for somebody who has signed in meanwhile', async () => {
  await open();
  // Pressed without the tap helper, which would wait until all is done. The token has to change
  // while the save is still under way; the save then arrives, but no submit may follow.
  fireEvent.press(screen.getByRole('button', { name: 'Submit for review' }));
  setBearerToken('t2');
  await settle();
  expect(writes.map(([path]) => path)).toEqual(['/agents/applications/MASTER']);
});

it('keeps a half-filled master application while the agent is signed in', async () => {
  const name = () => screen.getByLabelText('Registered business name');
  await open();
  fireEvent.changeText(name(), 'Akello');
  // The form leaves the screen with its text unsaved, and opening it again must bring the text
  // back.
  screen.unmount();
  await open();
  expect(name()).toHaveProp('value', 'Akello');
  screen.unmount();
  // With another token, nothing that the first agent typed may show.
  setBearerToken('t2');
  await open();
  expect(name()).toHaveProp('value', '');
});

it('saves and submits a master application, and offers what was changed elsewhere', async () => {
  await open();
  const name = () => screen.getByLabelText('Registered business name');
  fireEvent.changeText(name(), 'Akello');
  await tap('Save draft');
  expect(screen.getByText('These details are saved.')).toBeOnTheScreen();

  // Somebody else saves version 2 on the server, while the form still builds on version 1.
  applications = applications.map((one) => ({ ...one, details: { legalName: 'Akello & Sons' }, version: 2 }));
  fireEvent.changeText(name(), 'Akello Ltd');
  await tap('Submit for review');
  expect(screen.getByText('This was changed meanwhile.')).toBeOnTheScreen();
  // The refusal alone doesn't end it: the newer name is known by now, and submitting waits for a
  // choice.
  expect(screen.getByRole('button', { name: 'Submit for review' })).toBeDisabled();
  await tap('Use the newer details');
  expect(name()).toHaveProp('value', 'Akello & Sons');

  // The submit takes effect but its answer is lost. The application is then found as submitted, so
  // no alert is left.
  lost = ['/agents/applications/MASTER/submit'];
  await tap('Submit for review');
  expect(screen.getByText('submitted')).toBeOnTheScreen();
  expect(screen.queryByRole('alert')).toBeNull();
  // The first draft names no version. The save from 1 is the refused one, and no submit follows
  // it. After the newer details were taken the save names 2, and the version 3 that it returns is
  // the one submitted.
  expect(writes.map(([path, body]) => [path.split('/').at(-1), (body as { version: unknown }).version])).toEqual([
    ['MASTER', null],
    ['MASTER', 1],
    ['MASTER', 2],
    ['submit', 3],
  ]);
});
