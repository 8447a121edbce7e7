/*
 * Shows one price request and lets a member with the right permission agree to the latest price,
 * send a different one, or cancel the request. Pressing a button only opens a step; `send` passes
 * the answer to usePriceAnswer once the user confirms. Which step shows is worked out on each
 * render from the opened step, the permission and the request as last read, so fresh data can
 * close a step without an effect. Typed prices live in a record form that starts from the latest
 * quote.
 */
import {
  AnswerAlert,
  amountToType,
  Button,
  Card,
  InlineAlert,
  IntoView,
  Question,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { useState } from 'react';
import type { BusinessPriceRequest } from '../../../records/business/wholesale';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { useBusinessRecordForm } from '../../page/useBusinessRecordForm';
import { LatestPrice } from './LatestPrice';
import { type PriceAnswer, readPrice, requestSteps, type TypedPrices } from './priceRequestRules';
import { sourcingStatus } from './sourcingStatus';
import { usePriceAnswer } from './usePriceAnswer';
import type { usePriceRequests } from './usePriceRequests';

interface PriceRequestDetailProps {
  request: BusinessPriceRequest;
  query: ReturnType<typeof usePriceRequests>;
}

const QUESTIONS = {
  accept: 'Agree to this price? This does not place an order or make a payment.',
  withdraw: 'Cancel this request for prices?',
};

/** One price request: its goods, the latest price, and how the business can answer. */
export function PriceRequestDetail({ request, query }: PriceRequestDetailProps) {
  const { permissions } = useOpenBusiness();
  const { busy, running, failureOf, forgetOutcome, answer } = usePriceAnswer({ request, query });
  // The last quote counts as the latest, so the order of `quotes` matters. It is undefined while
  // no price has come.
  const latest = request.quotes.at(-1);
  // Changes when the status changes or another quote becomes the latest, for example from "QUOTED
  // q1" to "QUOTED q2". It marks what the user was looking at, and as a key it also remounts the
  // heading in IntoView.
  const version = `${request.status} ${latest?.quote_id}`;
  const form = useBusinessRecordForm<TypedPrices>({
    name: `price for ${request.rfq_id}`,
    values: unitPrices(request),
    version,
  });
  // The step the user opened, with the version it was opened on. It may be out of date, so use
  // `step` below to decide what to show.
  const [opened, setOpened] = useState<{ step: PriceAnswer['action']; version: string }>();

  const steps = requestSteps(request);
  const canSave = permissions.includes('purchasing.place');
  // A question closes when a newer price comes, since it was about the one before. Typed prices stay.
  const isCurrent = opened?.version === version || (opened?.step === 'counter' && form.isTouched);
  // The opened step counts only if the member may order, it is still current, and the request
  // still allows it. With a question to agree opened on "QUOTED q1", a new quote q2 makes this
  // undefined and the buttons return.
  const step = canSave && isCurrent && steps[opened.step] ? opened.step : undefined;
  // Clears the message of an earlier answer first, so that an old failure doesn't stand beside the
  // new step. Typed prices are dropped for the other steps but kept when opening a counter price.
  const open = (next: PriceAnswer['action']) => () => {
    forgetOutcome();
    if (next !== 'counter') form.clear();
    setOpened({ step: next, version });
  };
  // Used when the user backs out, so typed prices go too. The `close` given to `answer` only shuts
  // the step and leaves the form to the write, which receives it as `form`.
  const close = () => {
    form.clear();
    setOpened(undefined);
  };
  // Prices go along with every action, but usePriceAnswer puts them in the request only for a
  // counter price. One that can't be read becomes an empty string; `isWhole` keeps the counter
  // button off in that case.
  const send = (action: PriceAnswer['action']) => {
    const prices = Object.entries(form.values).map(([id, typed]) => [id, readPrice(typed) ?? '']);
    void answer({ action, prices: Object.fromEntries(prices), form, close: () => setOpened(undefined) });
  };
  // Every product of the quote needs a price above zero. Without a quote this is undefined, which
  // keeps the button off as well.
  const isWhole = latest?.lines.every((line) => readPrice(form.values[line.merchant_product_id] ?? ''));
  const failure = failureOf();

  return (
    <Card>
      <Stack>
        <IntoView key={version}>
          <ThemedText variant="heading">{request.other_party}</ThemedText>
          <ThemedText variant="subheading">{sourcingStatus(request.status)}</ThemedText>
        </IntoView>
        <Stack gap={1}>
          {request.lines.map(({ merchant_product_id, product_name, quantity, trade_unit }) => (
            <ThemedText key={merchant_product_id}>
              {`${product_name} · ${quantity} ${tradeUnitText(trade_unit, 'units')}`}
            </ThemedText>
          ))}
        </Stack>
        {latest && (
          <LatestPrice
            quote={latest}
            requestStatus={request.status}
            typed={step === 'counter' ? form.values : undefined}
            disabled={busy}
            onType={form.change}
          />
        )}
        {request.status === 'ACCEPTED' && (
          <InlineAlert tone={latest?.status === 'EXPIRED' ? 'warning' : 'success'}>
            {latest?.status === 'EXPIRED'
              ? 'This agreed price has expired. Ask for a new price.'
              : 'Price agreed. To buy at this price, ask under "Buying and money".'}
          </InlineAlert>
        )}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
        {step === 'counter' && (
          <>
            {form.notice && !failure && <InlineAlert tone="warning">{form.notice}</InlineAlert>}
            <ThemedText>If you send this, you can no longer agree to the price above.</ThemedText>
            <Button block loading={running === 'counter'} disabled={busy || !isWhole} onPress={() => send('counter')}>
              Send my price
            </Button>
            <Button block variant="secondary" disabled={busy} onPress={close}>
              Cancel
            </Button>
          </>
        )}
        {(step === 'accept' || step === 'withdraw') && (
          <Question
            plain
            title={QUESTIONS[step]}
            yes="Yes, continue"
            no="Go back"
            busy={busy}
            onYes={() => send(step)}
            onNo={close}
          />
        )}
        {canSave && !step && steps.accept && (
          <>
            <Button block disabled={busy} onPress={open('accept')}>
              Agree to this price
            </Button>
            <Button block variant="secondary" disabled={busy} onPress={open('counter')}>
              Ask for a different price
            </Button>
          </>
        )}
        {canSave && step !== 'withdraw' && steps.withdraw && (
          <Button block variant="secondary" disabled={busy} onPress={open('withdraw')}>
            Cancel request
          </Button>
        )}
      </Stack>
    </Card>
  );
}

/** What each product costs now. */
const unitPrices = ({ quotes }: BusinessPriceRequest): TypedPrices =>
  Object.fromEntries(
    (quotes.at(-1)?.lines ?? []).map(({ merchant_product_id, unit_price }) => [
      merchant_product_id,
      amountToType(unit_price),
    ]),
  );
