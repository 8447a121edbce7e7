/*
 * Drives both visit pickers through their buttons, with the phone's clock set to a time in Uganda,
 * and checks which times they offer and what they hand to `onChoose`. Expected results are in UTC,
 * three hours behind the times on the buttons. Each test sets the clock before it renders, since
 * the days and hours on offer depend on it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { MotorVisitPicker } from './MotorVisitPicker';
import { SimpleMotorVisitPicker } from './SimpleMotorVisitPicker';

/** Sets the phone to this time of a clock in Uganda. */
const setClock = (time: string) => jest.setSystemTime(new Date(`2026-03-05T${time}:00+03:00`));
const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const has = (name: string) => screen.queryByRole('button', { name }) !== null;

// `jest.setSystemTime` works only while fake timers are on.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('offers only times that are still ahead, also when they pass while they stand there', () => {
  setClock('16:20');
  const onChoose = jest.fn();
  render(<SimpleMotorVisitPicker onChoose={onChoose} />);
  tap('Today');
  // At 16:20 the 4:00 PM button stays, because 4:30 and 4:45 are still ahead.
  expect(['3:00 PM', '4:00 PM', '6:00 PM', '7:00 PM'].map(has)).toEqual([false, true, true, false]);
  tap('Other times');
  expect(has('7:00 PM')).toBe(true);
  tap('4:00 PM');
  expect(['4:15 PM', '4:30 PM', '4:45 PM'].map(has)).toEqual([false, true, true]);
  expect(screen.getByText('Thu, 5 Mar 2026, 4:30 PM (Uganda time)')).toBeOnTheScreen();

  // A time must lie after the present moment, so at exactly 16:30 the chosen 4:30 PM no longer
  // counts.
  setClock('16:30');
  tap('Send request');
  expect(onChoose).not.toHaveBeenCalled();
  expect(has('4:30 PM')).toBe(false);
  tap('4:45 PM');
  tap('Send request');
  expect(onChoose).toHaveBeenCalledWith('2026-03-05T13:45:00.000Z');
});

it('leads through a year, a week at a time', () => {
  setClock('09:00');
  render(<SimpleMotorVisitPicker onChoose={jest.fn()} />);
  expect(has('Earlier days')).toBe(false);
  // After 51 steps the week starts 357 days ahead, and its seventh day is six days later.
  for (let week = 0; week < 51; week++) tap('More days');
  expect(has('More days')).toBe(false);
  // The day 363 days ahead.
  expect(has('Wed, 3 Mar')).toBe(true);
});

it('takes any day of the calendar, and no other', () => {
  setClock('10:00');
  const onChoose = jest.fn();
  render(<MotorVisitPicker onChoose={onChoose} />);
  const other = ' The other participant must confirm.';
  expect(screen.getByText(`Choose a future date and time.${other}`)).toBeOnTheScreen();
  expect(['Tomorrow', 'Sat, 7 Mar'].map(has)).toEqual([true, true]);
  tap('Another date');
  screen.getByText('Such as 2026-03-05');
  const type = (day: string) => fireEvent.changeText(screen.getByLabelText('Date (YYYY-MM-DD)'), day);
  // In turn: a day that doesn't exist, one without leading zeros, and yesterday.
  for (const wrong of ['2027-02-30', '2027-2-3', '2026-03-04']) {
    type(wrong);
    tap('Request visit');
  }
  expect(onChoose).not.toHaveBeenCalled();
  // The same date format in Arabic-Indic digits, for 2029-02-03.
  type('٢٠٢٩-٠٢-٠٣');
  tap('10:45');
  expect(screen.getByText(`2029-02-03 10:45 (Uganda time)${other}`)).toBeOnTheScreen();
  tap('Request visit');
  expect(onChoose).toHaveBeenCalledWith('2029-02-03T07:45:00.000Z');
});

it.each([
  ['the hour', '2026-03-08T16:30:00+03:00', '15:00', '2026-03-08T12:00:00.000Z'],
  ['the hour, weeks ahead', '2026-04-20T16:30:00+03:00', '15:00', '2026-04-20T12:00:00.000Z'],
  ['the day', '2026-03-08T19:30:00+03:00', 'Tomorrow', '2026-03-06T16:30:00.000Z'],
  ['a day that has passed', '2026-03-01T16:30:00+03:00', 'Today', '2026-03-05T13:30:00.000Z'],
])('moves a visit by what is changed alone: %s', (_, movedFrom, name, startsAt) => {
  setClock('10:00');
  const onChoose = jest.fn();
  render(<MotorVisitPicker movedFrom={movedFrom} onChoose={onChoose} />);
  // Pressed before anything has changed: a call with the old time would show up as a second entry
  // in the set below.
  tap('Request visit');
  tap(name);
  tap('Request visit');
  // A visit is never moved to the time that it has already.
  expect([...new Set(onChoose.mock.calls.flat())]).toEqual([startsAt]);
});

it('moves no visit to a vehicle to the time at which it is', () => {
  setClock('10:00');
  const onChoose = jest.fn();
  render(<SimpleMotorVisitPicker movedFrom="2026-03-06T09:00:00+03:00" onChoose={onChoose} />);
  // These picks lead back to 9:00 on 6 March, the time the visit already has.
  for (const name of ['Tomorrow', '9:00 AM', 'Send request']) tap(name);
  expect(onChoose).not.toHaveBeenCalled();
  screen.getByText('Choose another day or time.');
  for (const name of ['9:15 AM', 'Send request']) tap(name);
  expect(onChoose).toHaveBeenCalledWith('2026-03-06T06:15:00.000Z');
});
