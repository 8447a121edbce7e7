import { InlineAlert, IntoView } from '@marevo/ui';

/** Why the last tap came to nothing. */
export const FailureNote = ({ text }: { text?: string }) =>
  text ? (
    <IntoView key={text}>
      <InlineAlert tone="alert">{text}</InlineAlert>
    </IntoView>
  ) : null;
