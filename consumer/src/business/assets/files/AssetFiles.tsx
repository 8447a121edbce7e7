/*
 * Lists the files of an asset, opens one through a link fetched on demand, and withdraws one after
 * a question. Opening runs in an action of this component, withdrawing in the shared `writes`, so
 * neither disables the other's buttons. Their failures are kept apart too, and both are matched to
 * a card by the id of the file.
 */
import { AnswerAlert, Button, Card, IntoView, Question, Row, Section, Stack, ThemedText } from '@marevo/ui';
import { DECIDE_AGAIN, useOneAction } from '@marevo/ui/writes';
import { Fragment, useState } from 'react';
import { getApiBaseUrl } from '../../../api/baseUrl';
import { getAssetFile, withdrawAssetFile } from '../../../api/calls/businessAssets';
import { captureSessionGuard } from '../../../api/clientSession';
import type { AssetFile, BusinessAssetDetail } from '../../../records/business/assets';
import { openDocument } from '../../../shared/openDocument';
import { ofThisBusiness } from '../../page/useBusinessQuery';
import { ASSET_FILE_KIND_LABELS, labelIn } from '../assetWords';
import type { AssetWrites } from '../useAsset';

interface AssetFilesProps {
  detail: BusinessAssetDetail;
  permissions: readonly string[];
  writes: AssetWrites;
  /** What the user has just added comes into view. */
  isNew: (id: string) => boolean;
}

/** Members who may only sell things see their pictures and proofs of ownership, but no other papers. */
function mayOpen({ kind }: AssetFile, permissions: readonly string[]): boolean {
  // One of the named duties is enough. With 'assets.sell' alone a PHOTO can be opened, but a kind
  // other than PHOTO or OWNERSHIP can't.
  const has = (...duties: string[]) => duties.some((duty) => permissions.includes(duty));
  const isForSale = kind === 'PHOTO' || kind === 'OWNERSHIP';
  return has('assets.manage', 'assets.view') || (isForSale && has('assets.sell', 'assets.approveSale'));
}

export function AssetFiles({ detail, permissions, writes, isNew }: AssetFilesProps) {
  const { asset, businessId, files } = detail;
  // The id of the file names the action, so its own button shows progress while the open buttons
  // of the other files are disabled.
  const { running, busy, run } = useOneAction();
  const [problemOf, setProblemOf] = useState<string>();
  // Holds one id, so asking about a second file closes the question about the first.
  const [asked, setAsked] = useState<string>();

  const open = (file: AssetFile) =>
    void run(file.id, async () => {
      setProblemOf(undefined);
      // Taken before the request and asked after it: if the session has changed meanwhile, the
      // link is dropped without a message.
      const isSameSession = captureSessionGuard();
      try {
        const { link = '' } = ofThisBusiness(businessId, await getAssetFile(businessId, asset.id, file.id));
        if (!isSameSession()) return;
        // The link is appended to the base address, so it has to be a path such as "/files/a1". A
        // missing link has become an empty string and fails here as well.
        if (!link.startsWith('/files/')) throw new Error('This is no link to a file.');
        await openDocument(getApiBaseUrl() + link);
      } catch {
        // A failed request, an unusable link and a failed opening all end here, with the same text
        // on the card.
        setProblemOf(file.id);
      }
    });
  const withdraw = ({ id }: AssetFile) =>
    void writes.write({
      name: `withdraw ${id}`,
      sends: 'WITHDRAW',
      send: () => withdrawAssetFile(businessId, { assetId: asset.id, fileId: id, version: asset.version }),
      // Goes by the absence of the id, so a file that somebody else withdrew meanwhile counts as
      // done too.
      isDone: (now) => !now.files.some((file) => file.id === id),
      isAsSeen: (now) => now.asset.version === asset.version,
      changedText: DECIDE_AGAIN,
    });

  return (
    <Section title="Pictures and documents">
      {files.map((file) => {
        // The name has to be spelled as in `withdraw`, or neither the failure nor the progress
        // reaches this card.
        const failure = writes.failureOf(`withdraw ${file.id}`);
        // Both can carry the key. A Fragment adds nothing around the card, so files that aren't
        // new are drawn plainly.
        const Place = isNew(file.id) ? IntoView : Fragment;
        return (
          <Place key={file.id}>
            <Card>
              <Stack gap={2}>
                <ThemedText>{`${file.label} · ${labelIn(ASSET_FILE_KIND_LABELS, file.kind)}`}</ThemedText>
                <Row gap={2} evenButtons>
                  {mayOpen(file, permissions) && (
                    <Button
                      size="sm"
                      variant="secondary"
                      about={file.label}
                      loading={running === file.id}
                      disabled={busy}
                      onPress={() => open(file)}
                    >
                      Open privately
                    </Button>
                  )}
                  {permissions.includes('assets.manage') && asked !== file.id && (
                    <Button
                      size="sm"
                      variant="secondary"
                      about={file.label}
                      disabled={writes.busy}
                      onPress={() => setAsked(file.id)}
                    >
                      Withdraw document
                    </Button>
                  )}
                </Row>
                {asked === file.id && (
                  <Question
                    plain
                    title="Withdraw this document?"
                    text="You can't get it back."
                    yes="Yes, withdraw it"
                    no="Keep document"
                    variant="danger"
                    disabled={writes.busy}
                    busy={writes.running === `withdraw ${file.id}`}
                    onYes={() => withdraw(file)}
                    onNo={() => setAsked(undefined)}
                  />
                )}
                {problemOf === file.id && (
                  <AnswerAlert tone="alert">Could not open this document. Try again.</AnswerAlert>
                )}
                {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
              </Stack>
            </Card>
          </Place>
        );
      })}
    </Section>
  );
}
