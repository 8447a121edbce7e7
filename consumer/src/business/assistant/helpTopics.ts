/*
 * Lists the help topics in the order of their buttons and keeps those that a member's permissions
 * open. Both the topic buttons and the filter on answer cards use the result, so a topic closed
 * here disappears from both.
 */
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import type { BusinessHelpTopic } from '../../records/business/help';
import {
  canBrowseBusinessMarketplace,
  canOpenBusinessAssets,
  canOpenBusinessBuying,
  canOpenBusinessFinance,
  canOpenBusinessOrders,
} from '../businessPermissions';

type Permissions = readonly BusinessPermission[];

/**
 * The first entry is open to everyone, so the list is never empty. With only purchasing.pay a
 * member gets 'all' and 'orders'.
 */
const BUSINESS_HELP_TOPICS: { key: BusinessHelpTopic; label: string; isOpen: (permissions: Permissions) => boolean }[] =
  [
    { key: 'all', label: 'What needs my attention?', isOpen: () => true },
    { key: 'buying', label: 'Buying and spending', isOpen: canOpenBusinessBuying },
    { key: 'suppliers', label: 'Find things and suppliers', isOpen: canBrowseBusinessMarketplace },
    { key: 'finance', label: 'Understand money and bills', isOpen: canOpenBusinessFinance },
    { key: 'assets', label: 'Look after things we own', isOpen: canOpenBusinessAssets },
    { key: 'orders', label: 'Orders and deliveries', isOpen: canOpenBusinessOrders },
  ];

export const helpTopics = (permissions: Permissions) =>
  BUSINESS_HELP_TOPICS.filter(({ isOpen }) => isOpen(permissions));
