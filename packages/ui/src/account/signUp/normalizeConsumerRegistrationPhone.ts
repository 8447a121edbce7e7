/** The number as "+" and digits; null when it can't be one. A number without a country is Ugandan. */
export function normalizeConsumerRegistrationPhone(text: string): string | null {
  const typed = text.replace(/[\s()-]/g, '');
  const number = typed
    .replace(/^0(\d{9})$/, '+256$1')
    .replace(/^256(\d{9})$/, '+256$1')
    .replace(/^00(\d{8,15})$/, '+$1');
  const format = number.startsWith('+256') ? /^\+256[1-9]\d{8}$/ : /^\+[1-9]\d{7,14}$/;
  return format.test(number) ? number : null;
}
