import { Button } from '@marevo/ui';
import { ignoreFailure } from '../../api/call';
import type { ListingWrites } from './useListingWrites';
import type { ListingCopy } from './usePolledListing';

/** Reads the listing again. The page says when that fails. */
export const RefreshDetails = ({ copy, writes }: { copy: ListingCopy; writes: ListingWrites }) => (
  <Button
    size="sm"
    variant="secondary"
    icon="refresh"
    disabled={!writes.online || writes.work.busy}
    loading={copy.checking}
    onPress={() => ignoreFailure(copy.refresh)}
  >
    Refresh details
  </Button>
);
