import { Button, ThemedText } from '@marevo/ui';
import type { StatusProps } from './StatusProps';
import type { ReturnActionsState } from './useReturnActions';

interface CancelReturnProps extends Pick<StatusProps, 'isTimeOver'> {
  actions: ReturnActionsState;
  about?: string;
}

/** The button cancels at once, so what the customer loses by that stands above it. */
export const CancelReturn = ({ actions: { running, busy, cancel }, isTimeOver, about }: CancelReturnProps) => (
  <>
    {isTimeOver && <ThemedText>The time for returns has passed: if you cancel, you can't return it later.</ThemedText>}
    <Button variant="secondary" about={about} loading={running === 'cancel'} disabled={busy} onPress={cancel}>
      Cancel this return
    </Button>
  </>
);
