/*
 * Picks one side of the business's instalment agreements from the route, and shows its list to a
 * signed-in member who holds a fitting permission; others get a refusal. Title, back label and
 * permissions come from one table keyed by the side, and the rows themselves are left to
 * `AgreementList`.
 */
import { Screen } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { MerchantPermission } from '../../records/MerchantMe';
import { useMyPermissions } from '../../session/capabilities';
import { useAuth } from '../../session/MerchantAuthContext';
import { NotAllowed } from '../NotAllowed';
import { AgreementList } from './AgreementList';
import type { AgreementSide } from './agreementRules';

interface SideWords {
  title: string;
  back: string;
  /** The member needs one of these to see this side. */
  permissions: MerchantPermission[];
}

const SIDES: Record<AgreementSide, SideWords> = {
  buyer: { title: 'Stock you are paying for', back: 'Buy stock', permissions: ['purchasing.view'] },
  seller: {
    title: 'Customers paying bit by bit',
    back: 'Orders',
    permissions: ['orders.view', 'products.manage', 'wholesale.orders'],
  },
};

interface MerchantInstalmentOrdersProps {
  route: { params?: { side?: string } };
}

/** What the customers of a business, or the business itself, pay bit by bit. Nobody pays here. */
export function MerchantInstalmentOrders({ route }: MerchantInstalmentOrdersProps) {
  // Anything but exactly 'buyer' opens the seller side, also when `params` is missing, so the
  // lookup in `SIDES` cannot fail on a stray route value.
  const side = route.params?.side === 'buyer' ? 'buyer' : 'seller';
  const { title, back, permissions } = SIDES[side];
  const { session } = useAuth();
  // One matching permission is enough. If the permissions cannot be read yet, this is undefined
  // and the list stays closed.
  const mayOpen = useMyPermissions()?.some((permission) => permissions.includes(permission));
  const { goBack } = useNavigation();
  return (
    <Screen title={title} back={{ label: back, onPress: goBack }}>
      {session && mayOpen ? (
        <AgreementList key={`${session.token} ${side}`} side={side} />
      ) : (
        <NotAllowed text="You do not have access to these purchases." />
      )}
    </Screen>
  );
}
