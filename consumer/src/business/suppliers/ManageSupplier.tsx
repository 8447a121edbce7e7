/*
 * Draws the favourite, approval and removal buttons of one supplier, and under them how the last
 * write went. The writes come from the parent, so a change started elsewhere on the same card
 * locks these buttons too. Removal takes two presses: the first only opens a question, and its yes
 * button calls `writes.remove`.
 */
import { Button, Question, Row } from '@marevo/ui';
import { useState } from 'react';
import type { BusinessSupplier } from '../../records/business/suppliers';
import { StepOutcome } from '../page/StepOutcome';
import { supplierInWords } from './supplierInWords';
import type { SupplierWrites } from './useSupplierWrites';

interface ManageSupplierProps {
  supplier: BusinessSupplier;
  writes: SupplierWrites;
  /**
   * Handed to `writes.remove` as its closing step. The list announces a removal once this has
   * dispatched 'removed', so `done.remove` has no text here.
   */
  onRemoved: () => void;
}

/** The marks that a manager gives a supplier, and the way out of the list. */
export function ManageSupplier({ supplier, writes, onRemoved }: ManageSupplierProps) {
  // While true, the question stands in place of the remove button, and "Keep supplier" brings the
  // button back.
  const [isAsked, setIsAsked] = useState(false);
  const { preferred, approved } = supplier;
  const about = supplierInWords(supplier);
  // `busy` locks the buttons during a write, while `running` names that write: with 'approval',
  // only the approval button shows that it is loading.
  const { busy, running } = writes;
  return (
    <>
      <Row gap={2} evenButtons>
        <Button
          size="sm"
          variant="secondary"
          about={about}
          disabled={busy}
          loading={running === 'favourite'}
          onPress={() => void writes.mark()}
        >
          {preferred ? 'Remove favourite' : 'Make favourite'}
        </Button>
        <Button
          size="sm"
          variant="secondary"
          about={about}
          disabled={busy}
          loading={running === 'approval'}
          onPress={() => void writes.approve()}
        >
          {approved ? 'Remove approval' : 'Approve supplier'}
        </Button>
        {!isAsked && (
          <Button size="sm" variant="secondary" about={about} disabled={busy} onPress={() => setIsAsked(true)}>
            Remove supplier
          </Button>
        )}
      </Row>
      {isAsked && (
        <Question
          plain
          title="Remove this supplier from your list and buying rules?"
          yes="Yes, remove"
          no="Keep supplier"
          variant="danger"
          disabled={busy}
          busy={running === 'remove'}
          onYes={() => void writes.remove(onRemoved)}
          onNo={() => setIsAsked(false)}
        />
      )}
      <StepOutcome
        work={writes}
        done={{ favourite: 'Favourite updated.', approval: 'Supplier permission updated.', remove: undefined }}
      />
    </>
  );
}
