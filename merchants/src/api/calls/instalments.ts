import { path } from '@marevo/ui/client';
import type { InstalmentOffer } from '../../records/InstalmentOffer';
import { getLive } from '../call';

/** On which terms an order could be paid bit by bit. */
export const previewOrderInstalments = async (orderId: string) =>
  getLive<InstalmentOffer>(path`/merchants/instalments/wholesale-preview/${orderId}`);
