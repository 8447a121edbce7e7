/*
 * Shows links to parts of the merchant app, in a list and alone, under the rights of the current
 * business member. The navigation context is replaced by one that uses the real parentOf and
 * routeAllowed, but whose open just stores what it is given. A press therefore writes the target
 * on the page instead of leaving it.
 */
import { MerchantNavigationContext, parentOf, routeAllowed, SectionLink, SectionRow } from '@marevo/merchants/parts';
import { ListGroup, Stack, ThemedText } from '@marevo/ui';
import { useMemo, useState } from 'react';
import { BusinessSession } from '../../frame/BusinessBuying';
import { Sample } from '../../frame/Sample';

/** Rows that lead from one part of a merchant's own app to another, as a member of the business sees them. */
export function Page() {
  // The empty string means that nothing has been opened, and the line at the end is then left out.
  const [opened, setOpened] = useState('');
  // Memoised so that the context value keeps its identity when a press renders the page again. The
  // empty list is enough, since a state setter never changes.
  const menus = useMemo(() => ({ parentOf, routeAllowed, open: setOpened }), []);
  return (
    <BusinessSession assisted={false}>
      <MerchantNavigationContext value={menus}>
        <Stack gap={5}>
          <Sample name="In a list">
            <ListGroup>
              <SectionRow to="Wholesale" label="Buy stock" hint="Goods for your shop from wholesalers" icon="boxes" />
              <SectionRow to="Orders" label="Orders" perm="orders.view" icon="package" />
              <SectionRow
                to="Users"
                label="People who work in the shop"
                hint="Invite them, and choose what each of them may see and do in the name of the business"
                perm="users.manage"
                icon="users"
              />
            </ListGroup>
          </Sample>
          <Sample name="Alone">
            <SectionLink to="Money" label="Money" hint="What the shop has earned" perm="settlements.view" />
          </Sample>
          <Sample name="Nothing for a member without the right, or a business that does not sell property">
            <SectionLink to="Pos" label="Sell at the counter" perm="pos.sell" />
            <SectionLink to="PropertyAdd" label="Add a property" />
          </Sample>
          {opened !== '' && <ThemedText>{`Opened: ${opened}`}</ThemedText>}
        </Stack>
      </MerchantNavigationContext>
    </BusinessSession>
  );
}
