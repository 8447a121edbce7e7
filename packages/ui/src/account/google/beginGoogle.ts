import type { AppKey } from '../appKey';
import { googleReturnUri, openGooglePage } from './googleReturnLinks';
import { type GooglePurpose, savePending } from './pendingGoogleSignIn';

/** Posts to a path under "/auth/marevo". */
export type GooglePost = <Answer>(path: string, body: unknown) => Promise<Answer>;

/** The server did its part, but this device can't send the user to Google's page. */
export class GooglePreparationError extends Error {
  override name = 'GooglePreparationError';

  constructor() {
    super('Could not prepare Google sign-in on this device. Try again.');
  }
}

/** Sends the user to Google's page in the browser. They come back by a link, see `useGoogleReturn`. */
export async function beginGoogle(
  post: GooglePost,
  app: AppKey,
  purpose: GooglePurpose,
  extraFields: Record<string, unknown> = {},
): Promise<void> {
  const path = purpose === 'LINK' ? '/security/google/link' : '/google/start';
  const body = { ...extraFields, app, returnUri: googleReturnUri(app) };
  const { finishToken, authorizationUrl } = await post<{ finishToken: string; authorizationUrl: string }>(path, body);
  if (!(await savePending(app, { finishToken, purpose }))) throw new GooglePreparationError();
  try {
    await openGooglePage(authorizationUrl);
  } catch {
    throw new GooglePreparationError();
  }
}
