import { AnswerAlert, Button, errorMessage, Stack, ThemedText } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { cancelStockAlert, subscribeStockAlert } from '../../api/calls/listings';
import type { ProductDetailRecord } from '../../records/goods/productDetail';
import { useWriteThenRead } from '../../shared/useWriteThenRead';
import { productDetailQuery } from '../productDetailQuery';

interface StockAlertProps {
  productId: string;
  merchantProductId: string;
  /** As the server last said. */
  isOn: boolean;
}

const alertFailure = (error: unknown) => errorMessage(error, 'Could not update the alert.');

/** Tells the customer when a sold-out offer is back. */
export function StockAlert({ productId, merchantProductId, isOn }: StockAlertProps) {
  const queries = useQueryClient();
  const { queryKey } = productDetailQuery(productId);
  const readProduct = async () => {
    await queries.invalidateQueries({ queryKey });
    return { data: queries.getQueryData<ProductDetailRecord>(queryKey) };
  };
  const { busy, problem, write } = useWriteThenRead(readProduct, alertFailure);
  const change = () =>
    write({
      send: () => (isOn ? cancelStockAlert(merchantProductId) : subscribeStockAlert(merchantProductId)),
      isDone: ({ offer_details }) => (offer_details?.[merchantProductId]?.stock_alert === true) !== isOn,
    });
  return (
    <Stack gap={2}>
      <Button variant="secondary" icon="bell" loading={busy} onPress={change}>
        {isOn ? 'Stop notifying me' : 'Notify me when available'}
      </Button>
      {isOn && <ThemedText variant="caption">We will notify you when this merchant has it again.</ThemedText>}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}
