import { NoReasonError } from '../../network/ApiError';
import {
  NetworkUnavailableError,
  OfflineAuthoritativeActionError,
  RequestTimeoutError,
} from '../../network/networkErrors';
import type { AppKey } from '../appKey';
import type { RegistrationDetails } from './registrationDetails';
import { signUpFailure } from './signUpFailure';
import { changeSignUp, newSignUp, type SignUpChange } from './signUpState';

const google = { googleSignupToken: 'g1', email: 'sarah@example.com', fullName: 'Sarah Namutebi' };
const sent: RegistrationDetails = {
  fullName: 'Sarah Nakato',
  dateOfBirth: '2001-04-09',
  phoneNumber: '+256701234567',
  region: 'CENTRAL',
  administrativeUnitId: 'wakiso',
};
const errors = { fullName: 'Name?', region: 'Region?', administrativeUnitId: 'District?' };
const after = (changes: SignUpChange[], strict = false) =>
  changes.reduce((state, change) => changeSignUp(state, change, strict), newSignUp(google, sent));

it('takes a draft up as it was chosen', () => {
  expect(after([]).fields).toEqual({
    ...sent,
    dateOfBirth: { day: '9', month: '4', year: '2001' },
    invitationCode: '',
  });
});

it.each<[string, SignUpChange, boolean, object, object]>([
  ['a typed name', { type: 'typed', field: 'fullName', text: 'S' }, false, { fullName: 'S' }, { fullName: undefined }],
  [
    'another region',
    { type: 'regionChosen', region: 'EASTERN' },
    true,
    { region: 'EASTERN', administrativeUnitId: '' },
    { region: undefined, administrativeUnitId: undefined },
  ],
  ['the same region', { type: 'regionChosen', region: 'CENTRAL' }, true, {}, {}],
  [
    'the same region, plain',
    { type: 'regionChosen', region: 'CENTRAL' },
    false,
    { administrativeUnitId: '' },
    { region: undefined, administrativeUnitId: undefined },
  ],
])('%s', (_, change, strict, fields, mended) => {
  const before = after([{ type: 'refused', errors }], strict);
  const state = changeSignUp(before, change, strict);
  expect(state.fields).toEqual({ ...before.fields, ...fields });
  expect(state.errors).toEqual({ ...errors, ...mended });
});

it('is closed while it is sent and until Google has been passed again', () => {
  const typed: SignUpChange = { type: 'typed', field: 'phoneNumber', text: '0' };
  const expired: SignUpChange = { type: 'failed', problem: { text: 'Expired', recovery: sent } };
  const samePass: SignUpChange = { type: 'googlePassed', google };
  const closed = after([{ type: 'sent' }, typed, expired, typed, samePass, typed]);
  expect([closed.fields.phoneNumber, closed.problem?.text]).toEqual(['+256701234567', 'Expired']);

  const newPass: SignUpChange = { type: 'googlePassed', google: { ...google, googleSignupToken: 'g2' } };
  const open = [newPass, typed].reduce((state, change) => changeSignUp(state, change, false), closed);
  expect([open.fields.fullName, open.fields.phoneNumber, open.problem]).toEqual(['Sarah Nakato', '0', undefined]);
});

const answer = (status: number, body = {}) => Object.assign(new Error('No.'), { status, body });

it.each<[string, AppKey, Error, string, boolean]>([
  ['a refusal', 'MAREVO_AGENT', answer(400), 'No.', false],
  ['a refusal', 'CUSTOMER', answer(400), 'No.', false],
  ['an expired pass', 'MAREVO_AGENT', answer(410), 'This registration has expired.', true],
  ['an expired pass', 'CUSTOMER', answer(410), 'We could not confirm', true],
  ['no answer', 'MAREVO_AGENT', new NetworkUnavailableError(), 'You seem to be offline.', false],
  ['a lost answer', 'MAREVO_AGENT', new RequestTimeoutError(true), 'We could not confirm', true],
  ['a broken gateway', 'MAREVO_AGENT', new NoReasonError(502, true), 'We could not confirm', true],
  ['no answer', 'CUSTOMER', new NetworkUnavailableError(), 'We could not confirm', true],
  ['nothing sent', 'CUSTOMER', new OfflineAuthoritativeActionError(), 'No internet connection.', false],
])('%s in %s', (_, app, error, text, recovers) => {
  expect(signUpFailure(error, app, sent)).toEqual({
    type: 'failed',
    problem: { text: expect.stringContaining(text), ...(recovers && { recovery: sent }) },
  });
});

it('shows a refusal at the field that the server names', () => {
  const refused = { type: 'refused', errors: { phoneNumber: 'No.' } };
  expect(signUpFailure(answer(409, { field: 'phoneNumber' }), 'CUSTOMER', sent)).toEqual(refused);
  expect(signUpFailure(answer(409, { field: 'toString' }), 'CUSTOMER', sent).type).toBe('failed');
});
