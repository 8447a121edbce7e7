import { AnswerAlert, Button, errorMessage, Stack, TextInput } from '@marevo/ui';
import { arrivedAnyway } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { createRfqs } from '../../api/calls/priceRequests';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import { PanelToggle } from '../../shared/PanelToggle';
import type { OfferPartProps } from '../useOffer';
import { confirmOffer, type SeenOffer } from './confirmOffer';

/** Asks the shop for another price for the quantity on screen. */
export function AskForPrice({ offer, review }: OfferPartProps) {
  const navigation = useNavigation<WholesaleNavigation>();
  const queries = useQueryClient();
  const { state, change, action, busy, mayAct, session, replaceReview } = offer;
  const { message, asked, askProblem, asksForPrice = false } = state;
  if (state.saved || state.saving) return null;

  const ask = () =>
    action.run('ask', async () => {
      if (!session) return;
      change({ askProblem: undefined });
      try {
        await sendRequest({ token: session.token, review, onChanged: replaceReview }, message.trim());
      } catch (error) {
        change({ askProblem: errorMessage(error) });
        return;
      }
      change({ asked: true });
      void queries.invalidateQueries({ queryKey: ['rfqs'] });
    });

  return (
    <Stack gap={3}>
      <PanelToggle
        isOpen={asksForPrice}
        onToggle={() => change({ asksForPrice: !asksForPrice })}
        disabled={busy}
        labels={['Ask for a different price', 'Hide price request']}
      />
      {asksForPrice && (
        <>
          <TextInput
            label="Message to shop (optional)"
            value={message}
            maxLength={1000}
            multiline
            onChangeText={(text) => change({ message: text })}
          />
          <Button block loading={action.running === 'ask'} disabled={!mayAct || asked} onPress={() => void ask()}>
            Send price request
          </Button>
          {askProblem && <AnswerAlert tone="alert">{askProblem}</AnswerAlert>}
          {asked && (
            <>
              <AnswerAlert tone="success">Price request sent. No money has been paid.</AnswerAlert>
              <Button
                block
                variant="secondary"
                onPress={() => navigation.push('Wholesale', { wholesaleSide: 'BUY', buyTab: 'prices' })}
              >
                See price requests
              </Button>
            </>
          )}
        </>
      )}
    </Stack>
  );
}

async function sendRequest(seen: SeenOffer, note: string): Promise<void> {
  await confirmOffer(seen);
  const { offer, quote, supplier } = seen.review;
  const { created, refused } = await createRfqs({
    seller_merchant_ids: [supplier.merchant_id],
    lines: [{ merchant_product_id: offer.merchant_product_id, quantity: quote.quantity }],
    note: note || undefined,
    // A lost answer must not read as if nothing was sent.
  }).catch((error) => arrivedAnyway<never>(error, async () => undefined));
  if (created.length === 0) throw new Error(refused[0]?.reason ?? 'Could not ask for a different price.');
}
