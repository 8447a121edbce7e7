import { Button, Card, IntoView, Stack } from '@marevo/ui';
import type { ReactNode } from 'react';
import { isAssistedCommerce } from '../../api/clientSession';
import { isRouteOpen } from '../../session/isRouteOpen';
import { SUPPORT_COPY } from '../../texts/supportTexts';
import { Muted } from '../Muted';
import { AskedBefore } from './AskedBefore';
import { followCaseText } from './followCaseText';
import { QuickOrderHelp } from './QuickOrderHelp';
import { SupportExchange } from './SupportExchange';
import { SupportSent } from './SupportSent';
import { useSupportContact } from './useSupportContact';

interface SupportContactProps {
  orderId?: string;
  buttonLabel?: string;
  /** Offers the usual reasons for help with an order. */
  quickOrderHelp?: boolean;
  /** What helps sooner if the wrong goods came, or damaged ones. */
  forBadGoods?: ReactNode;
  onOpenCase?: (caseId: string) => void;
  testID?: string;
}

/** The way to customer support, folded into one button at first. */
export function SupportContact(props: SupportContactProps) {
  const { orderId, buttonLabel, quickOrderHelp, forBadGoods, testID } = props;
  const onOpenCase = isRouteOpen('SupportCase') ? props.onOpenCase : undefined;
  const isQuick = quickOrderHelp && Boolean(orderId);
  const button = buttonLabel ?? (isQuick ? 'Get help with this order' : SUPPORT_COPY.button);
  const contact = useSupportContact({ button, orderId, isQuick });
  // Agents have to know it before they write for a customer who waits beside them.
  const tellsWhere = contact.isOpen && !contact.sent && isAssistedCommerce();
  const askedBefore = orderId && <AskedBefore orderId={orderId} withoutWhere={tellsWhere} onOpenCase={onOpenCase} />;
  return (
    <IntoView on={contact.isOpen ? 'open' : 'closed'}>
      {contact.isOpen ? (
        <Card>
          <Stack gap={3}>
            {!contact.sent && askedBefore}
            {tellsWhere && <Muted text={followCaseText()} />}
            {contact.sent ? (
              <SupportSent turns={contact.turns} {...contact.sent} onOpenCase={onOpenCase} />
            ) : isQuick ? (
              <QuickOrderHelp contact={contact} forBadGoods={forBadGoods} />
            ) : (
              <SupportExchange contact={contact} />
            )}
            {!contact.sent && (
              <Button variant="secondary" disabled={contact.busy} onPress={contact.close}>
                Close
              </Button>
            )}
          </Stack>
        </Card>
      ) : (
        <Stack gap={3}>
          <Button block variant="secondary" icon="support" testID={testID} onPress={contact.open}>
            {button}
          </Button>
          {askedBefore}
        </Stack>
      )}
    </IntoView>
  );
}
