import { RequestTimeoutError } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { recordWork } from '@marevo/ui/writes';
import { request } from '../session/request';
import { customerWrite } from './customerWrite';

jest.mock('../session/request', () => ({ ...jest.requireActual('../session/request'), request: jest.fn() }));

const typed = { name: ' Amina  Nansubuga', phone: '0772 345 678', address: '' };
const corrected = { ...typed, phone: '0772 345 679' };
const next = { ...typed, name: 'Grace', phone: '0772 999 111' };
const amina = { reference: 'r1', customer: { display_name: 'Amina Nansubuga' }, contact_phone: '+256772345678' };
const sister = { ...amina, reference: 'r2', customer: { display_name: 'Aisha Nansubuga' } };

const lost = new RequestTimeoutError(true);
const refused = new ApiError(409, 'This number is taken.');
const found = { customers: [sister, amina] };
const notFound = { customers: [sister] };

const POST = 'POST /agents/customers';
const LIST = 'GET /agents/customers?q=772345678';
const PATCH = 'PATCH /agents/customers/r1';

function answerWith(answers: unknown[]) {
  const answer = jest.mocked(request).mockReset();
  for (const one of answers) {
    if (one instanceof Error) answer.mockRejectedValueOnce(one);
    else answer.mockResolvedValueOnce(one);
  }
  return () => answer.mock.calls.map(([path, options]) => `${options?.method ?? 'GET'} ${path}`);
}

/**
 * The server's answers in order; what was typed at each tap on "Save customer", and whether it was saved; the calls.
 */
it.each<[string, unknown[], [typeof typed, boolean][], string[]]>([
  ['a lost answer whose work was done', [lost, found], [[typed, true]], [POST, LIST]],
  ['an answer that broke off after its headers', [null, found], [[typed, true]], [POST, LIST]],
  [
    'a lost call is sent again, after a look',
    [lost, notFound, notFound, amina, found],
    [
      [typed, false],
      [typed, true],
    ],
    [POST, LIST, LIST, POST, LIST],
  ],
  [
    'one that arrived late is changed, not added',
    [lost, notFound, found, amina, found],
    [
      [typed, false],
      [corrected, true],
    ],
    [POST, LIST, LIST, PATCH, LIST.replace('678', '679')],
  ],
  [
    'the next customer, typed over one that arrived late, is added',
    [lost, notFound, found, sister, found],
    [
      [typed, false],
      [next, true],
    ],
    [POST, LIST, LIST, POST, LIST.replace('345678', '999111')],
  ],
  [
    'nothing is sent again without a look',
    [lost, lost, lost],
    [
      [typed, false],
      [typed, false],
    ],
    [POST, LIST, LIST],
  ],
  [
    'a refusal leaves nothing open',
    [refused, found, amina, found],
    [
      [typed, false],
      [typed, true],
    ],
    [POST, LIST, POST, LIST],
  ],
])('%s', async (name, answers, taps, calls) => {
  const sent = answerWith(answers);
  const { write } = recordWork(name);
  for (const [details, isSaved] of taps) expect(await write(customerWrite(details))).toBe(isSaved);
  expect(sent()).toEqual(calls);
});

it('never turns a customer whose form was cancelled into another one with the same number', async () => {
  const sent = answerWith([lost, lost, sister, found]);
  const { write } = recordWork('cancelled');
  let giveUp: () => void = () => undefined;
  const note = (onGiveUp: () => void) => {
    giveUp = onGiveUp;
    return { arrive: () => true };
  };
  expect(await write({ ...customerWrite(typed), form: { note } })).toBe(false);
  giveUp();
  expect(await write(customerWrite({ ...typed, name: 'Aisha Nansubuga' }))).toBe(true);
  expect(sent()).toEqual([POST, LIST, POST, LIST]);
});

it('takes no number of another country for the corrected one after a lost call', async () => {
  answerWith([lost, found, found, amina, { customers: [{ ...amina, contact_phone: '+254772345678' }] }]);
  const { write } = recordWork('another country');
  const abroad = { ...typed, phone: '+254 772 345 678' };
  expect(await write(customerWrite(abroad, amina))).toBe(false);
  expect(await write(customerWrite(abroad, amina))).toBe(true);
});
