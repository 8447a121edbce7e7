import type { AssetListing } from '../../../records/assetListing';
import { text } from '../../../server/fields';
import { Refusal } from '../../../server/Refusal';
import { checkVersion } from '../../version';
import { changeListing } from '../listings';
import { contradictions, missingFacts, missingPapers } from './ownListing';

/** Refuses to review a listing that is incomplete, or whose statements its seller has not confirmed. */
function requireComplete(listing: AssetListing, sent: Record<string, unknown>): void {
  const refuse = (isRight: boolean, message: string) => {
    if (!isRight) throw new Refusal(409, message);
  };
  refuse(listing.state === 'DRAFT' || listing.state === 'REJECTED', 'This listing was sent already.');
  checkVersion(listing, sent.expected_version);
  refuse(sent.confirm_details === true && sent.confirm_authority === true, 'Confirm both statements first.');
  refuse(listing.media.length > 0, 'Add a photo first.');
  refuse(missingFacts(listing).length === 0, `Missing details: ${missingFacts(listing).join(', ')}.`);
  refuse(Number(listing.askingPrice) > 0, 'Set your asking price first.');
  refuse(Boolean(listing.town || listing.district), 'Say where it is.');
  refuse(missingPapers(listing).length === 0, `Required documents: ${missingPapers(listing).join(', ')}.`);
  const isExplained = contradictions(listing).length === 0 || text(sent.explain_inconsistencies) !== '';
  refuse(isExplained, 'Explain the differences or correct the details.');
}

/** The seller sends the listing for review. What an agent wrote goes on sale once Marevo has agreed to the draft. */
export function submitListing(listing: AssetListing, sent: Record<string, unknown>, isAssisted: boolean): void {
  requireComplete(listing, sent);
  if (isAssisted && listing.assistedReview !== 'APPROVED') {
    throw new Refusal(409, 'Marevo Support must check this draft before it can go on sale.');
  }
  changeListing(listing, { state: isAssisted ? 'ACTIVE' : 'PENDING_REVIEW' });
}

export function askForReview(listing: AssetListing, sent: Record<string, unknown>): void {
  requireComplete(listing, sent);
  changeListing(listing, { assistedReview: 'REQUESTED' });
}

/** Marevo has looked at a listing that was sent, or at a draft of an agent. */
export function reviewListing(listing: AssetListing, isApproved: boolean): void {
  const isDraft = listing.assistedReview === 'REQUESTED';
  if (!isDraft && listing.state !== 'PENDING_REVIEW') throw new Refusal(409, 'This listing waits for no review.');
  if (!isApproved) changeListing(listing, { state: 'REJECTED', assistedReview: undefined });
  else {
    for (const paper of listing.papers) if (paper.reviewState === 'UNDER_REVIEW') paper.reviewState = 'ACCEPTED';
    // No new version: nothing that the seller wrote has changed, and a page that is open can go on with it.
    Object.assign(listing, isDraft ? { assistedReview: 'APPROVED' } : { state: 'ACTIVE' });
  }
}
