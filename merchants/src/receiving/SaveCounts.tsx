/*
 * Takes the counts of all lines to one save, with a summary to confirm first. A held save comes
 * before everything else: the user then either repeats the same request or drops it, and cannot
 * start a new one. Otherwise askToSave switches between the save button and the summary, and save
 * is called from the summary alone. Whether saving is possible is decided outside, by canSave, and
 * both steps obey it.
 */
import { AnswerAlert, Button, InlineAlert, IntoView, Stack, ThemedText } from '@marevo/ui';
import type { ReceivingLine } from '../records/GoodsReceiving';
import type { Receiving } from './useReceiving';

interface SaveCountsProps {
  receiving: Receiving;
  lines: readonly ReceivingLine[];
}

/** Records what was counted, once, after a last look at it. */
export function SaveCounts({ receiving, lines }: SaveCountsProps) {
  const { review, running, failure, canSave, isAsked, askToSave, held, assisted } = receiving;
  // A line with its fields open but empty is in checkedLines and not in counted. With one such
  // line and another marked all good, the text says 2 products checked, while the summary lists
  // one.
  const { isInvalid, isStale, counted, checkedLines, openLines } = review;
  // Also hides the notice about changed quantities, as a read during the save may already show the
  // effect of that very save.
  const isSaving = running === 'save';
  // Failures of posting and finishing are shown by their own parts, so they are passed over here.
  const failed = failure?.action === 'save' && <AnswerAlert tone="alert">{failure.text}</AnswerAlert>;
  if (held) {
    return (
      <Stack gap={3}>
        <InlineAlert tone="warning">
          We may have received your last save. Retry the same check, not a new one.
        </InlineAlert>
        {failed}
        <Button block loading={isSaving} onPress={() => void receiving.saveAgain()}>
          Check / retry same save
        </Button>
        <Button block variant="secondary" disabled={isSaving} onPress={receiving.dropHeld}>
          Check current record instead
        </Button>
      </Stack>
    );
  }
  // Nothing to count and nothing counted, so the controls go, but the message of a failed save
  // must still be seen.
  if (openLines === 0 && checkedLines === 0) return failed;
  // A checked line may be gone from the order after a new read, hence the fallback.
  const nameOf = (id: string) => lines.find(({ line_id }) => line_id === id)?.product_name ?? 'Product';
  return (
    <Stack gap={3}>
      <ThemedText>
        {`${checkedLines} of ${openLines} products checked now. Leave goods still on the way unchecked.`}
      </ThemedText>
      {isInvalid && (
        <InlineAlert tone="alert">
          Use whole numbers. Good, damaged, rejected and missing goods together cannot exceed the number still to check.
        </InlineAlert>
      )}
      {isStale && !isSaving && (
        <InlineAlert tone="warning" action={{ label: 'Start checking again', onPress: receiving.dropChecks }}>
          Someone changed received quantities. Check the goods again.
        </InlineAlert>
      )}
      {failed}
      {isAsked ? (
        <IntoView>
          <Stack gap={3}>
            <ThemedText variant="subheading" accessibilityLiveRegion="polite">
              Save the goods you checked?
            </ThemedText>
            {counted.map(({ po_line_id, accepted, damaged, rejected, missing, excess }) => (
              <ThemedText key={po_line_id}>
                {`${nameOf(po_line_id)}: ${accepted} good, ${damaged} damaged, ${rejected} wrong, ${missing} missing, ${excess} extra`}
              </ThemedText>
            ))}
            <ThemedText tone="muted">
              {`${assisted ? '' : 'Only good goods can be added to stock. '}Damaged, wrong and missing goods open a problem report.`}
            </ThemedText>
            <Button block disabled={!canSave} loading={isSaving} onPress={() => void receiving.save()}>
              Yes, save checked goods
            </Button>
            <Button block variant="secondary" disabled={isSaving} onPress={() => askToSave(false)}>
              Go back
            </Button>
          </Stack>
        </IntoView>
      ) : (
        <Button block disabled={!canSave} onPress={() => askToSave(true)}>
          Save checked goods
        </Button>
      )}
    </Stack>
  );
}
