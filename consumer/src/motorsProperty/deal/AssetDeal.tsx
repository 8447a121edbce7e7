import { InlineAlert, LoadError, LoadingSkeleton, Screen } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { MotorDeal } from './MotorDeal';
import { useDealReads } from './useDealReads';

export function AssetDeal({ route }: ConsumerScreenProps<'AssetDeal'>) {
  const { dealId } = route.params;
  const reads = useDealReads(dealId);
  const { deal, checkout, kind, now } = reads;
  if (now) return <MotorDeal dealId={dealId} reads={reads} now={now} />;
  const error = deal.error ?? checkout.error;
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
