import { push } from '@marevo/device';

export type StaffPushState =
  | 'subscribed'
  /** An emulator or a browser. */
  | 'unsupported'
  | 'permission-denied'
  /** Not allowed yet, and the user was not asked. */
  | 'not-asked'
  | 'failed';

/** Stores or removes the phone's push token on the server. */
export type PushTokenAction = (token: string) => Promise<unknown>;

/** Turns work alerts on for this phone. Only with `prompt` may the phone ask the user for permission. */
export async function enableStaffPush(
  register: PushTokenAction,
  { prompt }: { prompt: boolean },
): Promise<StaffPushState> {
  if (!push.isSupported()) return 'unsupported';
  if (!(await push.isPermitted())) {
    if (!prompt) return 'not-asked';
    if (!(await push.askPermission())) return 'permission-denied';
  }
  try {
    const token = await push.token();
    if (!token) return 'failed';
    await register(token);
    // The phone is registered even if its alerts are switched off: once the user switches them on, they come by
    // themselves.
    return (await push.isSilenced()) ? 'permission-denied' : 'subscribed';
  } catch {
    return 'failed';
  }
}

/** Never fails: a sign-out goes on without it. */
export async function disableStaffPush(unregister: PushTokenAction): Promise<void> {
  try {
    if (!push.isSupported() || !(await push.isPermitted())) return;
    const token = await push.token();
    if (token) await unregister(token);
  } catch {
    // The server forgets the token when it next fails to reach this phone.
  }
}
