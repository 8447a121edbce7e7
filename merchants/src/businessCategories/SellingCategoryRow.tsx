/*
 * Shows one category of the selling list with its status and reason, and offers the changes which
 * that status allows. Buttons either start a write through `card.change` or set a choice through
 * `card.choose`: removing a category first sets `stopping`, which opens the question under this
 * row, and adding one sets `adding` for the rest of the page. Since the card is shared, a choice
 * or a running write made in one row is seen by the others.
 */
import { Badge, Button, Icon, Question, Row, Stack, ThemedText } from '@marevo/ui';
import { CategoryPicture } from '@marevo/ui/catalogue';
import { StyleSheet, View } from 'react-native';
import type { SellingCategory } from '../records/BusinessCategories';
import { changeOf, hideInStore, stopSelling, takeBackChoice } from './categoryChanges';
import { isForGoods, mayBeAskedFor, STATUS_LABEL } from './categoryStatus';
import type { CategoryCard } from './useBusinessCategories';

interface SellingCategoryRowProps {
  entry: SellingCategory;
  card: CategoryCard;
}

/** One category: how far the right to sell in it has come, and what the business can do about it. */
export function SellingCategoryRow({ entry, card }: SellingCategoryRowProps) {
  // A status without a label is shown as it came, so a new one from the server still gives a
  // readable badge, in the alert tone.
  const { category, status, hidden, reason } = entry;
  return (
    <Stack gap={3} testID={`bc-row-${category.id}`}>
      <Row align="flex-start">
        <CategoryPicture node={category} fallback={<Icon name="store" size={28} />} style={styles.picture} />
        <View style={styles.words}>
          <ThemedText variant="label">{category.name}</ThemedText>
          <Row wrap gap={2}>
            <Badge tone={status === 'APPROVED' ? 'neutral' : 'alert'}>{STATUS_LABEL[status] ?? status}</Badge>
            {hidden && <Badge>Hidden from my workspace</Badge>}
          </Row>
          {reason && (
            <ThemedText variant="bodySmall" tone="muted">
              {reason}
            </ThemedText>
          )}
        </View>
      </Row>
      <RowActions entry={entry} card={card} />
      {card.choices.stopping === category.id && <StopSelling entry={entry} card={card} />}
    </Stack>
  );
}

/**
 * An approved category for goods can be hidden or removed. One in "PENDING_REVIEW" can be
 * withdrawn or asked for again, "REJECTED" can just be asked for again, and "PENDING" gets no
 * buttons. Hiding sends the wanted state, not a toggle: with `hidden` false it sends `on: true`,
 * so repeating it gives the same result.
 */
function RowActions({ entry: { category, status, hidden }, card }: SellingCategoryRowProps) {
  // `running` is compared with the name of each change, so the spinner appears on the button that
  // started the write, while `busy` disables the buttons of all rows.
  const { view, choose, change, running, busy } = card;
  const { id, name } = category;
  // Approval is not enough: vehicles and property are managed through roles, so their rows get no
  // hide or remove button.
  const isOnSale = status === 'APPROVED' && isForGoods(category);
  // Leaves before the row is drawn, so that a category without actions adds no empty gap to the
  // stack.
  if (!isOnSale && !mayBeAskedFor(status)) return null;
  const small = { size: 'sm', variant: 'secondary', about: name, disabled: busy } as const;
  return (
    <Row gap={2} evenButtons>
      {isOnSale && (
        <>
          <Button
            {...small}
            loading={running === changeOf('hide', id)}
            onPress={() => void change(hideInStore(id, !hidden))}
            testID={`bc-hide-${id}`}
          >
            {hidden ? 'Show in My Store' : 'Hide in My Store'}
          </Button>
          <Button {...small} onPress={() => choose({ stopping: id })} testID={`bc-stop-${id}`}>
            Remove category
          </Button>
        </>
      )}
      {status === 'PENDING_REVIEW' && (
        <Button
          {...small}
          loading={running === changeOf('withdraw', id)}
          onPress={() => void change(takeBackChoice(view, id))}
          testID={`bc-withdraw-${id}`}
        >
          Remove pending choice
        </Button>
      )}
      {mayBeAskedFor(status) && (
        <Button {...small} onPress={() => choose({ adding: id })} testID={`bc-rerequest-${id}`}>
          Add category
        </Button>
      )}
    </Row>
  );
}

/** Asks before the right to sell is given up. */
function StopSelling({ entry: { category }, card: { view, choose, change, running, busy } }: SellingCategoryRowProps) {
  // Cancelling clears `stopping` alone, as `choose` merges into the other choices. When the write
  // closes, it empties them all, which takes this question away. The `view` passed on fixes the
  // status the member saw, so the removal does not go ahead on a status that has changed since.
  const { id, name } = category;
  return (
    <Question
      plain
      title={`Remove ${name}?`}
      text="You will not be able to add new listings in this category. Existing products and orders stay. To stop selling an existing product, change its availability."
      yes="Remove now"
      no="Cancel"
      variant="danger"
      disabled={busy}
      busy={running === changeOf('stop', id)}
      onYes={() => void change(stopSelling(view, id))}
      onNo={() => choose({ stopping: undefined })}
      testID="bc-stop-send"
    />
  );
}

/**
 * `flex: 1` gives the words the width beside the picture, so a long name wraps within the row.
 */
const styles = StyleSheet.create({
  picture: { width: 56, height: 56, borderRadius: 8 },
  words: { flex: 1, gap: 6 },
});
