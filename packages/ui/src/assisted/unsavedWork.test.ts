import { giveUpUnsavedWork, hasUnsavedWork, warnIfLeftDuring } from './unsavedWork';

it('asks nobody about a tap that was given up with the last customer', () => {
  void warnIfLeftDuring(new Promise(() => undefined));
  expect(hasUnsavedWork()).toBe(true);
  giveUpUnsavedWork();
  expect(hasUnsavedWork()).toBe(false);
});
