import { share } from '@marevo/device';
import { useState } from 'react';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { canStartOrderPayment, checkingOrderPayment } from '../orderPaymentStates';
import { useOrderPayment } from '../useOrderPayment';
import { SECTION_TEXTS } from './sectionTexts';

const isChecking = ({ status }: OrderPaymentSummary) => checkingOrderPayment(status);
const mayStart = (fresh: OrderPaymentSummary) => canStartOrderPayment(fresh, true);

type Way = Parameters<ReturnType<typeof useOrderPayment>['pay']>[0];

const wayOf = (by: Way['by']) => JSON.stringify(by);

/** The payment on an order's page, with what its payer has opened and typed: that is kept when a card is hidden. */
export function useOrderPaymentPart(orderId: string) {
  const assisted = useOptionalAuth()?.assisted === true;
  const payment = useOrderPayment(orderId, { texts: SECTION_TEXTS, isWaiting: isChecking });
  const { summary, running } = payment;
  const [showsMore, showMore] = useState(false);
  const [asksNumber, askNumber] = useState(false);
  const [otherNumber, setOtherNumber] = useState('');
  const [showsHistory, showHistory] = useState(false);
  const [way, setWay] = useState<string>();
  const [linkAddress, setLinkAddress] = useState<string>();

  const pay = ({ by, isOffered }: Pick<Way, 'by' | 'isOffered'>) => {
    if (!summary) return;
    const close = () => {
      showMore(false);
      askNumber(false);
      setOtherNumber('');
    };
    setWay(wayOf(by));
    void payment.pay({ amount: summary.amount_due, mayPay: mayStart, isOffered, by, onSent: close });
  };

  return {
    ...payment,
    assisted,
    canStart: canStartOrderPayment(summary, !payment.locked) && !payment.isUnclear,
    pay,
    /** Whether a payment is being sent in this way: its button, and no other, shows that. */
    isPaying: (by: Way['by']) => running === 'pay' && way === wayOf(by),

    showsMore,
    /** Opens or closes the further ways to pay. The field for another number starts closed. */
    toggleMore: () => {
      showMore(!showsMore);
      askNumber(false);
    },
    asksNumber,
    toggleNumber: () => askNumber(!asksNumber),
    otherNumber,
    setOtherNumber,
    showsHistory,
    toggleHistory: () => showHistory(!showsHistory),

    linkAddress,
    makeLink: () => void payment.createLink(({ path }) => setLinkAddress(getApiBaseUrl() + path)),
    dropLink: () => void payment.cancelLink(() => setLinkAddress(undefined)),
    shareLink: () => {
      // If sharing fails, the address beside the button can be copied.
      if (linkAddress) void share.text({ message: linkAddress }).catch(() => undefined);
    },
  };
}

export type OrderPaymentState = ReturnType<typeof useOrderPaymentPart>;
