/*
 * Edits the selling unit, how many stock items it holds, and its price. Each field writes straight
 * into the shared editor: the price through `change`, the unit and its count together through
 * `changePack`. The commission estimate follows the price as it is typed, before anything is
 * saved.
 */
import { AmountInput, InlineAlert, Stack, TextInput, ThemedText, TradeUnitPicker } from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import { useState } from 'react';
import { PanelToggle } from '../../shared/PanelToggle';
import { CommissionEstimate0211 } from '../commission/CommissionEstimate0211';
import { numberIn } from './offerForm';
import type { OfferEditor } from './useOfferEditor';

interface PackAndPriceProps {
  editor: OfferEditor;
  productId: string;
  /** The pack stands behind a button. */
  folds: boolean;
  /**
   * Must be true if `folds` is false: there is then no toggle to open the pack with. It counts on
   * the first render only.
   */
  startsOpen: boolean;
  /**
   * Adds a warning that a new pack size clears old prices. The clearing itself is left to the
   * editor.
   */
  farm: boolean;
}

/** In which unit the product is sold, such as a box, and what one costs. */
export function PackAndPrice({ editor, productId, folds, startsOpen, farm }: PackAndPriceProps) {
  const { form, change, isLocked } = editor;
  const [isOpen, setIsOpen] = useState(startsOpen);
  const unit = unitLabel(form.tradeUnit);
  return (
    <Stack>
      {folds && (
        <PanelToggle
          icon="package"
          isOpen={isOpen}
          onToggle={() => setIsOpen(!isOpen)}
          disabled={isLocked}
          labels={[`Change pack size (${form.perUnit || 1} in one ${unit})`, 'Hide pack size']}
        />
      )}
      {isOpen && <Pack editor={editor} unit={unit} farm={farm} />}
      <AmountInput
        aboveZero
        cents
        isGiven
        label={`Price for one ${unit} (UGX)`}
        value={form.price}
        editable={!isLocked}
        onChange={(price) => change({ price })}
      />
      <CommissionEstimate0211 wholesale merchantProductId={productId} price={form.price} />
    </Stack>
  );
}

interface PackProps extends Pick<PackAndPriceProps, 'editor' | 'farm'> {
  unit: string;
}

/**
 * Choosing another unit blanks the count, because 12 in a box says nothing about a sack; tapping
 * the same unit again keeps it. The count field stays while either value is set, so a count
 * without a unit can still be corrected. The warning compares with the offer in `current`, where a
 * missing unit equals ''. With 12 in a box, the last line reads "Selling one box uses 12 of your
 * stock items."
 */
function Pack({ editor, unit, farm }: PackProps) {
  const { form, current, changePack, isLocked } = editor;
  const { tradeUnit, perUnit } = form;
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">How do you sell this product?</ThemedText>
      {farm && (
        <ThemedText variant="bodySmall" tone="muted">
          Changing the pack size clears the old prices and quantities. Choose the pack first.
        </ThemedText>
      )}
      <TradeUnitPicker
        value={tradeUnit}
        disabled={isLocked}
        onChange={(chosen) => changePack(chosen, chosen === tradeUnit ? perUnit : '')}
      />
      {current && (current.trade_unit ?? '') !== tradeUnit && (
        <InlineAlert tone="warning">
          Check the pack size, price and quantity prices for the new selling unit before saving.
        </InlineAlert>
      )}
      {(tradeUnit || perUnit) && (
        <TextInput
          label={`How many stock items in one ${unit}? (blank = 1)`}
          inputMode="numeric"
          value={perUnit}
          editable={!isLocked}
          onChangeText={(typed) => changePack(tradeUnit, typed)}
        />
      )}
      {tradeUnit && (
        <ThemedText variant="bodySmall" tone="muted">
          Count the whole package as one if that is how you keep stock.
        </ThemedText>
      )}
      {tradeUnit && numberIn(perUnit) > 1 && (
        <ThemedText>{`Selling one ${unit} uses ${perUnit.trim()} of your stock items.`}</ThemedText>
      )}
    </Stack>
  );
}
