import { Button } from '@marevo/ui';
import type { ListingWrites } from './useListingWrites';

/** A request without an answer may have arrived: a second one would be a second visit. */
export const CheckVisits = ({ writes }: { writes: ListingWrites }) => (
  <Button variant="secondary" onPress={writes.openVisits}>
    Check my visits before retrying
  </Button>
);
