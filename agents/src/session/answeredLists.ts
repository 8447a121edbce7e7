/** The lists that only this client reads. No other kind of field has one of these names and may be null. */
export const ANSWERED_LISTS: ReadonlySet<string> = new Set([
  'agents',
  'applications',
  'customers',
  'delivery_states',
  'master',
  'refund_states',
  'territories',
]);
