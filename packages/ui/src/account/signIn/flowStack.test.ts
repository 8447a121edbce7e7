import { FLOW_START, type FlowMove, moveFlow, shownEntry } from './flowStack';

const google = { googleSignupToken: 's1', email: 'sarah@example.com' };
const signUp: FlowMove = { type: 'navigate', name: 'CompleteRegistration', params: { google } };
const link: FlowMove = { type: 'navigate', name: 'ConfirmGoogleLink' };
const toSignIn: FlowMove = { type: 'replace', name: 'SignIn' };

const moved = (moves: FlowMove[], resets = false) =>
  moves.reduce((flow, move) => moveFlow(flow, move, { resets }), FLOW_START);
const names = (moves: FlowMove[], resets = false) => moved(moves, resets).entries.map(({ name }) => name);

it.each<[string, FlowMove[], string[]]>([
  ['a screen that is open already is opened anew', [link, link], ['SignIn', 'ConfirmGoogleLink']],
  ['a former name leads to the sign-in screen', [signUp, { type: 'navigate', name: 'Login' }], ['SignIn']],
  ['a replaced screen leaves those below', [signUp, toSignIn], ['SignIn', 'SignIn']],
  ['back leads to the screen below', [signUp, { type: 'goBack' }], ['SignIn']],
  ['the first screen stays', [{ type: 'goBack' }], ['SignIn']],
])('%s', (_, moves, left) => expect(names(moves)).toEqual(left));

it('forgets the way when it resets at the sign-in screen', () => {
  expect(names([signUp, toSignIn], true)).toEqual(['SignIn']);
});

describe("the phone's back button", () => {
  const back: FlowMove = { type: 'phoneBack' };

  it('leads to a clean sign-in screen, also from a screen that took its place', () => {
    const recovery: FlowMove = { type: 'replace', name: 'SignIn', params: { registrationRecovery: true } };
    expect(moved([recovery, { ...signUp, type: 'replace' }, back], true).entries).toEqual([{ name: 'SignIn' }]);
  });

  it('keeps the sign-up form until it is open again', () => {
    const away = moved([signUp, back, link, toSignIn]);
    expect(away.left?.params).toEqual({ google });
    const again = moveFlow(away, signUp, { resets: false });
    expect([again.left, shownEntry(again).name]).toEqual([undefined, 'CompleteRegistration']);
  });
});
