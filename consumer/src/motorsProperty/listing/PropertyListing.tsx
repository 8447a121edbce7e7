/*
 * Draws the page of one property from the copy of the listing that the caller hands in. The copy
 * feeds `useListingWrites`, and its result goes to the panels and to the sections that send
 * something, so they share one state of what is on its way. What became of a write is shown at the
 * foot of the page, apart from the button that started it.
 */
import { Button, Card, InlineAlert, IntoView, Row, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { FactList } from '../facts/FactList';
import { propertyFact, propertyFacts } from '../facts/propertyFacts';
import { FailedChecks } from '../trust/FailedChecks';
import { CheckVisits } from './CheckVisits';
import { OwnOffer } from './OwnOffer';
import { PanelButton } from './PanelButton';
import { PropertyBuying } from './PropertyBuying';
import { PropertyChecks } from './PropertyChecks';
import { PropertyDetails } from './PropertyDetails';
import { PropertyHead } from './PropertyHead';
import { PropertyReport } from './PropertyReport';
import { RefreshDetails } from './RefreshDetails';
import { useListingWrites } from './useListingWrites';
import { type PropertyPanel, usePanels } from './usePanels';
import type { ListingCopy } from './usePolledListing';
import { WriteOutcome } from './WriteOutcome';

/**
 * The fields of the copy are props of the page itself, so the component can split off
 * `professionals` and pass the rest on whole as a `ListingCopy`.
 */
interface PropertyListingProps extends ListingCopy {
  /** The professions that help with the property. */
  professionals: ReactNode;
}

/** The page of one property. */
export function PropertyListing({ professionals, ...copy }: PropertyListingProps) {
  const { data, live } = copy;
  const { listing } = data;
  const { kind, seller, district, title, listingId } = listing;
  // A listing may come without property details. The empty object lets the fact list and the
  // location note read their fields without a check at each place.
  const property = listing.property ?? {};
  const navigation = useNavigation<ConsumerNavigation>();
  // Call this once for the page and hand the result down. The outcomes below look up writes by
  // name in this same object, such as 'report' for what `PropertyReport` sends.
  const writes = useListingWrites(copy);
  const panels = usePanels<PropertyPanel>(writes);
  // One value names the open panel, so the checks, the details and the report can't show together:
  // opening one closes the other.
  const { open } = panels;
  // `busy` holds for a write of whatever name, `running` tells which one. While 'saved' is on its
  // way, the save button shows that it is loading, and the buttons for comparing, details and
  // reporting are merely disabled.
  const { busy, running } = writes.work;
  // Without a seller, or without a declared owner, the second sentence is used, and `propertyFact`
  // has to cope with an undefined relationship. Both sentences end in a full stop because the page
  // puts another sentence behind them.
  const relation = seller?.isOwnerDeclared
    ? 'Seller says they own it.'
    : `Seller relationship: ${propertyFact(seller?.relationship)}.`;
  // The warning about unconfirmed details appears when the device is offline or the copy isn't
  // live. Reading again sets neither, so a plain refresh doesn't make it flash up.
  return (
    <Stack>
      <PropertyHead listing={listing} />
      <OwnOffer listing={listing} writes={writes} panels={panels} />
      <FailedChecks data={data} />
      <RefreshDetails copy={copy} writes={writes} />
      {(!writes.online || !live) && (
        <InlineAlert tone="warning">
          Current property details are not confirmed. Connect and refresh before taking action.
        </InlineAlert>
      )}
      {data.stale ? <InlineAlert tone="warning">{data.stale}</InlineAlert> : null}
      <Card style={styles.card}>
        <ThemedText variant="heading">About this property</ThemedText>
        <FactList facts={propertyFacts(property, kind)} />
        <ThemedText variant="caption" tone="muted">
          These are seller-provided details, not a survey or proof of ownership.
        </ThemedText>
        {property.locationNote ? <ThemedText>{property.locationNote}</ThemedText> : null}
      </Card>
      <ThemedText>{`${relation} This is not proof of ownership.`}</ThemedText>
      <PropertyBuying listing={listing} writes={writes} panels={panels} />
      {open === 'checks' && <PropertyChecks data={data} writes={writes} professionals={professionals} />}
      <PanelButton panels={panels} panel="details" label="More property details" block disabled={busy} />
      {open === 'details' && <PropertyDetails listing={listing} />}
      <Row wrap gap={2}>
        <Button
          variant="secondary"
          disabled={!writes.canSave}
          loading={running === 'saved'}
          onPress={writes.toggleSaved}
          style={styles.action}
        >
          {writes.isSaved ? 'Remove from saved' : 'Save property'}
        </Button>
        <Button
          variant="secondary"
          disabled={busy || !writes.isOpen}
          onPress={() =>
            navigation.push('AssetMarket', {
              vertical: 'PROPERTY',
              ...(district && { district }),
              compareSeed: { listingId, title },
            })
          }
          style={styles.action}
        >
          Compare property
        </Button>
        <PanelButton panels={panels} panel="report" label="Report listing" disabled={busy} style={styles.action} />
      </Row>
      {open === 'report' && (
        <IntoView>
          <PropertyReport writes={writes} />
        </IntoView>
      )}
      <WriteOutcome writes={writes} name="question" done="Request sent.">
        <ThemedText>If the connection failed, retry the same question without changing it.</ThemedText>
      </WriteOutcome>
      <WriteOutcome writes={writes} name="visit" done="Request sent. The seller must confirm the time.">
        <CheckVisits writes={writes} />
      </WriteOutcome>
      <WriteOutcome writes={writes} name="saved" done="Saved list updated." />
      <WriteOutcome writes={writes} name="report" done="Report received." />
    </Stack>
  );
}

/**
 * Growing lets the three actions share the spare width of their row, also after it wraps.
 */
const styles = StyleSheet.create({ card: { gap: 12 }, action: { flexGrow: 1 } });
