import type { AccountParams } from '../accountNavValue';

export interface FlowEntry {
  name: string;
  params?: AccountParams;
}

export interface FlowStack {
  /** Only the last one is shown; never empty. */
  entries: FlowEntry[];
  /** The sign-up form that the user left by the phone's back button. It waits with all that was typed. */
  left?: FlowEntry;
}

export type FlowMove =
  | { type: 'navigate'; name: string; params?: AccountParams }
  | { type: 'replace'; name: string; params?: AccountParams }
  | { type: 'goBack' }
  | { type: 'phoneBack' };

const START: FlowEntry = { name: 'SignIn' };
export const FLOW_START: FlowStack = { entries: [START] };

/** Screens of the time before Google became the only way in. */
const FORMER_NAMES = ['Welcome', 'Login', 'SignupDetails', 'SignupContact', 'ForgotPassword'];

const isForm = ({ name }: FlowEntry) => name === 'CompleteRegistration';
export const shownEntry = ({ entries }: FlowStack): FlowEntry => entries.at(-1) ?? START;

/** With `resets`, a `replace` that leads to the sign-in screen forgets the screens before it. */
export function moveFlow(flow: FlowStack, move: FlowMove, { resets }: { resets: boolean }): FlowStack {
  const shown = shownEntry(flow);
  const entries = nextEntries(flow.entries, move, resets);
  const left = move.type === 'phoneBack' && isForm(shown) ? shown : flow.left;
  return isForm(shownEntry({ entries })) ? { entries } : { entries, left };
}

function nextEntries(entries: FlowEntry[], move: FlowMove, resets: boolean): FlowEntry[] {
  const before = entries.slice(0, -1);
  if (move.type === 'phoneBack') return [START];
  if (move.type === 'goBack') return before.length > 0 ? before : entries;

  const name = FORMER_NAMES.includes(move.name) ? START.name : move.name;
  const entry = { name, params: move.params };
  if (move.type === 'replace') return resets && name === START.name ? [entry] : [...before, entry];
  const same = entries.findIndex((one) => one.name === name);
  return [...(same < 0 ? entries : entries.slice(0, same)), entry];
}
