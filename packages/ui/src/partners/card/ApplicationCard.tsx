import { accountKitConfig } from '../../account/accountKitConfig';
import { DeliveryApplicationCard } from '../delivery/DeliveryApplicationCard';
import { type ApplicationCardProps, ExistingApplicationCard } from './ExistingApplicationCard';

/**
 * The card of one application, made afresh for each. In the riders' app, delivery partners have a card of their own.
 */
export function ApplicationCard(props: ApplicationCardProps) {
  const { applicationId, kind } = props.application;
  const isDelivery = accountKitConfig().app === 'RIDER' && (kind === 'RIDER' || kind === 'DELIVERY_COMPANY');
  const OneCard = isDelivery ? DeliveryApplicationCard : ExistingApplicationCard;
  return <OneCard key={applicationId} {...props} />;
}
