/*
 * Edits the terms of one offer in a single card. `useOfferEditor` holds the form, and the same
 * editor object is handed to each part, so that pack, price, quantity prices and rules all read
 * and change one state. Nothing is saved part by part: SaveTerms at the foot saves the form as a
 * whole, reports the outcome, and offers to reload or close. The props `simple` and
 * `focusQuantity` decide only which parts are shown and which start folded.
 */
import {
  AnswerAlert,
  Button,
  Card,
  ConfirmButton,
  formatUgx,
  InlineAlert,
  Stack,
  ThemedText,
  useBackCloses,
} from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import { useState } from 'react';
import { PanelToggle } from '../../shared/PanelToggle';
import { priceDigits } from '../../shared/priceInCents';
import { PackAndPrice } from './PackAndPrice';
import { QuantityPrices } from './QuantityPrices';
import { SellingRules } from './SellingRules';
import { SmallestOrder } from './SmallestOrder';
import { type EditedOffer, type OfferEditor, useOfferEditor } from './useOfferEditor';

export interface OfferEditorCardProps extends EditedOffer {
  onCancel?: () => void;
  /** What is changed rarely is folded away at first. */
  simple?: boolean;
  /** Only the lower prices for bigger orders. */
  focusQuantity?: boolean;
  /** The phone's Back closes the editor, but not while it saves: nobody would read what became of the price. */
  closesByBack?: boolean;
}

/** Sets the terms of an offer: the pack and its price, lower prices for bigger orders, and who may buy. */
export function OfferEditorCard({
  onCancel,
  simple = false,
  focusQuantity = false,
  closesByBack = false,
  ...edited
}: OfferEditorCardProps) {
  const { id, offer, farm = false } = edited;
  const editor = useOfferEditor(edited);
  // During a save, Back gets a function that does nothing in place of `onCancel`, so the card
  // stays until the outcome can be read.
  useBackCloses(closesByBack && (editor.isSaving ? stay : onCancel));
  // Read on the first render only. Prices that are added or reloaded later do not open or fold the
  // panel; after that, the toggle alone does.
  const [showsPrices, setShowsPrices] = useState(!simple && !!offer?.tiers.length);
  // Counted in the form, not in the offer, so prices not yet saved are included: two give " (2)",
  // none gives no brackets.
  const count = editor.form.tiers.length;
  const number = count > 0 ? ` (${count})` : '';
  const part = { editor, productId: id };
  return (
    <Card testID="seller-offer-terms">
      <Stack gap={5}>
        {!focusQuantity && (
          <>
            <PackAndPrice {...part} folds={simple} startsOpen={!simple || !offer} farm={farm} />
            <SmallestOrder editor={editor} folds={simple} />
            <PanelToggle
              icon="tag"
              isOpen={showsPrices}
              onToggle={() => setShowsPrices(!showsPrices)}
              disabled={editor.isLocked}
              labels={[`Prices for bigger orders${number}`, `Hide quantity prices${number}`]}
            />
          </>
        )}
        {(focusQuantity || showsPrices) && <QuantityPrices {...part} />}
        {!focusQuantity && <SellingRules editor={editor} startsOpen={!simple && hasRules(offer)} />}
        <SaveTerms editor={editor} label={simple ? 'Save changes' : 'Save wholesale price'} onCancel={onCancel} />
      </Stack>
    </Card>
  );
}

const stay = () => undefined;

/**
 * A multiple of 1, or none, restricts nobody. Only a real rule opens that panel at the start, lest
 * it be overlooked.
 */
const hasRules = (offer: EditedOffer['offer']) =>
  !!offer && ((offer.order_multiple ?? 1) !== 1 || offer.visibility === 'RELATIONSHIP_ONLY');

interface SaveTermsProps {
  editor: OfferEditor;
  label: string;
  onCancel?: () => void;
}

/**
 * `problem` does two jobs: while it is set, it replaces the sentence about the normal price and
 * disables saving; null lets both through. The reload button appears once there is a change, a
 * failure or a saved offer to react to. It asks for confirmation if a failure is shown and the
 * user has touched the form, because reloading discards what was typed.
 */
function SaveTerms({ editor, label, onCancel }: SaveTermsProps) {
  const { form, online, changed, isRefused, failure, isSaved, isSaving, isLocked, isReloading, problem } = editor;
  // Shared by the plain button and the one that asks first, so that both reload in the same way
  // and neither can during a save.
  const reload = {
    block: true,
    variant: 'secondary',
    loading: isReloading,
    disabled: isSaving,
    onPress: () => void editor.startAgain(),
  } as const;
  // A change that comes with a refusal is announced like the other answers to a save; otherwise it
  // is an ordinary notice.
  const ChangedAlert = isRefused ? AnswerAlert : InlineAlert;
  return (
    <Stack gap={3}>
      <ThemedText variant="bodySmall" tone="muted">
        Retail and POS prices do not change. Existing orders keep their agreed prices.
      </ThemedText>
      {!online && <InlineAlert tone="warning">Connect to the internet to save.</InlineAlert>}
      {changed && <ChangedAlert tone="warning">{changed}</ChangedAlert>}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {isSaved && <AnswerAlert>Saved.</AnswerAlert>}
      {/* The field stands far above: few notice there that a zero is missing. */}
      <ThemedText>
        {problem ?? `The normal price is ${formatUgx(priceDigits(form.price))} for one ${unitLabel(form.tradeUnit)}.`}
      </ThemedText>
      <Button
        block
        size="lg"
        icon="check"
        testID="save-offer"
        loading={isSaving}
        disabled={isLocked || problem !== null}
        onPress={() => void editor.save()}
      >
        {label}
      </Button>
      {(changed || failure || isSaved) &&
        (failure && editor.isTouched ? (
          <ConfirmButton
            {...reload}
            confirm={{
              title: 'Reload current offer?',
              body: 'This deletes what you typed here.',
              confirmLabel: 'Reload',
            }}
          >
            Reload current offer
          </ConfirmButton>
        ) : (
          <Button {...reload}>Reload current offer</Button>
        ))}
      {onCancel && (
        <Button
          block
          variant="secondary"
          disabled={isSaving}
          onPress={() => {
            // Comes before `onCancel`, which may take this card, and the editor with it, off the
            // screen.
            editor.drop();
            onCancel();
          }}
        >
          Close
        </Button>
      )}
    </Stack>
  );
}
