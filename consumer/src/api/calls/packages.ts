/*
 * Reads the packages, structure, tax and customs of an order, and posts requests about a single
 * package. The reads about one order take an order id, while both posts take a package id. The
 * answers of the reads are typed as possibly null, so callers must handle an order without such
 * data. Nothing is kept here between calls.
 */
import { path } from '@marevo/ui/client';
import type { OrderPackageList, PackageCollections } from '../../records/orders/orderPackages';
import type { OrderCustoms, OrderStructure, OrderTax } from '../../records/orders/orderStructure';
import type { TrackingIssue, TrackingIssueReport } from '../../records/orders/packageTracking';
import { get, post } from '../call';

export const getOrderPackages = async (orderId: string) =>
  get<OrderPackageList | null>(path`/consumer/orders/${orderId}/packages`);

/** What the customer can collect, from all of their orders. */
export const getCollections = () => get<PackageCollections | null>('/consumer/packages/collections');

/** Asks to look at the goods at the counter before collecting them. */
export const requestPackageInspection = async (packageId: string) =>
  post(path`/consumer/packages/${packageId}/inspection`);

/**
 * Both the answer and its `issues` may be null, so a caller needs something like `answer?.issues
 * ?? []` before looping.
 */
export const listTrackingIssues = async (orderId: string) =>
  get<{ issues?: TrackingIssue[] | null } | null>(path`/consumer/orders/${orderId}/tracking-issues`);

/**
 * Takes a package id, although the issues are listed by order id in `listTrackingIssues`.
 */
export const reportTrackingIssue = async (packageId: string, report: TrackingIssueReport) =>
  post(path`/consumer/packages/${packageId}/tracking-issues`, report);

export const getOrderStructure = async (orderId: string) =>
  get<OrderStructure | null>(path`/consumer/orders/${orderId}/structure`);

export const getOrderTax = async (orderId: string) => get<OrderTax | null>(path`/consumer/orders/${orderId}/tax`);

export const getOrderCustoms = async (orderId: string) =>
  get<OrderCustoms | null>(path`/consumer/orders/${orderId}/customs`);
