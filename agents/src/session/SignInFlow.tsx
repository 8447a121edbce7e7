import { MarevoAccountFlow, type SessionRecord } from '@marevo/ui';

/** In a file of its own, so that a start with a stored session does not load it. */
export function SignInFlow({ onSignedIn }: { onSignedIn: (session: SessionRecord) => void }) {
  return <MarevoAccountFlow onSignedIn={onSignedIn} />;
}
