import { Button, formatUgx, ThemedText } from '@marevo/ui';
import type { StatusProps } from './StatusProps';
import type { ReturnActionsState } from './useReturnActions';

interface CancelReturnProps extends Pick<StatusProps, 'r' | 'isTimeOver'> {
  actions: ReturnActionsState;
  about?: string;
}

/** The button cancels at once, so what the customer loses by that stands above it. */
export const CancelReturn = ({ actions: { running, busy, cancel }, r, isTimeOver, about }: CancelReturnProps) => (
  <>
    {isTimeOver && (
      <ThemedText>
        {`The time for returns has passed: if you cancel, you can't return it later${lostRefund(r)}.`}
      </ThemedText>
    )}
    <Button variant="secondary" about={about} loading={running === 'cancel'} disabled={busy} onPress={cancel}>
      Cancel this return
    </Button>
  </>
);

const lostRefund = ({ refund_amount: refund }: StatusProps['r']): string =>
  Number(refund) > 0 ? `, and give up a refund of ${formatUgx(refund)}` : '';
