import { InlineAlert, LoadError } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../../navigation/ConsumerScreen';
import { SupportContact } from '../../../orders/support/SupportContact';
import { DamagedPaymentError } from './sentPayment';
import type { DealPayment } from './useDealPayment';

/** An earlier payment may have gone out, so nobody can pay before that is known. */
export function UnreadablePayment({ error, refetch, isFetching }: DealPayment['memory']) {
  const navigation = useNavigation<ConsumerNavigation>();
  const title = 'Could not check this phone for an earlier payment';
  if (!(error instanceof DamagedPaymentError)) {
    return <LoadError compact title={title} error={error} onRetry={refetch} retrying={isFetching} />;
  }
  return (
    <>
      <InlineAlert tone="alert" title={title}>
        Do not pay again. Ask Marevo Support if you have paid already.
      </InlineAlert>
      <SupportContact onOpenCase={(caseId) => navigation.navigate('SupportCase', { caseId })} />
    </>
  );
}
