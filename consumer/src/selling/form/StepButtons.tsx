import { Button, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { useListingActions } from '../save/useListingActions';
import { STEP_HINTS } from './listingChecks';
import type { ListingFormView } from './useListingForm';

/** Leads from step to step, and from the last one to Marevo. */
export function StepButtons({ view }: { view: ListingFormView }) {
  const { form, listing, steps, stage, complete, isPart, assisted, canAct, isUnsaved, work, goTo } = view;
  const { save, act } = useListingActions(view);
  const isLast = form.step >= steps;
  const isReady = complete.PICKUP && canAct;
  const isOnSale = listing?.state === 'ACTIVE';
  const isDraft = !listing || listing.state === 'DRAFT';
  // What stands above "Ask Marevo to check" comes or goes only while another step is shown, never under the finger.
  const [shownState, setShownState] = useState(listing?.state);
  if (!isLast && shownState !== listing?.state) setShownState(listing?.state);
  const hint = complete[stage] ? undefined : hintOf(view);
  return (
    <Stack gap={3}>
      {hint && <ThemedText tone="muted">{hint}</ThemedText>}
      {isLast && !work.online && <ThemedText tone="muted">Connect to the internet to send this item.</ThemedText>}
      {isLast && assisted && shownState === 'DRAFT' && (
        <ThemedText>Once Marevo has agreed, put it on sale. Each time you ask, a new check starts.</ThemedText>
      )}
      {/* Never changes places with "Ask Marevo to check": a tap by habit there takes Marevo's approval back. */}
      {isLast && assisted && (shownState === 'DRAFT' || shownState === 'REJECTED') && (
        <Button
          block
          size="lg"
          variant="secondary"
          disabled={!isReady || isUnsaved}
          loading={work.running === 'submit'}
          onPress={() => act('submit')}
        >
          Put approved item on sale
        </Button>
      )}
      {isLast ? (
        <Button
          block
          size="lg"
          // Pale in a saved draft: it may have been sent, and asking again would take Marevo's approval back.
          variant={assisted && isDraft && !isUnsaved && !form.isTried ? 'secondary' : 'primary'}
          testID={isOnSale ? 'c2c-save' : 'c2c-submit'}
          disabled={!isReady}
          loading={work.running === (isOnSale ? 'save' : 'send')}
          onPress={() => save(!isOnSale)}
        >
          {finalLabel(view)}
        </Button>
      ) : (
        <Button block size="lg" disabled={work.busy || !complete[stage]} onPress={() => goTo(form.step + 1)}>
          Next
        </Button>
      )}
      {isPart && stage === 'PICKUP' && isDraft && (
        <Button
          block
          variant="secondary"
          disabled={!isReady}
          loading={work.running === 'save'}
          onPress={() => save(false)}
        >
          Save for later
        </Button>
      )}
      {form.step > 1 && (
        <Button
          block
          variant="secondary"
          about={`step ${form.step - 1}`}
          disabled={work.busy}
          onPress={() => goTo(form.step - 1)}
        >
          Back
        </Button>
      )}
    </Stack>
  );
}

/**
 * A thing that is no part has many fields in one step, so the missing ones are named. While only the questions are
 * being read, none is missing, and the page says so beside them.
 */
function hintOf({ stage, isPart, missing }: ListingFormView): string | undefined {
  if (isPart || stage !== 'CONDITION') return STEP_HINTS[stage];
  return missing.length > 0 ? `Still missing: ${missing.join(', ')}.` : undefined;
}

function finalLabel({ listing, assisted, isPart }: ListingFormView): string {
  if (listing?.state === 'ACTIVE') return 'Save changes';
  if (assisted) return 'Ask Marevo to check';
  return isPart ? 'Send to Marevo (free)' : 'Put on sale (free)';
}
