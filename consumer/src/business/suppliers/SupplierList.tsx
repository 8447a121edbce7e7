/*
 * Lays out the saved suppliers with the buying rule, the invitation and the comparison. It keeps
 * no state of its own: `state` says whose goods are open and who is compared, and the cards and
 * the comparison answer through `dispatch`. The compared suppliers are picked from the current
 * items, so they follow the order of the list.
 */
import { AnswerAlert, LongList, Stack, ThemedText } from '@marevo/ui';
import type { BusinessSupplier, BusinessSupplierList } from '../../records/business/suppliers';
import { canSaveSuppliers } from '../businessPermissions';
import { ComparisonCard } from '../market/ComparisonCard';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { BuyingRule } from './BuyingRule';
import { comparedSupplier } from './comparedSupplier';
import { InviteSupplier } from './InviteSupplier';
import { SupplierCard } from './SupplierCard';
import type { SuppliersDispatch, SuppliersState } from './suppliersState';

/**
 * Counts only chosen suppliers who are still in the list. If d1, d2 and d3 are chosen and d2
 * disappears, two remain and the other cards can be added again.
 */
const MOST_COMPARED = 3;

interface SupplierListProps {
  suppliers: BusinessSupplierList;
  state: SuppliersState;
  dispatch: SuppliersDispatch;
}

/** The sellers whom the business has saved, and its rule for buying from them. */
export function SupplierList({ suppliers, state, dispatch }: SupplierListProps) {
  // `canManage` comes with the list from the server and decides on the buying rule and the
  // managers' buttons. The invitation depends on the open business's permissions instead.
  const { items, canManage } = suppliers;
  const canInvite = canSaveSuppliers(useOpenBusiness().permissions);
  // A colleague may have removed a chosen supplier, who must not take up room in the comparison.
  const compared = items.filter(({ id }) => state.compared.includes(id));
  return (
    <Stack>
      {state.wasRemoved && <AnswerAlert tone="success">Supplier removed.</AnswerAlert>}
      {canManage && <BuyingRule suppliers={suppliers} />}
      {canInvite && <InviteSupplier />}
      {items.length === 0 && (
        <ThemedText>No suppliers saved. Find goods and save the people you want to buy from.</ThemedText>
      )}
      <LongList
        rows={items}
        keyOf={supplierId}
        rowHeight={420}
        renderRow={(supplier) => (
          <SupplierCard
            supplier={supplier}
            canManage={canManage}
            showsGoods={state.goodsOf === supplier.id}
            isCompared={state.compared.includes(supplier.id)}
            canCompare={compared.length < MOST_COMPARED}
            dispatch={dispatch}
          />
        )}
      />
      {compared.length > 0 && (
        <ComparisonCard
          title="Compare suppliers"
          note="Ratings are from existing Marevo reviews, not your business purchase history."
          rows={compared.map(comparedSupplier)}
          onClear={() => dispatch({ type: 'comparisonCleared' })}
        />
      )}
    </Stack>
  );
}

/**
 * Stands outside the component, so LongList gets the same function at each render. It is read only
 * when the component renders, by which time this line has run.
 */
const supplierId = ({ id }: BusinessSupplier) => id;
