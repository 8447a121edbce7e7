import { forgetAgent } from './perAgent';

// In memory only. A screen that waits for an answer compares the token before and after: another one means that
// somebody else has signed in meanwhile, and the answer is dropped.
let token: string | undefined;

export const bearerToken = () => token;

export function holdToken(next: string | undefined): void {
  token = next;
  forgetAgent();
}
