import { readResult } from '@marevo/ui/client';
import { harmless, isDefiniteRefusal, isLeftBehind, perRun, ViewStore } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { createAdBoost, listAdBoosts, submitAdBoost } from '../../api/calls/advertising';
import { failureText } from '../../api/serverMessage';
import type { AdCampaign, AdPackage, AdProduct } from '../../records/selling/advertising';
import { lookFirst, refuseUnless } from '../../shared/beforeSending';
import { makeAdDraft, submitAdDraft } from './adDraft';
import { adQuery, boostOptionsQuery, ownBoostsQuery } from './boostQueries';
import { boostName, runningBoost } from './runningBoost';

export interface Boost {
  vertical: string;
  listingId: string;
  product: AdProduct;
  billingModel: string;
  chosen: AdPackage;
  /** The seller's promotions on screen. Left out if they have not been read. */
  known?: readonly string[];
}

interface PurchaseView {
  running: boolean;
  productCode?: string;
  packageCode?: string;
  /** The promotion that is being bought: another try goes on with the same one. */
  draftId?: string;
  /** The purchase was refused, so the seller may choose another. */
  isRefused: boolean;
  /** What was bought last. */
  bought?: AdCampaign;
  failure?: string;
}

const NOTHING = { draftId: undefined, isRefused: false, packageCode: undefined, bought: undefined, failure: undefined };

/**
 * What this phone buys for one listing. It outlives the screen: as long as nobody knows whether a boost was paid, only that
 * one can be sent again.
 */
class BoostPurchase extends ViewStore<PurchaseView> {
  private mayBePaid = false;

  constructor() {
    super({ running: false, ...NOTHING });
  }

  choose = (choice: Pick<PurchaseView, 'productCode' | 'packageCode'>): void => {
    const { running, draftId, isRefused } = this.view;
    if (!running && (!draftId || isRefused)) this.show({ ...NOTHING, ...choice });
  };

  buy = async (boost: Boost, queries: QueryClient): Promise<void> => {
    if (this.view.running) return;
    const wasUnclear = this.mayBePaid;
    this.show({ running: true, isRefused: false, bought: undefined, failure: undefined });
    try {
      // Another try does no harm: it goes on with the same draft.
      const bought = await harmless(this.send(boost, queries));
      this.mayBePaid = false;
      this.show({ ...NOTHING, bought });
      // Until the server lists the boost, a page that reads would say that nothing was charged, and sell it again.
      await listBoost(bought, { vertical: boost.vertical, queries });
      void queries.invalidateQueries({ queryKey: boostOptionsQuery(boost.vertical).queryKey });
    } catch (error) {
      const isRefused = isDefiniteRefusal(error) && (await this.isUnpaid(queries, wasUnclear));
      if (isRefused) this.mayBePaid = false;
      const isTold = this.mayBePaid || !isLeftBehind(error);
      this.show({ isRefused, failure: isTold ? failureText(error) : undefined });
      void queries.invalidateQueries({ queryKey: ['boost'] });
    } finally {
      this.show({ running: false });
    }
  };

  private async send(boost: Boost, queries: QueryClient): Promise<AdCampaign> {
    const { chosen } = boost;
    const draftId = this.view.draftId ?? (await makeBoostDraft(boost, boost.known ?? (await this.readKnown(boost))));
    this.show({ draftId });
    const check = ({ lifetimeBudget, durationDays }: AdCampaign) => {
      if (Number(lifetimeBudget) !== Number(chosen.price) || durationDays !== chosen.durationDays) {
        throw new Error(
          'Promotion price or duration changed. Nothing has been submitted. End this draft in Your boosts and choose a new package.',
        );
      }
      this.mayBePaid = true;
    };
    return submitAdDraft(draftId, { queries, submit: submitAdBoost, check });
  }

  /** Refuses if a boost runs that the seller could not see, such as one bought just before the app ended. */
  private async readKnown({ vertical, listingId }: Boost): Promise<string[]> {
    const { campaigns } = await lookFirst(() => listAdBoosts(vertical));
    const isRunning = runningBoost(campaigns, listingId) !== undefined;
    // Clears the choice: a quick second tap must not buy another boost.
    if (isRunning) this.show({ packageCode: undefined });
    refuseUnless(!isRunning, 'This item has a boost already.');
    return campaigns.map(({ campaignId }) => campaignId);
  }

  /** Whether nothing was paid, after a refusal: maybe the server only refused to show a boost that was paid. */
  private async isUnpaid(queries: QueryClient, wasUnclear: boolean): Promise<boolean> {
    const { draftId } = this.view;
    if (!draftId || !this.mayBePaid) return true;
    // What an earlier try has paid may read as a draft for a moment.
    const isSettled = ({ state }: AdCampaign) => !wasUnclear || state !== 'DRAFT';
    const now = await readResult(queries, adQuery(draftId), isSettled).catch(() => undefined);
    return now?.answer.state === 'DRAFT';
  }

  protected override onHidden(): void {
    if (this.view.running) return;
    this.show(this.mayBePaid ? { failure: undefined } : NOTHING);
  }
}

/** Lists at once what was bought, and waits until the server does so, too. */
async function listBoost(bought: AdCampaign, { vertical, queries }: { vertical: string; queries: QueryClient }) {
  const query = ownBoostsQuery(vertical);
  const isIt = ({ campaignId }: AdCampaign) => campaignId === bought.campaignId;
  const list = () => queries.setQueryData(query.queryKey, (own) => own && [bought, ...own.filter((one) => !isIt(one))]);
  list();
  const isListed = (own: AdCampaign[]) => own.some((one) => isIt(one) && one.state !== 'DRAFT');
  const result = await readResult(queries, query, isListed).catch(() => undefined);
  if (result?.shows === false) list();
}

async function makeBoostDraft(
  { vertical, listingId, product, billingModel, chosen }: Boost,
  known: readonly string[],
): Promise<string> {
  const { productCode, subjectTypes } = product;
  const name = boostName(listingId);
  const subjects = [{ subjectType: subjectTypes[0] ?? '', subjectId: listingId }];
  const packageCode = chosen.packageCode || undefined;
  return makeAdDraft(
    { vertical, name, durationDays: chosen.durationDays, known },
    { vertical, productCode, billingModel, packageCode, name, subjects },
    createAdBoost,
  );
}

const purchaseOf = perRun(() => new BoostPurchase());

export const boostPurchase = (vertical: string, listingId: string) => purchaseOf(`${vertical} ${listingId}`);
