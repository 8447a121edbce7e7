/*
 * Shows what was checked on a property, under a warning to keep payments on the platform.
 * PropertyTrust draws the checks and calls back when the buyer wants a checklist, a surveyor or a
 * lawyer, and each of these leads to another screen.
 */
import { InlineAlert, IntoView, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetListingDetail } from '../../records/assets/AssetListing';
import { PropertyTrust } from '../trust/PropertyTrust';
import type { ListingWrites } from './useListingWrites';

interface PropertyChecksProps {
  data: AssetListingDetail;
  writes: ListingWrites;
  /**
   * Handed in ready-made and placed after the checks, so this part needs to know nothing about how
   * it is loaded.
   */
  professionals: ReactNode;
}

/** What was checked on a property, and who can check more. */
export function PropertyChecks({ data, writes, professionals }: PropertyChecksProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { listingId, kind, property } = data.listing;
  // Surveyor and lawyer differ only in the profession's code, so both take this way and keep the
  // listing's id with them.
  const find = (profession: string) =>
    navigation.navigate('AssetProfessionals', { vertical: 'PROPERTY', listingId, profession });
  return (
    <IntoView>
      <Stack>
        <InlineAlert tone="warning">
          Keep property purchase payments on Marevo. Never send a deposit directly to a seller.
        </InlineAlert>
        <PropertyTrust
          data={data}
          live={writes.isLive}
          onChecklist={() =>
            navigation.navigate('AssetChecklist', { vertical: 'PROPERTY', kind, tenure: property?.tenure ?? '' })
          }
          onSurvey={() => find('LAND_SURVEYOR')}
          onLegal={() => find('PROPERTY_LAWYER')}
        />
        {professionals}
      </Stack>
    </IntoView>
  );
}
