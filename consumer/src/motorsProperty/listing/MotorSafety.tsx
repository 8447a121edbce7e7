/*
 * Tells a buyer what the seller claims about a vehicle, and unfolds the checks and inspection
 * reports on request. The card with the seller's role and the risk details is in view from the
 * start, while MotorTrust is mounted only after the button is pressed. From there the buyer can go
 * on to an inspector or to a checklist for this kind of listing.
 */
import { Button, Card, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetListingDetail } from '../../records/assets/AssetListing';
import { FactList } from '../facts/FactList';
import { vehicleRiskDetails, vehicleSellerLabel } from '../facts/vehicleDetails';
import { MotorTrust } from '../trust/MotorTrust';
import type { ListingWrites } from './useListingWrites';

/** What to know before paying for a vehicle: the seller's word, and what was checked. */
export function MotorSafety({ data, writes }: { data: AssetListingDetail; writes: ListingWrites }) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Local state, so the checks can stay open next to any of the page's panels.
  const [showsChecks, setShowsChecks] = useState(false);
  const { listingId, kind, seller, vehicle } = data.listing;
  // Either sentence repeats only what the seller states, which is why the card adds that it is no
  // proof of ownership. Without a seller the second form is used.
  const role = seller?.isOwnerDeclared ? 'Seller says they own it.' : `Seller role: ${vehicleSellerLabel(seller)}.`;
  // MotorTrust counts as live only if the copy is live and the listing open; one of the two is not
  // enough.
  return (
    <>
      <Card style={styles.card}>
        <ThemedText variant="heading">Before you buy</ThemedText>
        <ThemedText>{`${role} This is not proof of ownership.`}</ThemedText>
        <FactList facts={vehicleRiskDetails(vehicle ?? {})} />
        <Button
          block
          variant="secondary"
          disabled={writes.work.busy}
          expanded={showsChecks}
          onPress={() => setShowsChecks(!showsChecks)}
        >
          {showsChecks ? 'Hide vehicle checks' : 'View vehicle checks & inspection reports'}
        </Button>
      </Card>
      {showsChecks && (
        <MotorTrust
          data={data}
          live={writes.isLive && writes.isOpen}
          onInspect={() =>
            navigation.navigate('AssetProfessionals', {
              vertical: 'MOTORS',
              listingId,
              profession: 'VEHICLE_INSPECTOR',
            })
          }
          onChecklist={() => navigation.navigate('AssetChecklist', { vertical: 'MOTORS', kind })}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
