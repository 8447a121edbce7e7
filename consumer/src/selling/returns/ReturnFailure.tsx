import { InlineAlert, IntoView } from '@marevo/ui';

/** Why the last thing done about a case did not go through. */
export const ReturnFailure = ({ text }: { text?: string }) =>
  text && (
    <IntoView key={text}>
      <InlineAlert tone="alert">{`${text} Refresh the return before trying again.`}</InlineAlert>
    </IntoView>
  );
