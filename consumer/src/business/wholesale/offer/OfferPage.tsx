/*
 * Puts together the page of one offer around a single price state. useOfferPrice reads the detail
 * for a quantity, OfferQuantity changes that quantity, and the actions below use the price only
 * when it fits what is in the field. Closing the page is an event to the shared wholesale state.
 */
import { Card, IntoView, LoadError, LoadingSkeleton, Stack } from '@marevo/ui';
import type { Dispatch } from 'react';
import { BackTo } from '../../page/BackTo';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { SupplierActions } from '../SupplierActions';
import type { OpenOffer, WholesaleEvent } from '../wholesaleState';
import { AskForPrice } from './AskForPrice';
import { OfferFacts } from './OfferFacts';
import { OfferQuantity } from './OfferQuantity';
import { SaveToList } from './SaveToList';
import { useOfferPrice } from './useOfferPrice';

interface OfferPageProps {
  offer: OpenOffer;
  listId: string;
  dispatch: Dispatch<WholesaleEvent>;
}

/** One offer, its price for a quantity, and what the business can do with it. */
export function OfferPage({ offer, listId, dispatch }: OfferPageProps) {
  // Members without this permission can still read the offer and check prices for other
  // quantities.
  const canSave = useOpenBusiness().permissions.includes('purchasing.place');
  const price = useOfferPrice(offer);
  // Once a detail has arrived it stays while another quantity is read. A first failure therefore
  // fills the page with a retry, and a later one is shown by OfferQuantity beneath the field.
  const { detail, error } = price;
  return (
    <Stack gap={2}>
      <IntoView>
        <BackTo label="Back to goods" onBack={() => dispatch({ type: 'offerClosed' })} />
      </IntoView>
      {!detail && (error ? <LoadError error={error} onRetry={price.readAgain} /> : <LoadingSkeleton shape="detail" />)}
      {detail && (
        <Card>
          <Stack>
            <OfferFacts detail={detail} />
            <OfferQuantity detail={detail} price={price} />
            {canSave && (
              <>
                <AskForPrice detail={detail} price={price} dispatch={dispatch} />
                <SaveToList detail={detail} price={price} listId={listId} dispatch={dispatch} />
                <SupplierActions supplier={detail.supplier} dispatch={dispatch} />
              </>
            )}
          </Stack>
        </Card>
      )}
    </Stack>
  );
}
