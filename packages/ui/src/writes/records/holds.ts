/** How an entry of the record shows each field that is sent; null for one that it does not show. */
export type ShownIn<Entry, Sent> = { [Field in keyof Required<Sent>]: ((entry: Entry) => unknown) | null };

/**
 * For `isDone`: whether an entry of the record shows all that was sent, however the server writes it. A field without a
 * value was not sent. Each field has to be named in `shown`: otherwise a new one would count as arrived unseen.
 */
export const holds = <Entry, Sent extends object>(
  entry: Entry | null | undefined,
  sent: Sent,
  shown: ShownIn<Entry, Sent>,
): boolean =>
  !!entry &&
  Object.entries(sent).every(([field, value]) => {
    const show = shown[field as keyof Sent];
    return !show || value === undefined || written(show(entry)) === written(value);
  });

const DECIMAL = /^-?\d+(\.\d+)?$/;
const MOMENT = /^\d{4}-\d\d-\d\dT\d\d:\d\d\S*$/;

/**
 * A server may trim a text, write an amount as a number or with cents, a moment in another form, null for what is empty, and a
 * list in another order.
 */
function written(value: unknown): string {
  if (value === null || value === undefined) return '';
  if (Array.isArray(value)) return value.length > 0 ? JSON.stringify(value.map(written).sort()) : '';
  if (typeof value === 'object') {
    const fields = Object.entries(value).map(([name, one]) => [name, written(one)]);
    return JSON.stringify(fields.filter(([, text]) => text !== '').sort());
  }
  const text = String(value).trim();
  if (MOMENT.test(text)) return String(Date.parse(text));
  return DECIMAL.test(text) && !isCode(text) ? String(Number(text)) : text;
}

/** A phone number, or another row of digits that is no amount. */
const isCode = (text: string) => /^-?0\d/.test(text) || text.length > 15;
