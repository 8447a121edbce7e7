import * as phone from './index';
import * as fakes from './testing';

it('has a fake for every name of the phone', () => {
  expect(Object.keys(fakes)).toEqual(expect.arrayContaining(Object.keys(phone)));
});
