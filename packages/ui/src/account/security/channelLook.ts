import type { IconName } from '../../controls/icons/iconNames';
import type { SecurityChannel } from '../securityOverview';

/** How a way to reach the user is named and drawn. */
export const channelLook = (channel: SecurityChannel): { name: string; icon: IconName } =>
  channel === 'EMAIL' ? { name: 'Email', icon: 'mail' } : { name: 'Phone number', icon: 'message' };
