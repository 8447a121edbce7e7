/*
 * Draws a pay button for each mobile money network on offer, and a placeholder or a retry button
 * while that list is loading or could not be read. A press hands `payment.pay` the provider and a
 * function that looks the list up again; whether a payment may start, and which button shows as
 * busy, comes from the shared payment state.
 */
import { Button, formatUgx, LoadingSkeleton, otherNetworkHint, shortNetworkName, ThemedText } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { Fragment, useContext } from 'react';
import { READ_AHEAD_MS } from '../../shared/readAhead';
import { OTHERS_CAN_PAY } from '../../texts/paymentTexts';
import { networksQuery } from '../networksQuery';
import { PayingContext } from '../PayingContext';
import type { OrderPaymentState } from './useOrderPaymentPart';

interface AssistedWaysToPayProps {
  payment: OrderPaymentState;
  amount: string;
}

/** An agent has the customer pay, with the customer's own mobile money. */
export function AssistedWaysToPay({ payment, amount }: AssistedWaysToPayProps) {
  const queries = useQueryClient();
  const { variant } = useContext(PayingContext);
  // The later `staleTime` wins over one in `networksQuery`, but for this drawing only. The lookup
  // on a press goes by the query's own setting.
  const read = useQuery({ ...networksQuery, staleTime: READ_AHEAD_MS });
  // The empty default draws no buttons until a list has arrived. If a later read fails, the
  // networks already known stay, with the retry button below them.
  const { data: networks = [], isPending, isError, isFetching, refetch } = read;
  return (
    <>
      <ThemedText>Pay using the customer’s mobile money number.</ThemedText>
      {isPending && <LoadingSkeleton rows={2} label="Loading the ways to pay" />}
      {networks.map((provider, index) => {
        // Passed on as a function, so that the offer can be looked up when paying instead of when
        // drawing. It rejects if the list can't be read.
        const isOffered = async () => (await queries.fetchQuery(networksQuery)).includes(provider);
        const hint = otherNetworkHint(provider, networks);
        return (
          <Fragment key={provider}>
            {hint && <ThemedText>{hint}</ThemedText>}
            <Button
              block
              // The server lists the network of the customer's own number first.
              variant={index === 0 ? variant : 'secondary'}
              loading={payment.isPaying({ provider })}
              disabled={!payment.canStart || isFetching}
              onPress={() => payment.pay({ by: { provider }, isOffered })}
            >
              {`Pay ${formatUgx(amount)} with ${shortNetworkName(provider)}`}
            </Button>
          </Fragment>
        );
      })}
      {isError && (
        <Button block variant="secondary" loading={isFetching} onPress={() => void refetch()}>
          Try loading payment options again
        </Button>
      )}
      <ThemedText variant="bodySmall" tone="muted">
        {OTHERS_CAN_PAY}
      </ThemedText>
    </>
  );
}
