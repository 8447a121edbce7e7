/*
 * Lists what the account of the open business says about it, as rows that can only be read.
 */
import { ListGroup, ListRow } from '@marevo/ui';
import { businessVerificationLabel } from '../businessIdentity';
import { useOpenBusiness } from '../page/OpenBusinessContext';

export function BusinessDetails() {
  // Needs `OpenBusinessContext` above it, which `Workspace` provides. Any role but OWNER reads as
  // member, and the merchant row shows only if that link is set.
  const { name, activity, location, region, phone, role, verificationStatus, linkedMerchantCompany } =
    useOpenBusiness().account;
  return (
    <ListGroup title="Your business">
      <ListRow title={name} subtitle={activity} icon="building" />
      <ListRow title={location} subtitle={region} icon="location" />
      <ListRow title="Business phone number" subtitle={phone} icon="phone" />
      <ListRow title={role === 'OWNER' ? 'Business owner' : 'Business member'} icon="profile" />
      <ListRow title={businessVerificationLabel(verificationStatus)} icon="shield" />
      {linkedMerchantCompany ? <ListRow title="Connected to your merchant business" icon="store" /> : null}
    </ListGroup>
  );
}
