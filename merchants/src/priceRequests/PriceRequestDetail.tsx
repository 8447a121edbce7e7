/*
 * Shows one price request as a card and lets this side answer it: send a price, agree or close.
 * requestSteps says which answers are open, and the opened state remembers which part the user
 * chose and at which version. Together they give part, which selects the price form, a question or
 * the answer buttons. Typed prices sit in one record form that RequestGoods and PriceEditor share,
 * while useRequestWrites sends the answers and supplies the busy and failure states.
 */
import { AnswerAlert, Button, Card, IntoView, Question, Stack, TapShield, ThemedText } from '@marevo/ui';
import { CHANGED_MEANWHILE, DECIDE_AGAIN, FIRST_TRY_ARRIVED, useRecordForm } from '@marevo/ui/writes';
import { useState } from 'react';
import { accountKey } from '../api/clientSession';
import { moneyText } from '../records/moneyText';
import type { MerchantPriceRequest } from '../records/PriceRequest';
import { LatestPrice } from './LatestPrice';
import { PastPrices } from './PastPrices';
import { PriceEditor } from './PriceEditor';
import { RequestGoods } from './RequestGoods';
import { type RequestSide, requestLabel, requestSteps, requestVersion } from './requestState';
import { type PriceAnswer, type RequestWritesOptions, useRequestWrites } from './useRequestWrites';

interface PriceRequestDetailProps extends Pick<RequestWritesOptions, 'query'> {
  request: MerchantPriceRequest;
  side: RequestSide;
  /** The member may answer for the business. */
  mayAct: boolean;
  /** What is on screen was just read. */
  isFresh: boolean;
}

/**
 * Defined outside the component, so every render passes the same object to useRecordForm.
 */
const NO_ANSWER: PriceAnswer = { prices: {}, days: 3, message: '' };

