import { Button, formatDateTime, Stack, ThemedText, UnfoldButton } from '@marevo/ui';
import { isInspectionRequested, type OrderPackage } from '../../records/orders/orderPackages';
import { EventLine } from '../../shared/EventLine';
import { Muted } from '../Muted';
import { PackageJourney } from './journey/PackageJourney';
import { ParcelEstimate } from './ParcelEstimate';
import { parcelNews } from './parcelNews';
import { StationHours } from './StationHours';
import { PackageTrackingStatus } from './tracking/PackageTrackingStatus';
import { ReportTrackingProblem } from './tracking/ReportTrackingProblem';

interface ParcelProps {
  title: string;
  parcel: OrderPackage;
  orderId: string;
  /** Something about a parcel of this order is being sent. */
  busy: boolean;
  onInspect: () => void;
  isHistoryOpen: boolean;
  onToggleHistory: () => void;
}

/** Where one parcel is, and what the customer can do about it. */
export function Parcel({ title, parcel, orderId, busy, onInspect, isHistoryOpen, onToggleHistory }: ParcelProps) {
  const { tracking_number, latest_event, tracking, station, journey, estimate } = parcel;
  return (
    <Stack gap={3} evenButtons>
      <Stack gap={1}>
        <ThemedText variant="subheading">{title}</ThemedText>
        <ThemedText variant="bodySmall" selectable>{`Tracking number: ${tracking_number}`}</ThemedText>
        {latest_event && <Muted text={`Last update ${formatDateTime(latest_event.at)}`} />}
      </Stack>
      {tracking && <PackageTrackingStatus tracking={tracking} />}
      {parcelNews(parcel).map((text) => (
        <ThemedText key={text}>{text}</ThemedText>
      ))}
      {station && <StationHours place={station} />}
      <Inspection parcel={parcel} busy={busy} onInspect={onInspect} />
      {journey && <PackageJourney journey={journey} />}
      <ParcelEstimate estimate={estimate} />
      <UnfoldButton about={title} expanded={isHistoryOpen} onPress={onToggleHistory}>
        {isHistoryOpen ? 'Hide history' : 'Parcel history'}
      </UnfoldButton>
      {isHistoryOpen && <History parcel={parcel} orderId={orderId} />}
    </Stack>
  );
}

function Inspection({ parcel, busy, onInspect }: Pick<ParcelProps, 'parcel' | 'busy' | 'onInspect'>) {
  const { inspection, status } = parcel;
  if (!inspection || status !== 'READY_FOR_COLLECTION') return null;
  const { text, eligible, what_you_may_check: checks, can_request } = inspection;
  return (
    <Stack gap={2} evenButtons>
      <ThemedText>{text}</ThemedText>
      {eligible && checks ? <Muted text={checks} /> : null}
      {isInspectionRequested(parcel) && (
        <ThemedText>Inspection requested. Ask at the counter when you collect.</ThemedText>
      )}
      {can_request && (
        <Button variant="secondary" size="sm" disabled={busy} onPress={onInspect}>
          Ask to inspect before collecting
        </Button>
      )}
    </Stack>
  );
}

const History = ({ parcel: { package_id, events }, orderId }: Pick<ParcelProps, 'parcel' | 'orderId'>) => (
  <Stack gap={3}>
    <Stack gap={1}>
      {events.map(({ sequence, at, label, reason }) => (
        <EventLine key={sequence} at={at} text={reason ? `${label}. ${reason}` : label} />
      ))}
    </Stack>
    <ReportTrackingProblem orderId={orderId} packageId={package_id} />
  </Stack>
);
