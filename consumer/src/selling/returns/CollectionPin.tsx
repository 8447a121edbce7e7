import { Button, InlineAlert, IntoView, Stack } from '@marevo/ui';
import type { ReturnCase, ReturnsWork } from './useReturns';

interface CollectionPinProps {
  /** Whose PIN it is. */
  of: ReturnCase;
  name: string;
  work: ReturnsWork;
  onAsk: () => void;
  /** Asks for another one while there is a PIN. */
  againLabel?: string;
  /** To whom it is shown. */
  text: string;
}

/** The PIN for which the staff of a pickup point give a thing back. */
export function CollectionPin({ of, name, work, onAsk, againLabel = FIRST, text }: CollectionPinProps) {
  const pin = work.pinOf(of);
  return (
    <>
      <Button about={name} loading={work.isRunning(of, 'pin')} disabled={!work.canAct} onPress={onAsk}>
        {pin ? againLabel : FIRST}
      </Button>
      {pin && (
        <IntoView key={pin}>
          <Stack gap={2}>
            <InlineAlert tone="success" title={`PIN ${pin}`}>
              {text}
            </InlineAlert>
            <Button variant="secondary" icon="eye-off" onPress={work.hidePin}>
              Hide PIN
            </Button>
          </Stack>
        </IntoView>
      )}
    </>
  );
}

const FIRST = 'Get collection PIN';