/** One price request: its goods, the latest price, and what this side can answer. */
export function PriceRequestDetail({ request, side, query, mayAct, isFresh }: PriceRequestDetailProps) {
  const isBuyer = side === 'BUYER';
  // Ties an opened part to the state of the request that the user saw. It is also the key of the
  // TapShield below, which therefore mounts anew with each version.
  const version = requestVersion(request);
  /** What the user opened, and the version of the request that they saw. */
  const [opened, setOpened] = useState<{ part: 'price' | 'agree' | 'close'; version: string }>();
  // The key holds the request's id, so that a draft belongs to one request. In keepsUnsent, a
  // quote by 'BUYER' seen from the shop compares true with false and does not count; a quote by
  // the shop compares false with false, which matches and turns keepsUnsent off.
  const form = useRecordForm(NO_ANSWER, version, [accountKey('price answer'), request.rfq_id], {
    // Once this side has sent a price, an unsent one is dropped: it would look like the price in force.
    keepsUnsent: !request.quotes.some(({ by }) => (by === 'BUYER') === isBuyer),
  });
  // Unlike goBack, this leaves the outcome of a write alone. It also runs after agreeing or
  // closing, and a failure recorded by then has to stay on screen when the question goes.
  const close = () => setOpened(undefined);
  const writes = useRequestWrites({ request, side, query });
  /** Closes the form. Typed prices stay, but a failure is no longer shown. */
  const goBack = () => {
    close();
    writes.forgetOutcome();
  };

  const steps = requestSteps(request, side);
  // A question closes when a newer price comes; typed prices stay.
  const isCurrent = opened?.version === version || (opened?.part === 'price' && form.isTouched);
  // Three things must hold: the member may answer, the opened part is still current, and the
  // request still allows that step. If 'agree' was opened and a newer version arrives, part
  // becomes undefined and the answer buttons return. A touched price form stays open for as long
  // as steps.price allows it.
  const part = mayAct && isCurrent && steps[opened.part] ? opened.part : undefined;
  // Returns a press handler, so that open('agree') can be passed straight to a button. The handler
  // clears an earlier failure, which would otherwise stand above the newly opened part.
  const open = (next: 'price' | 'agree' | 'close') => () => {
    writes.forgetOutcome();
    setOpened({ part: next, version });
  };
  // Answers wait while the request is not fresh, since its price may have been replaced, and while
  // another write runs. "Open order" does not depend on this.
  const disabled = !mayAct || !isFresh || writes.busy;
  // The newest quote is last in the list. It is undefined before anyone has made a price.
  const latest = request.quotes.at(-1);
  // Compares with the other side's name instead of testing for "not this side", so a request
  // without a quote gives false and is not taken for the other side's price.
  const isOthersPrice = latest?.by === (isBuyer ? 'SUPPLIER' : 'BUYER');
  const failure = writes.failureOf();
  // Falsy unless the step is open and the request has an order id, so the button below appears
  // only with an id to pass on.
  const orderId = steps.seeOrder && request.purchase_order_id;
  // IntoView mounts anew when its key changes: when the price form opens or closes, and otherwise
  // with each new version. While the form is open the key stays 'price', so a new version does not
  // remount the heading while someone is typing.
  return (
    <Card>
      <Stack>
        <IntoView key={part === 'price' ? part : version}>
          <ThemedText variant="title">{request.other_party}</ThemedText>
          <ThemedText variant="subheading">{requestLabel(request, side)}</ThemedText>
          {request.note && <ThemedText>{request.note}</ThemedText>}
        </IntoView>
        <RequestGoods
          request={request}
          isBuyer={isBuyer}
          isOthersPrice={isOthersPrice}
          typed={part === 'price' ? form.values.prices : undefined}
          disabled={disabled}
          onType={(prices) => form.change({ prices })}
        />
        {latest && <LatestPrice quote={latest} />}
        <ThemedText variant="bodySmall" tone="muted">
          Goods only. Delivery comes later. An agreed price is for this order only. No money is paid here.
        </ThemedText>
        {failure && <AnswerAlert tone="alert">{failureText(failure)}</AnswerAlert>}
        {orderId && (
          <Button block onPress={() => writes.seeOrder(orderId)}>
            Open order
          </Button>
        )}
        {steps.prepareOrder && (
          <Button
            block
            disabled={disabled}
            loading={writes.running === 'order'}
            onPress={() => void writes.prepareOrder()}
          >
            Prepare order at agreed price
          </Button>
        )}
        {part === 'price' && (
          <PriceEditor
            request={request}
            isBuyer={isBuyer}
            canAgree={steps.agree && isOthersPrice}
            form={form}
            notice={failure ? undefined : form.notice}
            disabled={disabled}
            busy={writes.busy}
            onSend={() => void writes.sendPrice(form, close)}
            onCancel={goBack}
          />
        )}
        {part === 'agree' && (
          <Question
            title={`Agree to ${moneyText(latest?.goods_total)} for these goods?`}
            text="This fixes the price for this order until it expires."
            yes="Yes, agree"
            no="Go back"
            disabled={disabled}
            busy={writes.busy}
            onYes={() => void writes.agree().then(close)}
            onNo={goBack}
          />
        )}
        {part === 'close' && (
          <Question
            title="Close this price request?"
            text="The other business can no longer accept a price on this request."
            yes="Yes, close request"
            no="Go back"
            disabled={disabled}
            busy={writes.busy}
            onYes={() => void writes.close().then(close)}
            onNo={goBack}
          />
        )}
        {mayAct && !part && (
          <>
            {steps.agree && (
              <Button block disabled={disabled} onPress={open('agree')}>
                Agree to this price
              </Button>
            )}
            {steps.price && (
              <Button block variant={steps.agree ? 'secondary' : 'primary'} disabled={disabled} onPress={open('price')}>
                {isBuyer ? 'Offer another price' : latest ? 'Send another price' : 'Send your price'}
              </Button>
            )}
            {steps.close && (
              <Button block variant="secondary" disabled={disabled} onPress={open('close')}>
                {isBuyer ? 'Cancel request' : 'Decline request'}
              </Button>
            )}
          </>
        )}
        <PastPrices quotes={request.quotes} />
        <TapShield key={`shield ${version}`} />
      </Stack>
    </Card>
  );
}

/** Some texts say themselves what to do next. */
const failureText = (text: string) =>
  [CHANGED_MEANWHILE, DECIDE_AGAIN, FIRST_TRY_ARRIVED].includes(text) || /try again\.$/i.test(text)
    ? text
    : `${text.replace(/\.$/, '')}. Refresh before trying again.`;
