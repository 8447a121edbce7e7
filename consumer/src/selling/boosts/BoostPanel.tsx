import { QueryState, Stack } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { HomeAdBooking } from '../placements/HomeAdBooking';
import { BuyBoost } from './BuyBoost';
import { boostOptionsQuery } from './boostQueries';
import { OwnBoosts } from './OwnBoosts';

interface BoostPanelProps {
  vertical?: string;
  /** The listing to promote. If left out, only the existing promotions are shown. */
  listingId?: string;
}

/** Promotes a listing for some days, and shows all that the seller promotes. */
export function BoostPanel({ vertical = 'C2C', listingId }: BoostPanelProps) {
  const options = useQuery(boostOptionsQuery(vertical));
  return (
    <QueryState query={options} skeleton="cards" skeletonRows={2}>
      {(offered) => (
        <Stack>
          {listingId && (
            <>
              <BuyBoost
                vertical={vertical}
                listingId={listingId}
                offered={offered}
                isCurrent={!options.isFetching && !options.isError}
              />
              <HomeAdBooking vertical={vertical} listingId={listingId} />
            </>
          )}
          <OwnBoosts vertical={vertical} />
        </Stack>
      )}
    </QueryState>
  );
}
