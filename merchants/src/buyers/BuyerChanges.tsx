/*
 * Offers the changes that fit a buyer's status and has each one confirmed before it is sent. A tap
 * on a button stores the change together with the buyer's `updated_at`; the question then replaces
 * the buttons, and confirming it writes through the shared `work`. That stored time ties the
 * confirmation to the state the member decided on: it is sent with the request and compared with
 * later reads.
 */
import { Button, Question, Stack } from '@marevo/ui';
import { DECIDE_AGAIN } from '@marevo/ui/writes';
import { useState } from 'react';
import { type RelationshipChange, updateRelationship } from '../api/calls/sellerShop';
import type { WholesaleRelationship } from '../records/RegularBuyer';
import { PanelToggle } from '../shared/PanelToggle';
import type { BuyerWork } from './useBuyerWork';

/**
 * `body` is what is sent, and `isDone` recognises its effect in a later read, which matters when
 * the answer to the write is lost.
 */
interface BuyerChange {
  question: string;
  body: RelationshipChange;
  /** `now` is absent where the buyer has left the list. */
  isDone: (now?: WholesaleRelationship) => boolean;
}

/**
 * `satisfies` checks the entries but keeps their names, so `ask` accepts just these keys.
 */
const CHANGES = {
  accept: {
    question: 'Accept as a regular buyer?',
    body: { action: 'approve' },
    isDone: (now) => now?.status === 'ACTIVE',
  },
  decline: {
    question: 'Decline this request?',
    body: { action: 'decline' },
    // A buyer who has left the list counts as declined, since `now` is then undefined. An "ACTIVE"
    // one does not: somebody else accepted the request.
    isDone: (now) => now?.status !== 'REQUESTED' && now?.status !== 'ACTIVE',
  },
  freeDeliveryOff: {
    question: 'Turn off this buyer’s free delivery benefit?',
    body: { free_delivery_enabled: false },
    // Compares with `false` itself, so that a buyer missing from the list is not taken for one
    // whose benefit was turned off.
    isDone: (now) => now?.free_delivery_enabled === false,
  },
  freeDeliveryOn: {
    question: 'Allow this buyer to qualify for your free delivery rules?',
    body: { free_delivery_enabled: true },
    isDone: (now) => now?.free_delivery_enabled === true,
  },
  suspend: {
    question: 'Remove regular-buyer benefits? They can still buy public goods.',
    body: { action: 'suspend' },
    isDone: (now) => now?.status === 'SUSPENDED',
  },
  restore: {
    question: 'Restore regular-buyer benefits and any saved prices?',
    body: { action: 'reactivate' },
    isDone: (now) => now?.status === 'ACTIVE',
  },
} satisfies Record<string, BuyerChange>;

interface BuyerChangesProps {
  buyer: WholesaleRelationship;
  work: BuyerWork;
}

/** Makes somebody a regular buyer, or changes what a regular buyer gets. Each change needs a second tap. */
export function BuyerChanges({ buyer, work }: BuyerChangesProps) {
  const { relationship_id: id, status, updated_at, free_delivery_enabled: isDeliveredFree } = buyer;
  /** The change, and the state of the buyer for which it was chosen. */
  const [asked, setAsked] = useState<{ change: BuyerChange; seen: string }>();
  const [showsSettings, setShowsSettings] = useState(false);
  // Returns the handler for a button. It clears what is left of the previous write, so an old
  // failure does not stand beside the new question.
  const ask = (name: keyof typeof CHANGES) => () => {
    work.clear();
    setAsked({ change: CHANGES[name], seen: updated_at });
  };

  // The hooks must stay above this early return, or their number would change between renders.
  if (asked) {
    const { change, seen } = asked;
    // While the write is under way, a newer `updated_at` may come from this very change, so it is
    // not reported as a change by somebody else.
    const hasChanged = seen !== updated_at && !work.busy;
    const save = () =>
      work.write({
        name: 'change',
        sends: [id, change.body],
        // Sends the time that was seen, not the current one, so that the server can tell on which
        // state the decision rests.
        send: () => updateRelationship(id, { ...change.body, expected_updated_at: seen }),
        isDone: ({ relationships }) => {
          const now = relationships.find(({ relationship_id }) => relationship_id === id);
          // Both parts are needed. A buyer who was already "ACTIVE" would otherwise pass for
          // restored, and a new time alone could come from another change. For a buyer who is
          // gone, the time differs and `change.isDone` decides: true for a decline, false for the
          // others.
          return now?.updated_at !== seen && change.isDone(now);
        },
        // False as well if the buyer is no longer in the list.
        isAsSeen: ({ relationships }) =>
          relationships.some((one) => one.relationship_id === id && one.updated_at === seen),
        changedText: DECIDE_AGAIN,
        close: () => setAsked(undefined),
      });
    const cancel = () => {
      work.clear();
      setAsked(undefined);
    };
    return (
      <Question
        title={change.question}
        text={hasChanged ? 'Buyer changed. Cancel and choose again.' : undefined}
        yes="Yes, confirm"
        no="Cancel"
        disabled={work.isLocked || hasChanged}
        busy={work.busy}
        onYes={() => void save()}
        onNo={cancel}
      />
    );
  }

  const button = { block: true, variant: 'secondary', disabled: work.isLocked } as const;
  if (status === 'REQUESTED') {
    return (
      <Stack gap={2}>
        <Button {...button} variant="primary" size="lg" icon="check" onPress={ask('accept')}>
          Accept buyer
        </Button>
        <Button {...button} onPress={ask('decline')}>
          Decline
        </Button>
      </Stack>
    );
  }
  // Takes every status other than "REQUESTED" and "ACTIVE", so an unfamiliar one also offers just
  // the restoring.
  if (status !== 'ACTIVE') {
    return (
      <Button {...button} onPress={ask('restore')}>
        Restore regular buyer
      </Button>
    );
  }
  // Reached by active buyers alone. The settings stay folded until opened, which keeps removal of
  // the benefits out of the way of a stray tap.
  return (
    <Stack gap={2}>
      <PanelToggle
        isOpen={showsSettings}
        onToggle={() => setShowsSettings(!showsSettings)}
        labels={['Buyer settings', 'Buyer settings']}
      />
      {showsSettings && (
        <>
          <Button {...button} onPress={ask(isDeliveredFree ? 'freeDeliveryOff' : 'freeDeliveryOn')}>
            {`Free delivery benefit: ${isDeliveredFree ? 'on' : 'off'}`}
          </Button>
          <Button {...button} onPress={ask('suspend')}>
            Remove regular-buyer benefits
          </Button>
        </>
      )}
    </Stack>
  );
}
