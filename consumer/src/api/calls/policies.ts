/*
 * Loads the terms, the marketplace rules and the notices about the customer's account, and posts
 * the customer's answers to them.
 */
import { path } from '@marevo/ui/client';
import type { PolicyNotice } from '../../records/account/policyNotices';
import type { MarketplaceRules, Terms, TermsAcceptance } from '../../records/account/terms';
import { get, post } from '../call';

export const getTerms = () => get<Terms>('/consumer/terms');

export const getTermsVersion = async (versionId: string) =>
  get<{ content: string }>(path`/consumer/terms/${versionId}`);

export const acceptTerms = (acceptance: TermsAcceptance) => post('/consumer/terms/accept', acceptance);

export const getMarketplaceRules = () => get<MarketplaceRules | null>('/consumer/marketplace-rules');

export const listPolicyNotices = () =>
  get<{ notices?: PolicyNotice[] | null } | null>('/consumer/account/policy-notices');

/**
 * The id in the path is that of the violation, and this posts an appeal against it. The reason
 * goes in the body, not in the path.
 */
export const requestNoticeReview = async (violationId: string, reason: string) =>
  post(path`/consumer/account/policy-notices/${violationId}/appeal`, { reason });
