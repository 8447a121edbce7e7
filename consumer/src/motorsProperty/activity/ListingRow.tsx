/*
 * Turns a listing summary into one pressable list row: its title, a muted line of facts joined by
 * dots, and a small photo when there is one. Price and place are worded by the same helpers as the
 * market cards.
 */
import { codeWords, ListRow, RemoteImage, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { Muted } from '../../orders/Muted';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { assetPlace, assetPrice } from '../cards/assetWords';
import { vehicleListingState } from '../facts/vehicleDetails';
import { openToBuyers } from '../openToBuyers';

interface ListingRowProps {
  listing: AssetListingSummary;
  onPress: () => void;
}

/** A vehicle or property in a list of the customer's own. */
export function ListingRow({ listing, onPress }: ListingRowProps) {
  const { title, kind, state, seller, sponsored, media } = listing;
  // A missing or empty media list gives undefined, and the row then has no leading picture.
  const photo = media?.[0]?.url;
  // The state is named only when the listing isn't open to buyers, so a sold one begins "Sold ·
  // USD 90,000 asking" and an active one begins with its price.
  const facts = [
    ...(openToBuyers(state) ? [] : [vehicleListingState(state)]),
    `${assetPrice(listing)} asking`,
    assetPlace(listing) || codeWords(kind),
    seller?.channel === 'C2C' ? 'Private seller' : 'Business',
    ...(sponsored ? ['Sponsored'] : []),
  ];
  return (
    <ListRow
      title={title}
      subtitle={<Muted text={facts.join(' · ')} />}
      leading={photo && <RemoteImage uri={photo} baseUrl={getApiBaseUrl()} accessible={false} style={styles.photo} />}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ photo: { width: 56, height: 56, borderRadius: TOKENS.radius.md } });
