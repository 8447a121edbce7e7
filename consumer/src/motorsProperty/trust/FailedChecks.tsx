import { InlineAlert } from '@marevo/ui';
import type { AssetListingDetail } from '../../records/assets/AssetListing';
import {
  type Checks,
  failedChecks,
  PROPERTY_MAIN_CHECKS,
  PROPERTY_OTHER_CHECKS,
  VEHICLE_MAIN_CHECKS,
  VEHICLE_OTHER_CHECKS,
} from './trustChecks';

const CHECKS: Record<AssetListingDetail['listing']['vertical'], Checks> = {
  MOTORS: [...VEHICLE_MAIN_CHECKS, ...VEHICLE_OTHER_CHECKS],
  PROPERTY: [...PROPERTY_MAIN_CHECKS, ...PROPERTY_OTHER_CHECKS],
};

/** Names the checks that did not pass, for buyers who never open the list of checks. */
export function FailedChecks({ data: { listing, trust } }: { data: AssetListingDetail }) {
  const failed = failedChecks(trust, CHECKS[listing.vertical]);
  return failed.length > 0 ? (
    <InlineAlert tone="alert" title="Checks that did not pass">
      {failed.join(', ')}
    </InlineAlert>
  ) : null;
}
