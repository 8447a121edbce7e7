import { Refusal } from '../server/Refusal';

/** The number in international form, or a refusal that names the field. */
export function phoneNumber(typed: string, field: string): string {
  const digits = typed
    .replace(/[\s()-]/g, '')
    .replace(/^00/, '+')
    .replace(/^(0|256)(?=\d{9}$)/, '+256');
  const form = digits.startsWith('+256') ? /^\+256[1-9]\d{8}$/ : /^\+[1-9]\d{7,14}$/;
  if (form.test(digits)) return digits;
  throw new Refusal(400, 'Enter a valid phone number, for example 0701 234 567.', { field });
}
