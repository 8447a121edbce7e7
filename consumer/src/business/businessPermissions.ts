/*
 * Decides which business areas a member may open, from the list of permissions held. Each rule is
 * built from the permissions of which a single one is enough, and the assistant's rule is built
 * from the rules of the areas.
 */
import type { BusinessPermission } from '../records/business/BusinessPermission';

type Permissions = readonly BusinessPermission[] | null | undefined;

/**
 * A null or undefined list matches nothing, so every rule answers false until permissions are
 * there.
 */
const anyOf =
  (...enough: BusinessPermission[]) =>
  (permissions: Permissions): boolean =>
    enough.some((permission) => permissions?.includes(permission));

export const canBrowseBusinessMarketplace = anyOf('purchasing.view', 'purchasing.request', 'purchasing.place');

/**
 * Narrower than browsing: purchasing.view alone lets a member look around but not save suppliers.
 */
export const canSaveSuppliers = anyOf('purchasing.request', 'purchasing.place');

export const canBuyBusinessWholesale = anyOf('purchasing.view');

export const canOpenBusinessBuying = anyOf(
  'purchasing.request',
  'purchasing.place',
  'purchasing.view',
  'purchasing.approve',
  'finance.view',
  'finance.budgets',
  'audit.view',
);

export const canOpenBusinessOrders = anyOf(
  'purchasing.view',
  'purchasing.pay',
  'purchasing.receive',
  'finance.view',
  'finance.reconcile',
);

/**
 * Someone who only pays, with purchasing.pay, gets into orders but not in here.
 */
export const canOpenBusinessFinance = anyOf('finance.view', 'finance.reconcile');

/**
 * Either sale right is enough, so an approver without assets.view can still reach the requests.
 */
export const canOpenBusinessAssets = anyOf(
  'assets.view',
  'assets.manage',
  'assets.move',
  'assets.sell',
  'assets.approveSale',
);

/** Whether a member may see the staff, or manage departments, projects and places. */
export const canManageBusiness = anyOf('staff.view', 'organization.manage');

/** The assistant talks about whatever the member may open. */
export const canOpenBusinessAssistant = (permissions: Permissions): boolean =>
  [
    canBrowseBusinessMarketplace,
    canOpenBusinessBuying,
    canOpenBusinessOrders,
    canOpenBusinessFinance,
    canOpenBusinessAssets,
  ].some((canOpen) => canOpen(permissions));
