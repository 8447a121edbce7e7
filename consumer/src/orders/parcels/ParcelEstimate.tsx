import { formatDateTime, Stack, ThemedText } from '@marevo/ui';
import type { EstimateWindow } from '../../records/orders/estimateWindow';
import type { OrderPackage } from '../../records/orders/orderPackages';
import { Muted } from '../Muted';

/** A window with a missing end says nothing here. */
const windowText = (window?: EstimateWindow | null) =>
  window?.earliest && window.latest
    ? `${formatDateTime(window.earliest, 'Africa/Kampala')} to ${formatDateTime(window.latest, 'Africa/Kampala')}`
    : undefined;

/** When a parcel is expected or was handed over. */
export function ParcelEstimate({ estimate }: Pick<OrderPackage, 'estimate'>) {
  const now = windowText(estimate.current);
  const before = windowText(estimate.at_checkout);
  return (
    <Stack gap={1}>
      {estimate.actual_at ? <ThemedText>{`Handed over ${formatDateTime(estimate.actual_at)}`}</ThemedText> : null}
      {now && now !== before && <ThemedText>{`Estimated now: ${now}`}</ThemedText>}
      {before && <Muted text={`Estimated at checkout: ${before}`} />}
      <Muted text={estimate.note} />
    </Stack>
  );
}
