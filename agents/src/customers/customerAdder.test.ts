import { RequestTimeoutError } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { request } from '../session/request';
import { customerAdder } from './customerAdder';

jest.mock('../session/request', () => ({ ...jest.requireActual('../session/request'), request: jest.fn() }));

const typed = { name: ' Amina  Nansubuga', phone: '0772 345 678', address: '' };
const amina = { reference: 'r1', customer: { display_name: 'Amina Nansubuga' }, contact_phone: '+256772345678' };
const sister = { ...amina, reference: 'r2', customer: { display_name: 'Aisha Nansubuga' } };

const lost = new RequestTimeoutError(true);
const refused = new ApiError(409, 'This number is taken.');
const found = { customers: [sister, amina] };
const notFound = { customers: [sister] };

const answer = jest.mocked(request);
const calls = () => answer.mock.calls.map(([path, options]) => `${options?.method ?? 'GET'} ${path.split('?')[0]}`);
const POST = 'POST /agents/customers';
const LIST = 'GET /agents/customers';
const PATCH = 'PATCH /agents/customers/r1';

beforeEach(() => answer.mockReset());

/** Answers in order; each tap on "Save customer" ends as given. */
it.each<[string, unknown[], unknown[], string[]]>([
  ['a lost answer whose work was done', [lost, found], [amina], [POST, LIST]],
  ['an answer that broke off after its headers', [null, found], [amina], [POST, LIST]],
  [
    'a lost call is sent again, after a look',
    [lost, notFound, notFound, amina],
    [lost, amina],
    [POST, LIST, LIST, POST],
  ],
  [
    'one that arrived late is changed, not added',
    [lost, notFound, found, amina],
    [lost, amina],
    [POST, LIST, LIST, PATCH],
  ],
  ['nothing is sent again without a look', [lost, lost, lost], [lost, lost], [POST, LIST, LIST]],
  ['a refusal leaves nothing open', [refused, amina], [refused, amina], [POST, POST]],
])('%s', async (_, answers, outcomes, sent) => {
  for (const one of answers) {
    if (one instanceof Error) answer.mockRejectedValueOnce(one);
    else answer.mockResolvedValueOnce(one);
  }
  const add = customerAdder();
  for (const outcome of outcomes) expect(await add(typed).catch((error: unknown) => error)).toBe(outcome);
  expect(calls()).toEqual(sent);
});
