/*
 * Puts two buttons below a product: one unfolds the seller's profile, the other opens a chat about
 * the product. The chat button appears only where that route is open, and is disabled while a chat
 * is being opened. A failure to open it is told below.
 */
import { AnswerAlert, Button, IntoView, Row, Stack } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { serverMessage } from '../../api/serverMessage';
import { useOpenMerchantChat } from '../../chats/merchant/useOpenMerchantChat';
import { isRouteOpen } from '../../session/isRouteOpen';
import { merchantProfileQuery } from '../../shared/merchantProfile';
import { ShopProfile } from './ShopProfile';

interface MerchantPanelProps {
  merchantId: string;
  productId: string;
  /** The product is a spare part. */
  parts?: boolean;
}

/** Who sells this, and a way to ask them. */
export function MerchantPanel({ merchantId, productId, parts = false }: MerchantPanelProps) {
  const [open, setOpen] = useState(false);
  // The profile is first read when the panel is opened. Closing it only disables the query and
  // leaves the data in place, which is why the display checks `open` as well.
  const { data: profile, isLoading } = useQuery({ ...merchantProfileQuery(merchantId), enabled: open });
  const { openChat, busy, error } = useOpenMerchantChat();
  // The chat doesn't wait for the profile: until that has been read, the title is empty.
  const ask = () => openChat({ merchantId, productId, parts, title: profile?.business_name ?? '' });
  return (
    <Stack gap={3}>
      <Row gap={2} evenButtons>
        <Button
          variant="secondary"
          size="sm"
          icon="store"
          expanded={open}
          loading={open && isLoading}
          onPress={() => setOpen(!open)}
        >
          {parts ? 'About this shop' : 'Merchant info'}
        </Button>
        {isRouteOpen('MerchantChat') && (
          <Button variant="secondary" size="sm" icon="message" disabled={busy} onPress={() => void ask()}>
            {parts ? 'Ask seller about this part' : 'Ask the merchant'}
          </Button>
        )}
      </Row>
      {open && profile && (
        <IntoView>
          <ShopProfile profile={profile} />
        </IntoView>
      )}
      {error !== undefined && (
        <AnswerAlert tone="alert">{serverMessage(error, 'Could not open the chat with the merchant.')}</AnswerAlert>
      )}
    </Stack>
  );
}
