/*
 * Turns one answer into a bubble, lists of items, questions and buttons, and leaves out the parts
 * that the answer lacks. It keeps no state: items and the listing draft lead to other screens
 * through `onOpen`, while actions go back to the conversation through `onFollow`.
 */
import { Button, ChatBubble, formatUgx, ListGroup, ListRow, Row, Stack } from '@marevo/ui';
import type { AiCommerceAction, AiCommerceItem, AiCommerceReply } from '../../api/calls/aiCommerce';
import type { ScreenTarget } from '../../navigation/openScreen';

interface AiReplyProps {
  answer: AiCommerceReply;
  /**
   * Blocks the actions alone, since they may send something. Items and the draft open even while a
   * request runs.
   */
  canAct: boolean;
  onFollow: (action: AiCommerceAction) => void;
  onOpen: (screen: ScreenTarget) => void;
}

/** One answer, with what it found and what can be done next. */
export function AiReply({ answer, canAct, onFollow, onOpen }: AiReplyProps) {
  // Questions share one bubble: labels "Size?" and "Colour?" become two lines, each with a bullet.
  // The `!!` before a length matters, because a length of 0 would otherwise be rendered as bare
  // text outside a text element, which React Native does not allow.
  const { reply, results, comparison, questions, draft, actions } = answer;
  return (
    <Stack gap={3}>
      {reply ? <ChatBubble>{reply}</ChatBubble> : null}
      <Items items={results} onOpen={onOpen} />
      <Items title="New (businesses)" items={comparison?.new} onOpen={onOpen} />
      <Items title="Used (personal sellers)" items={comparison?.used} onOpen={onOpen} />
      {!!questions?.length && <ChatBubble>{questions.map(({ label }) => `• ${label}`).join('\n')}</ChatBubble>}
      {(draft || !!actions?.length) && (
        <Row gap={2} evenButtons>
          {draft && (
            <Button size="sm" onPress={() => onOpen({ route: 'SellListing', params: { listingId: draft.listing_id } })}>
              Review the listing draft
            </Button>
          )}
          {actions?.map((action) => (
            <Button
              key={action.label}
              size="sm"
              variant="secondary"
              disabled={!canAct}
              onPress={() => onFollow(action)}
            >
              {action.label}
            </Button>
          ))}
        </Row>
      )}
    </Stack>
  );
}

interface ItemsProps extends Pick<AiReplyProps, 'onOpen'> {
  title?: string;
  items?: AiCommerceItem[] | null;
}

/**
 * The key joins model and id, so a new and a used item with the same id do not clash. Anything but
 * "USED" opens as a product.
 */
function Items({ title, items, onOpen }: ItemsProps) {
  // Without this, a title could stand above an empty list.
  if (!items?.length) return null;
  return (
    <ListGroup title={title}>
      {items.map(({ model, id, title: name, price, condition, seller }) => (
        <ListRow
          key={`${model} ${id}`}
          title={name}
          subtitle={[
            model === 'USED' ? 'Used - personal seller' : `New - ${seller?.name || 'business'}`,
            formatUgx(price ?? 0),
            condition.toLowerCase(),
          ].join(' · ')}
          onPress={() =>
            onOpen(
              model === 'USED'
                ? { route: 'UsedListing', params: { listingId: id } }
                : { route: 'ProductDetail', params: { productId: id } },
            )
          }
        />
      ))}
    </ListGroup>
  );
}
