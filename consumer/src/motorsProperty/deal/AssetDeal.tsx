/*
 * Opens one purchase or sale by the id in its route. As soon as the reads yield a current deal,
 * MotorDeal takes over the whole screen; until then the user sees an offline notice, an error that
 * can be retried, or a skeleton, in that order of precedence.
 */
import { InlineAlert, LoadError, LoadingSkeleton, Screen } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { MotorDeal } from './MotorDeal';
import { useDealReads } from './useDealReads';

const NO_RECORD = new Error('Marevo has not said what can be done here yet. Try again, or ask Marevo Support.');

export function AssetDeal({ route }: ConsumerScreenProps<'AssetDeal'>) {
  const { dealId } = route.params;
  const reads = useDealReads(dealId);
  const { deal, checkout, kind, now } = reads;
  // Tested before the errors, so a deal that is already known stays on the screen when a later
  // read fails.
  if (now) return <MotorDeal dealId={dealId} reads={reads} now={now} />;
  const hasAnswered = deal.isSuccess && checkout.isSuccess;
  // Both reads can succeed and still give no `now`. Without NO_RECORD that case would show the
  // skeleton with no way to retry.
  const error = deal.error ?? checkout.error ?? (hasAnswered ? NO_RECORD : null);
  return (
    <Screen title={kind?.title ?? 'Purchase or sale'} width="reading">
      {!deal.online ? (
        <InlineAlert tone="warning">Connect to check your purchase or sale.</InlineAlert>
      ) : error ? (
        <LoadError
          error={error}
          onRetry={() => Promise.all([deal.refetch(), checkout.refetch()])}
          retrying={deal.isFetching || checkout.isFetching}
        />
      ) : (
        <LoadingSkeleton shape="detail" label="Loading the purchase or sale" />
      )}
    </Screen>
  );
}
