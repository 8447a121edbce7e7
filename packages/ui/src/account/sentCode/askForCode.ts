import { mayBeOnItsWay } from './mayBeOnItsWay';

export interface SentCode {
  to: string;
  /** Nobody knows whether it went out. */
  isInDoubt?: boolean;
  /** From this time on (ms) a new one may be asked for. */
  resendAt: number;
}

interface CodeRequest {
  to: string;
  send: (to: string) => Promise<{ resendAfterSeconds: number }>;
  /** Opens the field in which the user enters the code. */
  expect: (code: SentCode) => void;
}

/**
 * Has a code sent to an address. If only the answer is lost, the code may be on its way all the same: the call fails,
 * but the field for the code opens.
 */
export async function askForCode({ to, send, expect }: CodeRequest): Promise<void> {
  const mayCome = mayBeOnItsWay();
  try {
    const { resendAfterSeconds } = await send(to);
    expect({ to, resendAt: Date.now() + resendAfterSeconds * 1000 });
  } catch (failure) {
    if (mayCome(failure)) expect({ to, resendAt: Date.now(), isInDoubt: true });
    throw failure;
  }
}
