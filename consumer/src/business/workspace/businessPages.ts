/*
 * Ties the page keys of the business workspace to a permission check and a loader. A caller looks
 * a page up by its key, asks canOpen with the member's permissions and then awaits load, which
 * imports the module dynamically and picks the component out of its named export. Apart from
 * details, the entries are typed as optional, so a lookup by key can give undefined and has to be
 * handled.
 */
import type { ComponentType } from 'react';
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import {
  canBrowseBusinessMarketplace,
  canBuyBusinessWholesale,
  canManageBusiness,
  canOpenBusinessAssets,
  canOpenBusinessAssistant,
  canOpenBusinessBuying,
  canOpenBusinessFinance,
  canOpenBusinessOrders,
} from '../businessPermissions';
import type { BusinessPageProps } from './BusinessPageProps';
import type { BusinessPageKey } from './businessWorkspacePages';

interface BusinessPage {
  /** Whether a member with these duties may open it. */
  canOpen: (permissions: readonly BusinessPermission[]) => boolean;
  /** Loads the page when it is first opened. */
  load: () => Promise<ComponentType<BusinessPageProps>>;
}

/**
 * Serves home and details, which open whatever the member's permissions are, even with an empty
 * list.
 */
const always = () => true;

/** What stands behind each button of the workspace. */
export const BUSINESS_PAGES: { details: BusinessPage } & Partial<Record<BusinessPageKey, BusinessPage>> = {
  home: { canOpen: always, load: async () => (await import('./BusinessHome')).BusinessHome },
  marketplace: {
    canOpen: canBrowseBusinessMarketplace,
    load: async () => (await import('../market/BusinessMarketplace')).BusinessMarketplace,
  },
  wholesale: {
    canOpen: canBuyBusinessWholesale,
    load: async () => (await import('../wholesale/BusinessWholesale')).BusinessWholesale,
  },
  suppliers: {
    canOpen: canBrowseBusinessMarketplace,
    // Shares its check with marketplace, so a change to canBrowseBusinessMarketplace opens or
    // closes both pages together.
    load: async () => (await import('../suppliers/BusinessSuppliers')).BusinessSuppliers,
  },
  buying: {
    canOpen: canOpenBusinessBuying,
    load: async () => (await import('../buying/BusinessBuying')).BusinessBuying,
  },
  orders: {
    canOpen: canOpenBusinessOrders,
    // The key and the component differ in name here: orders opens BusinessTransactions.
    load: async () => (await import('../orders/BusinessTransactions')).BusinessTransactions,
  },
  finance: {
    canOpen: canOpenBusinessFinance,
    load: async () => (await import('../finance/BusinessFinance')).BusinessFinance,
  },
  assets: {
    canOpen: canOpenBusinessAssets,
    load: async () => (await import('../assets/BusinessAssets')).BusinessAssets,
  },
  details: { canOpen: always, load: async () => (await import('./BusinessDetails')).BusinessDetails },
  management: {
    canOpen: canManageBusiness,
    load: async () => (await import('../staff/BusinessManagement')).BusinessManagement,
  },
  assistant: {
    canOpen: canOpenBusinessAssistant,
    load: async () => (await import('../assistant/BusinessAssistant')).BusinessAssistant,
  },
};
