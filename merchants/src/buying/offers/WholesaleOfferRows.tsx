/*
 * Lays offers out as paired tiles and opens the detail screen of a pressed one, handing over only
 * its id.
 */
import { TilePairs } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import type { WholesaleOfferRow } from '../../records/WholesaleOffer';
import { OfferCard } from './OfferCard';

interface WholesaleOfferRowsProps {
  offers: readonly WholesaleOfferRow[];
  /** Medicines and health products, which tell more of their packs. */
  health?: boolean;
}

/** Offers side by side, each leading to its own screen. */
export function WholesaleOfferRows({ offers, health = false }: WholesaleOfferRowsProps) {
  const navigation = useNavigation<WholesaleNavigation>();
  const open = useCallback((offerId: string) => navigation.navigate('WholesaleOfferDetail', { offerId }), [navigation]);
  // Keeps its identity until health or navigation changes, so a new list of offers alone doesn't
  // replace the render function.
  const renderTile = useCallback(
    (offer: WholesaleOfferRow) => <OfferCard offer={offer} isHealth={health} onOpen={open} />,
    [health, open],
  );
  return <TilePairs rows={offers} keyOf={keyOf} renderTile={renderTile} height={400} />;
}

/**
 * Stands outside the component, so every render passes the same function.
 */
const keyOf = ({ wholesale_offer_id }: WholesaleOfferRow) => wholesale_offer_id;
