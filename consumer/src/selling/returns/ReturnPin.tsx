import { Button, InlineAlert, IntoView, Stack, ThemedText } from '@marevo/ui';
import { PinForCustomer } from '../../orders/pin/PinForCustomer';
import { newPinText } from '../../texts/newPinText';
import type { ReturnKey, ReturnsWork } from './useSaleReturns';

interface ReturnPinProps {
  /** The case that the PIN belongs to. */
  of: ReturnKey;
  name: string;
  work: ReturnsWork;
  onAsk: () => void;
  /** The label of the button while a PIN is shown. */
  againLabel?: string;
  /** Says to whom the PIN may be shown. */
  text: string;
}

/** The PIN for which the staff of a pickup point give a thing back. */
export function ReturnPin({ of, name, work, onAsk, againLabel = FIRST, text }: ReturnPinProps) {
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
            <PinForCustomer isShownOnce />
            <Button variant="secondary" icon="eye-off" onPress={work.hidePin}>
              Hide PIN
            </Button>
          </Stack>
        </IntoView>
      )}
      {work.hadPin(of) && <ThemedText>{newPinText(!!pin)}</ThemedText>}
    </>
  );
}

const FIRST = 'Get collection PIN';
