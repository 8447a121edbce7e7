import { formQuery, path, query } from './path';

it('puts an id into one segment', () => {
  expect(path`/consumer/orders/${'o-1'}/pay`).toBe('/consumer/orders/o-1/pay');
  expect(path`/consumer/orders/${'a/b?c%'}`).toBe('/consumer/orders/a%2Fb%3Fc%25');
  for (const id of ['.', '..']) expect(() => path`/consumer/orders/${id}/pay`).toThrow('This link is not valid');
});

it('leaves out what is not given', () => {
  expect(query({ q: 'red & blue', after: '', limit: 0, city: undefined })).toBe('?q=red%20%26%20blue&limit=0');
  expect(query({ q: null })).toBe('');
  expect(query({ city: 'Jinja' }, { q: '' })).toBe('?q=&city=Jinja');
});

it('writes a query as a form does', () => {
  const text = "rice & beans (2 kg)! ~50% *'é\ud83c";
  expect(formQuery({ q: text, after: '' })).toBe(`?${new URLSearchParams({ q: text })}`);
  expect(query({ q: '\ud83c' })).toBe('?q=%EF%BF%BD');
});
