/*
 * Shows one side's price requests as a list, or one of them opened in its place. A single query
 * feeds both views, and the detail gets that query as well, so that its writes can check the list
 * again. Freshness and permission are worked out here and handed down.
 */
import { Button, InlineAlert, IntoView, Section, Stack } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useMyPermissions } from '../session/capabilities';
import { useBuyer } from '../session/useBuyer';
import { BackToList } from '../shared/BackToList';
import { BuyerQuery } from '../shared/BuyerQuery';
import { priceRequestsQuery } from '../shared/priceRequestsQuery';
import { PriceRequestDetail } from './PriceRequestDetail';
import { RequestList } from './RequestList';
import type { RequestSide } from './requestState';

/**
 * The permission that a member needs to answer on each side, and the words under the title.
 */
const SIDES = {
  BUYER: {
    mayAct: 'purchasing.place',
    text: 'Ask for a price from any product. Agree on a price before preparing your order.',
  },
  SELLER: {
    mayAct: 'wholesale.orders',
    text: 'See what buyers want and send your price.',
  },
} as const;

/** The prices that a business asked shops for, or that buyers asked a shop for. */
export function PriceRequests({ side }: { side: RequestSide }) {
  const { mayAct, text } = SIDES[side];
  const buyer = useBuyer();
  // Until the permissions are known the list is empty, so a member can look but not act.
  const permissions = useMyPermissions() ?? [];
  // Holds the id and not the record, so that each new read of the list also renews the opened
  // request.
  const [openId, setOpenId] = useState<string>();
  // Waits until the buyer is ready, and reads again on each mount even if the cache still has a
  // list, since the other side may have answered meanwhile.
  const query = useQuery({
    ...priceRequestsQuery(side, buyer.key),
    enabled: buyer.isReady,
    refetchOnMount: 'always',
  });
  return (
    <Section title="Price requests" description={text}>
      <Stack>
        <BuyerQuery query={query} finding="Finding requests…">
          {({ rfqs }) => {
            const open = rfqs.find(({ rfq_id }) => rfq_id === openId);
            // Also reached when the opened request is no longer in the list, so its user lands on
            // the list and not on an empty page.
            if (!open) return <RequestList requests={rfqs} side={side} onOpen={setOpenId} />;
            return (
              <>
                <BackToList label="Back to requests" onBack={() => setOpenId(undefined)} />
                <IntoView key={open.rfq_id}>
                  <PriceRequestDetail
                    request={open}
                    side={side}
                    query={query}
                    mayAct={permissions.includes(mayAct)}
                    isFresh={buyer.isReady && !query.isFetching && !query.isError}
                  />
                </IntoView>
              </>
            );
          }}
        </BuyerQuery>
        {!buyer.isReady && <InlineAlert>Connect to see current prices and requests.</InlineAlert>}
        {buyer.isReady && !query.isLoading && (
          <Button
            block
            variant="secondary"
            icon="refresh"
            loading={query.isFetching}
            onPress={() => void query.refetch()}
          >
            Refresh
          </Button>
        )}
      </Stack>
    </Section>
  );
}
