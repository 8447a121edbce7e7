/*
 * Draws one supplier with its facts, goods, comparison button, manager's controls and agreement
 * records. Which goods are open and who is compared is not held here: both arrive as props and
 * change through `dispatch`. The card makes one `useSupplierWrites` object and gives it to both
 * ManageSupplier and AgreementRecords, so they share its progress and outcome.
 */
import { Button, Card, Row, Stack } from '@marevo/ui';
import { memo } from 'react';
import type { BusinessSupplier } from '../../records/business/suppliers';
import { AgreementRecords } from './AgreementRecords';
import { ManageSupplier } from './ManageSupplier';
import { SupplierFacts } from './SupplierFacts';
import { SupplierGoods } from './SupplierGoods';
import { supplierInWords } from './supplierInWords';
import type { SuppliersDispatch } from './suppliersState';
import { useSupplierWrites } from './useSupplierWrites';

interface SupplierCardProps {
  supplier: BusinessSupplier;
  canManage: boolean;
  /**
   * True for the one supplier in `goodsOf`. A press then sends undefined to close the goods;
   * otherwise it sends this id, which also closes those of another card.
   */
  showsGoods: boolean;
  /**
   * A compared supplier can still be taken out when there is no room left, as its button is
   * disabled only if both this and `canCompare` are false.
   */
  isCompared: boolean;
  /** Whether the comparison has room for one more. */
  canCompare: boolean;
  /**
   * Must stay the same function between renders, or `memo` no longer spares the other cards a
   * redraw.
   */
  dispatch: SuppliersDispatch;
}

/** One supplier, with all that the business notes about them. */
export const SupplierCard = memo(function SupplierCard({
  supplier,
  canManage,
  showsGoods,
  isCompared,
  canCompare,
  dispatch,
}: SupplierCardProps) {
  const { id, availability } = supplier;
  const about = supplierInWords(supplier);
  // Called even if the member cannot manage, since hooks may not depend on a condition and
  // AgreementRecords needs the writes in either case.
  const writes = useSupplierWrites(supplier);
  return (
    <Card>
      <Stack gap={3}>
        <SupplierFacts supplier={supplier} />
        <Row gap={2} evenButtons>
          <Button
            size="sm"
            variant="secondary"
            about={about}
            disabled={availability === 'RESTRICTED'}
            expanded={showsGoods}
            onPress={() => dispatch({ type: 'goodsShown', supplierId: showsGoods ? undefined : id })}
          >
            {showsGoods ? 'Hide goods' : 'Check goods now'}
          </Button>
          <Button
            size="sm"
            variant="secondary"
            about={about}
            disabled={!isCompared && !canCompare}
            onPress={() => dispatch({ type: 'compared', supplierId: id })}
          >
            {isCompared ? 'Remove from comparison' : 'Compare supplier'}
          </Button>
        </Row>
        {showsGoods && <SupplierGoods supplierId={id} />}
        {canManage && (
          <ManageSupplier
            supplier={supplier}
            writes={writes}
            onRemoved={() => dispatch({ type: 'removed', supplierId: id })}
          />
        )}
        <AgreementRecords supplier={supplier} writes={writes} canManage={canManage} />
      </Stack>
    </Card>
  );
});
