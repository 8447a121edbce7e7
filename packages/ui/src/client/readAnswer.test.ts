import { withoutDoubt } from '../writes/answers/doubt';
import { type AnswerRules, readAnswer } from './readAnswer';

const RULES: AnswerRules = {
  reasonIn: 'error',
  refusedText: (status) => `Refused with ${status}.`,
  unreadableText: 'Not readable.',
};
const read = (method: string, status: number, text: string, rules = RULES) =>
  readAnswer({ res: { ok: status < 300, status }, text }, method, rules);

const COULD_NOT = 'Marevo could not answer.';
const MAY_HAVE = `${COULD_NOT} It may have gone through: check the status before you try again.`;

it.each<[string, string, number, string, unknown]>([
  ['data', 'POST', 201, '{"id":1}', { id: 1 }],
  ['an empty text', 'POST', 200, '', null],
  ['a read that nobody could answer', 'GET', 503, '<html>', 'Refused with 503.'],
  ['a read of a gateway page', 'GET', 200, '<html>', 'Not readable.'],
  ['a refusal with a reason', 'POST', 409, '{"error":"Sold out."}', 'Sold out.'],
  ['a refusal without one', 'POST', 404, '{"error":""}', 'Refused with 404.'],
  ['a file that is too large for the gateway', 'POST', 413, '<html>', 'This file is too large. Choose a smaller one.'],
  ['a fault that the server explains', 'POST', 503, '{"error":"Payments are closed."}', 'Payments are closed.'],
  ['a write that met a fault', 'POST', 504, '<html>', MAY_HAVE],
  ['a write that took too long for the gateway', 'PUT', 408, '', MAY_HAVE],
  ['a write with a gateway page as its answer', 'DELETE', 200, '<html>', MAY_HAVE],
])('takes %s', (_, method, status, text, outcome) => {
  const { data, error } = read(method, status, text);
  expect(error ? [error.status, error.message] : data).toEqual(error ? [status, outcome] : outcome);
});

it('warns of a second try only while the first is in doubt', () => {
  const { error } = read('POST', 503, '{"code":"X"}');
  expect(withoutDoubt(error)).toMatchObject({ status: 503, message: `${COULD_NOT} Try again.`, body: { code: 'X' } });
});

it('can insist on JSON', () => {
  const rules = { ...RULES, needsJson: true, unreadableStatus: 502 };
  for (const [status, text] of [
    [204, ''],
    [404, '<html>'],
  ] as const) {
    expect(read('GET', status, text, rules).error).toMatchObject({ status: 502, message: 'Not readable.' });
  }
});
