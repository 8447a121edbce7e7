import {
  AnswerAlert,
  Button,
  errorMessage,
  type PickedImage,
  pickImage,
  Row,
  Stack,
  TextInput,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { getAssetDeal, sendDealEvidence } from '../../../api/calls/assetDeals';
import type { AssetDealStep } from '../../../records/assets/AssetDeal';
import { AskBeforeLeaving } from '../../../shared/AskBeforeLeaving';
import type { Deal } from '../useDeal';

interface EvidencePanelProps {
  deal: Deal;
  step: AssetDealStep;
}

/** Sends a photo for a check. It is kept here until it has arrived. */
export function EvidencePanel({ deal, step: { code } }: EvidencePanelProps) {
  const { dealId, kind, ready, running, toggle } = deal;
  const picking = useOneAction();
  const [note, setNote] = useState('');
  const [photo, setPhoto] = useState<PickedImage>();
  const [problem, setProblem] = useState<string>();
  const name = `evidence ${code}`;
  const isSending = running === name;
  const busy = deal.busy || picking.busy;
  const mayAct = ready && !picking.busy;

  const send = (picture?: PickedImage) =>
    deal.run(name, async ({ record: now, isAsShown }) => {
      if (now.closed || now.dispute || !isAsShown) throw new Error('The deal changed. Refresh first.');
      const document = picture && { category: kind.evidenceCategory(code), data: picture.base64 };
      await sendDealEvidence(dealId, code, { note, version: now.version, document }).catch((error: unknown) =>
        arrivedAnyway(error, async () => {
          const { deal: later, steps } = await getAssetDeal(dealId);
          const hasStep = steps?.some((step) => step.code === code && step.state === 'EVIDENCE_SUBMITTED');
          return later.version !== now.version && hasStep;
        }),
      );
      return { tone: 'success', text: 'Evidence submitted. Marevo must review it.' };
    });

  const pick = (source: 'camera' | 'gallery') =>
    void picking.run(source, async () => {
      setProblem(undefined);
      try {
        const picked = await pickImage({ source });
        if (!picked) return;
        setPhoto(picked);
        send(picked);
      } catch (error) {
        setProblem(errorMessage(error));
      }
    });

  return (
    <Stack gap={3}>
      <AskBeforeLeaving when={photo !== undefined} />
      <ThemedText>
        Use a clear photograph of the relevant document or evidence. It is submitted for private review.
      </ThemedText>
      <TextInput label="Note (optional)" multiline value={note} onChangeText={setNote} editable={!busy} />
      {photo && (
        <>
          <Image
            source={{ uri: `data:${photo.mediaType};base64,${photo.base64}` }}
            accessibilityLabel="Your photo"
            resizeMode="contain"
            resizeMethod="resize"
            style={styles.photo}
          />
          <Button block disabled={!mayAct} loading={isSending} onPress={() => send(photo)}>
            Send this photo again
          </Button>
        </>
      )}
      <Row wrap gap={2}>
        <Button variant="secondary" icon="camera" disabled={!mayAct} onPress={() => pick('camera')}>
          Take photo
        </Button>
        <Button variant="secondary" disabled={!mayAct} onPress={() => pick('gallery')}>
          Choose photo
        </Button>
      </Row>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      {code === 'TEST_DRIVE' && (
        <Button block variant="secondary" disabled={!mayAct} loading={isSending && !photo} onPress={() => send()}>
          Record test drive for review
        </Button>
      )}
      <Button block variant="secondary" disabled={busy} about={kind.stepTitle(code)} onPress={() => toggle(code)}>
        Back
      </Button>
    </Stack>
  );
}

const styles = StyleSheet.create({ photo: { width: '100%', height: 180, borderRadius: TOKENS.radius.md } });
