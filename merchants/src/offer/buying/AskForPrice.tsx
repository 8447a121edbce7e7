/*
 * Lets a buyer ask the shop for another price for the quantity in the current quote, with an
 * optional message. Sending has two steps under one action: confirmOffer checks the reviewed offer
 * first, and then useNewPriceRequest sends the message. The message lives in a kept form tied to
 * the account and the offer, while the open panel, the quantity asked for and the problem live in
 * the offer's state.
 */
import { AnswerAlert, Button, errorMessage, Stack, TextInput } from '@marevo/ui';
import { useKeptForm } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { accountKey } from '../../api/clientSession';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import { PanelToggle } from '../../shared/PanelToggle';
import type { OfferPartProps } from '../useOffer';
import { confirmOffer } from './confirmOffer';
import { useNewPriceRequest } from './useNewPriceRequest';

/** Asks the shop for another price for the quantity on screen. */
export function AskForPrice({ offer, review }: OfferPartProps) {
  const navigation = useNavigation<WholesaleNavigation>();
  const { state, change, action, busy, mayAct, session, replaceReview } = offer;
  const form = useKeptForm([accountKey('price request'), review.offer.wholesale_offer_id], { message: '' });
  const { message } = form.values;
  const { quantity } = review.quote;
  // The default applies until the buyer uses the toggle: the panel starts open if the form is open
  // or a request was made. After that the stored true or false wins.
  const { askProblem, asksForPrice = form.isOpen || state.asked !== undefined } = state;
  const { send, busy: isAsking, failure, isSent } = useNewPriceRequest(review, asksForPrice);
  // The success note holds for one quantity. After asking for 10 and changing to 20, isAsked is
  // false and the button can be used again.
  const isAsked = isSent && state.asked === quantity;
  // This return must stay below the hooks, which React needs to run in the same order on each
  // render.
  if (state.saved || state.saving) return null;

  const ask = () =>
    action.run('ask', async () => {
      if (!session) return;
      change({ askProblem: undefined });
      try {
        await confirmOffer({ token: session.token, review, onChanged: replaceReview });
      } catch (error) {
        change({ askProblem: errorMessage(error) });
        // A failed confirmation ends here, so no request goes out for an offer that could not be
        // confirmed.
        return;
      }
      // The quantity is noted before sending. If sending fails, isSent still keeps the success
      // note away.
      change({ asked: quantity });
      await send(message.trim(), form);
    });
  const problem = askProblem ?? failure;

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
            onChangeText={(text) => form.change({ message: text })}
          />
          <Button
            block
            loading={isAsking || action.running === 'ask'}
            disabled={!mayAct || isAsked}
            onPress={() => void ask()}
          >
            Send price request
          </Button>
          {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
          {isAsked && (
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
