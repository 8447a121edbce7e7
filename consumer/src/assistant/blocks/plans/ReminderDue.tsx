/*
 * Tells the customer that a reminder is due and, if the block has an offer, shows it with a button
 * to its product. ReminderDue picks the title and the reason for the news; Offer lists the price,
 * the facts and the reasons for and against. Neither sends an action, as the button only opens the
 * product.
 */
import { Button, formatUgx, lookUp, Stack, ThemedText } from '@marevo/ui';
import { amountOf, numberOf, recordsOf, textOf } from '../../../records/assistant/blockFields';
import { REMINDER_TITLE } from '../../../texts/assistantTexts';
import { joined } from '../../../texts/joined';
import { AVAILABILITY_COPY } from '../../../texts/offerComparison';
import type { OfferReason } from '../../../texts/offerReasons';
import type { BlockProps } from '../BlockContext';
import { ReasonLines } from '../ReasonLines';

/** A reminder whose time has come, with the offer that it is about. */
export function ReminderDue({ block, ctx }: BlockProps) {
  const [trigger, note] = [textOf(block.trigger_type), textOf(block.note)];
  const threshold = numberOf(block.threshold_value);
  // The cast checks nothing, so the code below allows for a missing offer: the title and the note
  // then stand alone.
  const offer = block.offer as Record<string, unknown> | null | undefined;
  // An unknown trigger gets the title for a date. The price sentence needs the PRICE_BELOW
  // trigger, a threshold and an offer, because it compares the last two.
  return (
    <Stack gap={2} testID="block-reminder-due">
      <ThemedText variant="subheading" accessibilityRole="header">
        {lookUp(REMINDER_TITLE, trigger) ?? REMINDER_TITLE.DATE}
      </ThemedText>
      {note !== '' && <ThemedText>{note}</ThemedText>}
      {trigger === 'PRICE_BELOW' && threshold !== undefined && offer && (
        <ThemedText>
          {`Now ${formatUgx(amountOf(offer.price))}, you asked to hear when it was below ${formatUgx(threshold)}.`}
        </ThemedText>
      )}
      {offer && <Offer offer={offer} onOpen={() => ctx.openProduct(textOf(offer.product_id))} />}
    </Stack>
  );
}

function Offer({ offer, onOpen }: { offer: Record<string, unknown>; onOpen: () => void }) {
  const name = textOf(offer.name);
  // A delivery fee of 0 is still a fact and is shown, while null or undefined leaves it out. A
  // missing seller_open reads as closed.
  const facts = [
    offer.merchant_name,
    offer.seller_open ? 'Open now' : 'Closed right now',
    lookUp(AVAILABILITY_COPY, textOf(offer.availability)),
    offer.delivery_fee != null && `Delivery ${formatUgx(amountOf(offer.delivery_fee))}`,
  ];
  return (
    <Stack gap={2} testID="reminder-offer">
      <ThemedText variant="subheading">{name}</ThemedText>
      <ThemedText>{formatUgx(amountOf(offer.price))}</ThemedText>
      <ThemedText variant="bodySmall">{joined(facts, ' · ')}</ThemedText>
      <ReasonLines
        reasons={recordsOf(offer.reasons) as unknown as OfferReason[]}
        tradeOffs={recordsOf(offer.trade_offs) as unknown as OfferReason[]}
      />
      <Button variant="secondary" about={name} onPress={onOpen}>
        View item
      </Button>
    </Stack>
  );
}
