/** A time as the phone's own clock shows it: "14:05" or "2:05 pm". For what is read beside that clock, such as an expiry. */
export const phoneTime = (date: string): string =>
  new Date(date).toLocaleTimeString([], { hour: 'numeric', minute: '2-digit' });

/** A time by the phone's own clock in the form of `formatTime`: always "14:05". */
export const phoneClock = (date: string | number): string => new Date(date).toTimeString().slice(0, 5);
