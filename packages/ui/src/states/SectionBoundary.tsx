import type { ReactNode } from 'react';
import { InlineAlert } from '../controls/cards/InlineAlert';
import { CatchFailure } from './CatchFailure';

/**
 * Keeps a part that fails while drawing from taking the rest of its page with it. `label` names the part in the notice;
 * null is for parts without room for a notice.
 */
export function SectionBoundary({
  children,
  label = 'This part of the page',
}: {
  children?: ReactNode;
  label?: string | null;
}) {
  return (
    <CatchFailure
      name="SectionBoundary"
      renderFailure={() =>
        label !== null && (
          <InlineAlert tone="warning" testID="section-boundary">
            {`${label} could not be shown. Pull to refresh or open the page again.`}
          </InlineAlert>
        )
      }
    >
      {children}
    </CatchFailure>
  );
}
