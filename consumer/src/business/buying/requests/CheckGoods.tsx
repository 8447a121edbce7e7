/*
 * Runs a check of goods and prices through the shared writer and keeps the answer as text in this
 * component, so the text is gone once the card is unmounted.
 */
import { Button, formatMoneyText, Stack } from '@marevo/ui';
import { useState } from 'react';
import { checkBuyingGoods } from '../../../api/calls/businessBuying';
import { StepOutcome } from '../../page/StepOutcome';
import type { RequestProps } from './BuyingRequestCard';

/** Asks what the goods of a request cost now. */
export function CheckGoods({ request, work }: RequestProps) {
  const { id, title, deliveryPlan } = request;
  // Ties the spinner and the outcome to this request, since the writer is shared by all cards.
  const name = `check ${id}`;
  const [result, setResult] = useState<string>();
  const check = () =>
    work.write({
      name,
      sends: 'CHECK',
      send: async (businessId) => {
        const goods = await checkBuyingGoods(businessId, request);
        // An answer about another request counts as a failure. So does one without orderCreated,
        // as undefined is not false: the text below may say "Nothing ordered" only if the answer
        // said so.
        if (goods.id !== id || goods.orderCreated !== false) throw new Error('Unexpected buying result.');
        return goods;
      },
      isDone: () => false,
      // Without goods the result becomes undefined, which removes an earlier text.
      onDone: (goods) =>
        setResult(
          goods &&
            `Goods checked: ${formatMoneyText(goods.goodsTotal)}. Up to ${formatMoneyText(goods.remainingForDelivery)} remains for delivery.${deliveryPlan ? '' : ' Delivery is not priced yet.'} Nothing ordered or paid.`,
        ),
    });
  return (
    <Stack gap={2}>
      <Button
        variant="secondary"
        about={title}
        disabled={work.busy}
        loading={work.running === name}
        onPress={() => void check()}
      >
        Check goods and prices now
      </Button>
      <StepOutcome work={work} done={{ [name]: result }} />
    </Stack>
  );
}
