/*
 * Shows one thing and switches between its record and one open form. useAsset gives the detail and
 * the shared `writes`, which go to the forms and to the sections for sale and files; so a running
 * write disables the buttons here, and its failure can be told after its form was left.
 */
import { AnswerAlert, Button, failureOf, IntoView, LoadError, LoadingSkeleton, Stack } from '@marevo/ui';
import { useState } from 'react';
import type { BusinessAssetBook } from '../../records/business/assets';
import { BackTo } from '../page/BackTo';
import { AssetCard } from './AssetCard';
import { AssetRecords } from './AssetRecords';
import type { AssetAction } from './changes/assetChanges';
import { ChangeAsset } from './changes/ChangeAsset';
import { allowedChanges, CHANGE_FORMS } from './changes/ChangeFields';
import { AddFile } from './files/AddFile';
import { AssetFiles } from './files/AssetFiles';
import { BusinessDisposal } from './sale/BusinessDisposal';
import { useAsset } from './useAsset';

interface AssetViewProps {
  assetId: string;
  book: BusinessAssetBook | undefined;
  onBack: () => void;
}

/**
 * The names under which failures are looked up for this page. A form that is missing from
 * CHANGE_FORMS would fail without a word here.
 */
const FORMS = [...Object.keys(CHANGE_FORMS), 'FILE'];

/** One thing with all that is known of it, and the ways to change that. */
export function AssetView({ assetId, book, onBack }: AssetViewProps) {
  const { query, writes } = useAsset(assetId);
  // Undefined means that the record itself is shown.
  const [open, setOpen] = useState<AssetAction | 'FILE'>();
  /** What was on record when the last form was opened. */
  const [known, setKnown] = useState<ReadonlySet<string>>();
  const { data: detail, error } = query;
  const permissions = book?.permissions ?? [];
  const close = () => setOpen(undefined);
  // The data is tested before the error: a thing that was read once stays on the page when reading
  // it again fails, with a small message above it. The hooks all stand above these early returns,
  // as React needs them in the same order at each render.
  if (!detail) {
    return (
      <Stack gap={3}>
        <BackTo label="Back" onBack={onBack} />
        {error ? <LoadError {...failureOf(query)} /> : <LoadingSkeleton shape="detail" />}
      </Stack>
    );
  }
  if (open) {
    return (
      <IntoView>
        {open === 'FILE' ? (
          <AddFile detail={detail} writes={writes} onClose={close} />
        ) : (
          <ChangeAsset action={open} detail={detail} book={book} writes={writes} onClose={close} />
        )}
      </IntoView>
    );
  }
  const { asset } = detail;
  // Notes the ids before the form opens, activities and files in one set. If f1 was there and x
  // has been added since, x is new and f1 is not.
  const openForm = (form: AssetAction | 'FILE') => {
    setKnown(new Set([...detail.activities, ...detail.files].map(({ id }) => id)));
    setOpen(form);
  };
  // Before any form was opened nothing counts as new; otherwise each entry would ask for the view
  // at the first look.
  const isNew = (id: string) => known !== undefined && !known.has(id);
  // If several forms have failed, only the first in the order of FORMS is told.
  const failure = FORMS.map((name) => writes.failureOf(name)).find(Boolean);
  return (
    <Stack gap={4}>
      <BackTo label="Back" onBack={onBack} />
      {error && <LoadError compact {...failureOf(query)} />}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      <AssetCard detail={detail} book={book} />
      <Stack gap={2} evenButtons>
        {allowedChanges(asset, permissions).map((action) => (
          <Button key={action} variant="secondary" disabled={writes.busy} onPress={() => openForm(action)}>
            {CHANGE_FORMS[action].open}
          </Button>
        ))}
        {permissions.includes('assets.manage') && (
          <Button variant="secondary" disabled={writes.busy} onPress={() => openForm('FILE')}>
            Add picture or document
          </Button>
        )}
      </Stack>
      <BusinessDisposal detail={detail} permissions={permissions} writes={writes} />
      <AssetFiles detail={detail} permissions={permissions} writes={writes} isNew={isNew} />
      <AssetRecords detail={detail} isNew={isNew} />
    </Stack>
  );
}
