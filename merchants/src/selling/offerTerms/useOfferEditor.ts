import { errorMessage, useNetworkStatus } from '@marevo/ui';
import { useOneAction, useRecordForm } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getListingWorkspace } from '../../api/calls/products';
import { saveOffer } from '../../api/calls/sellerShop';
import { accountKey } from '../../api/clientSession';
import type { WholesaleOfferTerms } from '../../records/SellerOffer';
import { useCardWrites } from '../../session/useCardWrites';
import {
  changeFarmOfferPack,
  holdsTerms,
  initialOfferForm,
  NO_UNIT,
  offerPayload,
  offerProblem,
  type WholesaleOfferForm,
} from './offerForm';

export interface EditedOffer {
  /** The id of the shop's product. */
  id: string;
  /** None for a product that is not sold wholesale yet. */
  offer?: WholesaleOfferTerms | null;
  /** Has the page around the editor read the product again. */
  refresh: () => Promise<unknown>;
  onSaved?: () => void;
  disabled?: boolean;
  /** A farm product. */
  farm?: boolean;
}

const CHANGED = 'This product changed. Reload before saving.';

/** The reads that show a wholesale offer, too. */
const SHOWN_IN = [
  'wholesale-listings',
  'seller-collection',
  'listing-workspace',
  'my-store-summary',
  'farm-inventory',
  'farm-unoffered',
];

/**
 * Edits the terms of one offer. If a colleague changes them meanwhile, the form is locked until the user loads the new
 * ones: typed prices may belong to another pack.
 */
export function useOfferEditor({ id, offer = null, refresh, onSaved, disabled, farm = false }: EditedOffer) {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const reload = useOneAction();
  const [reloadFailure, setReloadFailure] = useState<string>();
  const [read, setRead] = useState<WholesaleOfferTerms | null>(null);
  const current = (read?.version ?? 0) > (offer?.version ?? 0) ? read : offer;

  const version = current?.version ?? null;
  /** The version of the offer that the user has loaded. */
  const [loaded, setLoaded] = useState(version);
  const initial = initialOfferForm(current);
  const form = useRecordForm(
    farm && !current ? { ...initial, enabled: false } : initial,
    version,
    [accountKey('wholesale offer'), id],
    // Once an offer is saved, terms that were not sent are dropped: they would look like those in force.
    { keepsUnsent: current === null },
  );
  const { values } = form;

  const readOffer = async () => {
    const { offer: now = null } = await getListingWorkspace(id, current?.wholesale_offer_id);
    setRead(now);
    return now;
  };
  const work = useCardWrites({
    record: ['wholesale-offer', id],
    // The page doesn't say when it read the offer, so a higher version stands for a newer read.
    query: { data: current, dataUpdatedAt: version ?? 0, refetch: async () => ({ data: await readOffer() }) },
  });

  const isSaving = work.busy;
  const isSaved = work.isDone('save');
  const isOther = form.isTouched ? form.notice !== undefined : version !== loaded;
  const hasChanged = !isSaving && !isSaved && isOther;
  const isLocked = !!disabled || !online || isSaving || isSaved || hasChanged || reload.busy;
  const problem = farm && version === null && !values.tradeUnit ? NO_UNIT : offerProblem(values);

  const refreshAll = () =>
    Promise.all([...SHOWN_IN.map((name) => queries.invalidateQueries({ queryKey: [name] })), refresh()]);

  const save = () => {
    if (isLocked || problem) return;
    const terms = { ...offerPayload(values, version), ...(farm && { farmScope: 'FARM' as const }) };
    let refreshed: Promise<unknown> | undefined;
    void work.write({
      name: 'save',
      sends: values,
      form,
      send: ({ now }) => saveOffer(id, now ? { ...terms, expected_version: now.version } : terms),
      isDone: (now) => holdsTerms(now, terms),
      isAsSeen: (now) => (now?.version ?? null) === version,
      changedText: CHANGED,
      failureText: 'Could not save. Check your connection.',
      onDone: () => {
        refreshed = refreshAll();
      },
      // Tells the page once these reads are over, even if the editor has gone with its product by then.
      close: () => void refreshed?.then(onSaved),
    });
  };

  const startAgain = () =>
    reload.run('reload', async () => {
      setReloadFailure(undefined);
      try {
        setLoaded((await readOffer())?.version ?? null);
        form.clear();
        work.forgetOutcome();
        await refresh();
      } catch (error) {
        setReloadFailure(errorMessage(error));
      }
    });

  return {
    form: values,
    change: form.change,
    changePack: (tradeUnit: WholesaleOfferForm['tradeUnit'], perUnit: string) =>
      form.change(farm ? changeFarmOfferPack(values, tradeUnit, perUnit) : { tradeUnit, perUnit }),
    /** The offer as it was read last. */
    current,
    /** Something was typed that is not saved. */
    isTouched: form.isTouched,
    isLocked,
    isSaving,
    isSaved,
    problem,
    online,
    changed: hasChanged ? CHANGED : undefined,
    /** The user has tried to save, and must read why that failed. */
    isRefused: work.failureOf('save') !== undefined,
    failure: hasChanged ? undefined : (reloadFailure ?? work.failureOf('save')),
    save,
    /** Drops what was not saved when the user closes the editor. */
    drop: form.clear,
    startAgain,
    isReloading: reload.busy,
  };
}

export type OfferEditor = ReturnType<typeof useOfferEditor>;
