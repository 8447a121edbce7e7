import { formatDateTime, Stack, ThemedText } from '@marevo/ui';
import type { EstimateWindow } from '../../records/orders/estimateWindow';
import type { OrderPackage } from '../../records/orders/orderPackages';
import { windowText } from '../../texts/windowText';
import { Muted } from '../Muted';

/** A window with a missing end says nothing here. */
const wholeWindow = (window?: EstimateWindow | null) => window?.earliest && window.latest && windowText(window);

/** When a parcel is expected or was handed over. */
export function ParcelEstimate({ estimate }: Pick<OrderPackage, 'estimate'>) {
  if (!estimate) return null;
  const now = wholeWindow(estimate.current);
  const before = wholeWindow(estimate.at_checkout);
  return (
    <Stack gap={1}>
      {estimate.actual_at ? <ThemedText>{`Handed over ${formatDateTime(estimate.actual_at)}`}</ThemedText> : null}
      {now && now !== before && <ThemedText>{`Estimated now: ${now}`}</ThemedText>}
      {before && <Muted text={`Estimated at checkout: ${before}`} />}
      <Muted text={estimate.note} />
    </Stack>
  );
}
