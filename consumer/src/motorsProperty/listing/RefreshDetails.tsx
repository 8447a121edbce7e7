import { Button } from '@marevo/ui';
import { inPassing } from '../../api/call';
import type { ListingWrites } from './useListingWrites';
import type { ListingCopy } from './useLiveListing';

/** Reads the listing again. The page says when that fails. */
export const RefreshDetails = ({ copy, writes }: { copy: ListingCopy; writes: ListingWrites }) => (
  <Button
    size="sm"
    variant="secondary"
    icon="refresh"
    disabled={!writes.online || writes.work.busy}
    loading={copy.checking}
    onPress={() => inPassing(copy.refresh)}
  >
    Refresh details
  </Button>
);
