/**
 * Plays the server for the steps that ask for a code: after a short wait, the end of the path and
 * then the code decide the answer. Refusals are errors with `status` and `body`, the shape that
 * `call` in openSandboxWorld throws.
 */
const refusal = (status: number, message: string) => Object.assign(new Error(message), { status, body: null });

/** Answers code steps: 111111 is wrong, 222222 comes too late, any other code signs in. */
export async function answerCodes(path: string, { body }: { body?: unknown } = {}): Promise<unknown> {
  await new Promise((resolve) => setTimeout(resolve, 800));
  // Comes before the body is read, because a request without a body would fail there.
  if (path.endsWith('/resend')) return { resendAfterSeconds: 60 };
  const { code } = body as { code: string };
  if (code === '111111') throw refusal(400, 'That code is not right. Check it and try again.');
  if (code === '222222') throw refusal(410, 'This step has expired. Start again.');
  return { token: 'sample', actor: { type: 'MAREVO_AGENT', id: 'agent-1' }, expiresAt: '2100-01-01T00:00:00Z' };
}
