/*
 * Puts the real Google button into three situations: a server that can't be reached, one that
 * never answers, and a disabled button. The local Button wraps it, keeps the last error in state
 * and shows it above. Samples differ just in the props that they pass through.
 */
import { ContinueWithGoogle, InlineAlert } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import { Sample } from '../../frame/Sample';

type Post = ComponentProps<typeof ContinueWithGoogle>['post'];

/**
 * Rejects with a TypeError, as fetch does when no connection can be made, so the button meets a
 * network failure and not an answer of the server.
 */
const unreachable: Post = async () => {
  throw new TypeError('Failed to fetch');
};
/**
 * Never settles, so the button stays in its waiting state until the page is left.
 */
const silent: Post = () => new Promise(() => undefined);

/**
 * The rest of the props is spread last, so a sample can override any default set here, the
 * handlers included.
 */
function Button({ post = unreachable, ...rest }: Partial<ComponentProps<typeof ContinueWithGoogle>>) {
  const [error, setError] = useState<string>();
  return (
    <>
      {error && <InlineAlert tone="alert">{error}</InlineAlert>}
      <ContinueWithGoogle app="MAREVO_AGENT" post={post} onResult={() => undefined} onError={setError} {...rest} />
    </>
  );
}

export function Page() {
  return (
    <>
      <Sample name="The server can't be reached">
        <Button />
      </Sample>
      <Sample name="The server does not answer: the button spins after a tap">
        <Button post={silent} label="Continue with your Google account to open Marevo Agents on this phone" />
      </Sample>
      <Sample name="Disabled">
        <Button disabled />
      </Sample>
    </>
  );
}
