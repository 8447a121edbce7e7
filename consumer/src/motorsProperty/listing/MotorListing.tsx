/*
 * Puts together the page of one vehicle from a polled copy of its listing. `useListingWrites`
 * turns that copy into the actions and flags that the parts share, and `usePanels` builds on those
 * writes, so it has to run after them. Every part gets the same `writes` and `panels`, which is
 * how the offer notice at the top can unfold the offers further down. Warnings about old data and
 * inspection findings come before the buying buttons.
 */
import { Button, Card, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FactList } from '../facts/FactList';
import { vehicleInspectionWarnings, vehicleKeyDetails, vehicleOtherDetails } from '../facts/vehicleDetails';
import { FailedChecks } from '../trust/FailedChecks';
import { MotorBuying } from './MotorBuying';
import { MotorHead } from './MotorHead';
import { MotorMoreActions } from './MotorMoreActions';
import { MotorSafety } from './MotorSafety';
import { OwnOffer } from './OwnOffer';
import { RefreshDetails } from './RefreshDetails';
import { useListingWrites } from './useListingWrites';
import { type MotorPanel, usePanels } from './usePanels';
import type { ListingCopy } from './usePolledListing';
import { WriteOutcome } from './WriteOutcome';

/** The page of one vehicle. */
export function MotorListing(copy: ListingCopy) {
  // Being online and having a live copy are separate conditions. If either one fails, the page
  // warns and offers a refresh, but the details it has stay readable.
  const { data, live } = copy;
  const { listing } = data;
  // A listing without vehicle facts still gets its page, since the helpers below are given an
  // empty object.
  const vehicle = listing.vehicle ?? {};
  const writes = useListingWrites(copy);
  // One state for the whole page. `open` holds a single name, so unfolding the report folds away
  // an open offer, though they belong to different parts.
  const panels = usePanels<MotorPanel>(writes);
  // Kept apart from `panels`, so reading other details does not close a half-written question or
  // offer.
  const [showsOthers, setShowsOthers] = useState(false);
  // Either kind alone brings up the warning. With 1 critical and 0 major the sum is 1 and both
  // numbers are shown; with 0 and 0 there is no warning.
  const { major, critical } = vehicleInspectionWarnings(data.inspections);
  // May be empty. The button is offered all the same, and the unfolded card then says that there
  // are no other details.
  const others = vehicleOtherDetails(vehicle);
  // True while a write is running. It only holds back the button for other details; saving has its
  // own flag, `canSave`, and its own progress, shown when `running` is 'saved'.
  const { busy } = writes.work;
  return (
    <Stack>
      <MotorHead listing={listing} />
      <OwnOffer listing={listing} writes={writes} panels={panels} />
      <FailedChecks data={data} />
      {(!writes.online || !live) && (
        <>
          <InlineAlert tone="warning">
            Details may be out of date. Connect and refresh before contacting the seller or making an offer.
          </InlineAlert>
          <RefreshDetails copy={copy} writes={writes} />
        </>
      )}
      {data.stale ? <InlineAlert tone="warning">{data.stale}</InlineAlert> : null}
      <Card style={styles.card}>
        <ThemedText variant="heading">Vehicle details</ThemedText>
        <FactList facts={vehicleKeyDetails(vehicle, listing.kind)} />
        <ThemedText variant="caption" tone="muted">
          Details provided by the seller.
        </ThemedText>
      </Card>
      {major + critical > 0 && (
        <InlineAlert tone="warning">
          {`Recorded inspection findings: ${critical} safety-critical, ${major} major. Read the checks before deciding.`}
        </InlineAlert>
      )}
      <InlineAlert tone="warning">
        {data.safety || 'Seller statements are not verification. Check the vehicle and ownership before paying.'}
      </InlineAlert>
      <MotorBuying listing={listing} writes={writes} panels={panels} />
      <MotorSafety data={data} writes={writes} />
      {listing.description ? (
        <Card style={styles.card}>
          <ThemedText variant="heading">About this vehicle</ThemedText>
          <ThemedText>{listing.description}</ThemedText>
        </Card>
      ) : null}
      <Button
        block
        variant="secondary"
        disabled={busy}
        expanded={showsOthers}
        onPress={() => setShowsOthers(!showsOthers)}
      >
        {showsOthers ? 'Hide other details' : 'Other vehicle details'}
      </Button>
      {showsOthers && (
        <Card style={styles.card}>
          {others.length > 0 ? <FactList facts={others} /> : <ThemedText>No other details provided.</ThemedText>}
        </Card>
      )}
      <Button
        block
        variant="secondary"
        icon="saved"
        disabled={!writes.canSave}
        loading={writes.work.running === 'saved'}
        onPress={writes.toggleSaved}
      >
        {writes.isSaved ? 'Remove from saved' : 'Save vehicle'}
      </Button>
      <WriteOutcome writes={writes} name="saved" done="Saved list updated." />
      <MotorMoreActions copy={copy} writes={writes} panels={panels} />
    </Stack>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
