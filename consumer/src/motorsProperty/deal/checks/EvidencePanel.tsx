/*
 * Collects a note and a photo for one check and submits them for review. Choosing a photo stores
 * it in the form and sends it at once, and a photo still in the form can be sent again from its
 * preview. Two actions are at work, picking and writing, and the controls are locked while either
 * runs. Since both sides may submit evidence, a lost answer is judged by the deal's version and
 * the note rather than by the step's state alone.
 */
import {
  AnswerAlert,
  Button,
  errorMessage,
  IntoView,
  type PickedImage,
  Row,
  Stack,
  TextInput,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { Image, StyleSheet } from 'react-native';
import { sendDealEvidence } from '../../../api/calls/assetDeals';
import type { AssetDealRecord, AssetDealStep } from '../../../records/assets/AssetDeal';
import { AskBeforeLeaving } from '../../../shared/AskBeforeLeaving';
import { ClosingButton } from '../../../shared/ClosingButton';
import { pickImage } from '../../../shared/pickers';
import { useCustomerForm } from '../../../shared/useCustomerForm';
import { PanelAnswer } from '../PanelAnswer';
import type { Deal } from '../useDeal';

interface EvidencePanelProps {
  deal: Deal;
  step: AssetDealStep;
}

/**
 * Has no photo, so `photo` is undefined until one has been picked.
 */
const NOTHING: { note: string; photo?: PickedImage } = { note: '' };

/** Sends a photo for a check. It is kept until it has arrived. */
export function EvidencePanel({ deal, step }: EvidencePanelProps) {
  const { code } = step;
  const { dealId, kind, ready, running, toggle } = deal;
  const picking = useOneAction(errorMessage);
  // The key holds the deal and the check, which gives each check a draft of its own.
  const form = useCustomerForm(`evidence ${dealId} ${code}`, NOTHING);
  const { note, photo } = form.values;
  // Ties the write to this check: `running` is compared with it and PanelAnswer looks up failures
  // by it, so one check does not show another's spinner or error.
  const name = `evidence ${code}`;
  const isSending = running === name;
  const busy = deal.busy || picking.busy;
  const mayAct = ready && !picking.busy;
  // A photo counts as unsaved even without a note. Leaving during the sending itself raises no
  // question.
  const isUnsaved = photo !== undefined || note.trim() !== '';

  // Called without a picture for a test drive, which can be recorded with just a note or nothing.
  // `isDecided` is set only by the button that sends the kept photo again.
  const send = (picture?: PickedImage, isDecided?: boolean) => {
    // Remembers the version that the evidence was sent on, for `isDone` to compare with later.
    let sentOn: AssetDealRecord['version'] | undefined;
    deal.write({
      name,
      sends: { note, photo: picture?.base64 },
      form,
      isDecided,
      // An open problem stops new evidence, as does a closed deal or one that no longer matches
      // the screen.
      obstacle: ({ record: now, isAsShown }) =>
        (now.closed || now.dispute || !isAsShown) && 'The deal changed. Refresh first.',
      send: ({ record: { version } }) => {
        sentOn = version;
        // Stays undefined without a picture, so that no empty document is sent.
        const document = picture && { category: kind.evidenceCategory(code), data: picture.base64 };
        return sendDealEvidence(dealId, code, { note, version, document });
      },
      // The other side sends evidence, too. Only a note tells whose it is.
      isDone: ({ deal: now, steps }) => {
        // Sent on version 4 and read back as version 4, the deal has not moved, so the evidence
        // did not arrive.
        if (now.version === sentOn) return false;
        const shown = steps?.find((one) => one.code === code);
        // `step` is the check as it was at the press. If it lacked the note then and shows it now,
        // this evidence arrived. If it already had the same note, or the note is blank, a newer
        // version may be the other side's work, and the result stays unknown.
        return !hasNote(step, note) && shown && hasNote(shown, note) ? true : 'unknown';
      },
      done: 'Evidence submitted. Marevo must review it.',
    });
  };

  const pick = (source: 'camera' | 'gallery') =>
    void picking.run(source, async () => {
      const picked = await pickImage({ source });
      // Closing the picker without a photo changes nothing and keeps an earlier photo.
      if (!picked) return;
      form.change({ photo: picked });
      // Passes the photo directly because `photo` from this render still holds the old value. The
      // note from this render is still right, as its field is locked while picking runs.
      send(picked);
    });

  return (
    <Stack gap={3}>
      <AskBeforeLeaving when={isUnsaved && !isSending} onLeave={form.clear} />
      <ThemedText>
        Use a clear photograph of the relevant document or evidence. It is submitted for private review.
      </ThemedText>
      <TextInput
        label="Note (optional)"
        helperText="Write it first: a photo is sent as soon as you choose it."
        multiline
        value={note}
        onChangeText={(text) => form.change({ note: text })}
        editable={!busy}
      />
      <PanelAnswer deal={deal} name={name} />
      {photo && (
        <IntoView>
          <Stack gap={3}>
            <Image
              source={{ uri: `data:${photo.mediaType};base64,${photo.base64}` }}
              accessibilityLabel="Your photo"
              resizeMode="contain"
              resizeMethod="resize"
              style={styles.photo}
            />
            <Button block disabled={!mayAct} loading={isSending} onPress={() => send(photo, true)}>
              {isSending ? 'Sending this photo' : 'Send this photo again'}
            </Button>
          </Stack>
        </IntoView>
      )}
      <Row gap={2} evenButtons>
        <Button variant="secondary" icon="camera" disabled={!mayAct} onPress={() => pick('camera')}>
          Take photo
        </Button>
        <Button variant="secondary" disabled={!mayAct} onPress={() => pick('gallery')}>
          Choose photo
        </Button>
      </Row>
      {picking.problem && <AnswerAlert tone="alert">{picking.problem}</AnswerAlert>}
      {code === 'TEST_DRIVE' && (
        <Button block variant="secondary" disabled={!mayAct} loading={isSending && !photo} onPress={() => send()}>
          Record test drive for review
        </Button>
      )}
      <ClosingButton
        block
        disabled={busy}
        isUnsaved={isUnsaved}
        about={kind.stepTitle(code)}
        onPress={() => toggle(code)}
      >
        Back
      </ClosingButton>
    </Stack>
  );
}

/** Whether a check waits for review with these words. */
const hasNote = ({ state, note }: AssetDealStep, words: string) =>
  state === 'EVIDENCE_SUBMITTED' && words.trim() !== '' && note?.trim() === words.trim();

const styles = StyleSheet.create({ photo: { width: '100%', height: 180, borderRadius: TOKENS.radius.md } });
