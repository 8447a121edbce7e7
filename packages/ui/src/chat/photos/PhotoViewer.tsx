import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Modal } from '../../controls/dialogs/Modal';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { errorMessage } from '../../network/errorMessage';
import { PageScroll } from '../../surroundings/PageScroll';
import { useKeyboardOverlap } from '../../surroundings/useKeyboardOverlap';
import { useWindowInsets } from '../../surroundings/WindowInsets';
import { StatusBarOn } from '../../theme/StatusBarOn';
import { TOKENS } from '../../theme/tokens';
import { useReducedMotion } from '../../theme/useReducedMotion';
import { useOneAction } from '../../writes/useOneAction';
import { FullPhoto } from './FullPhoto';
import { fileAddress } from './fileLinks';
import { ReportPhoto } from './ReportPhoto';
import { useWorkingLink } from './useWorkingLink';

export interface PhotoViewerProps {
  photoId: string;
  /** The stored file link, as the chat last gave it. */
  newestLink: string;
  onClose: () => void;
  /** May fail; the failure's message is shown. */
  onReport?: (photoId: string, reason: string) => Promise<unknown>;
  /** Asks for a new link, which then comes in through `newestLink`. */
  onRefresh?: (photoId: string) => Promise<unknown>;
}

type Notice = { tone: 'alert' | 'success'; text: string };

/** One photo over the whole window. Mount it to open and unmount it to close. */
export function PhotoViewer({ photoId, newestLink, onClose, onReport, onRefresh }: PhotoViewerProps) {
  const { top, right, bottom, left } = useWindowInsets();
  const { view, overlap, onLayout } = useKeyboardOverlap();
  const [zoom, setZoom] = useState(1);
  const [reporting, setReporting] = useState(false);
  const [notice, setNotice] = useState<Notice>();
  const { busy: reloading, run } = useOneAction();
  const { link, failed, onError, retry } = useWorkingLink(newestLink);

  const reload = () =>
    run('reload', async () => {
      setNotice(undefined);
      try {
        await onRefresh?.(photoId);
        retry();
      } catch {
        setNotice(NOT_RELOADED);
      }
    });

  async function report(reason: string) {
    try {
      await onReport?.(photoId, reason);
      setReporting(false);
      setNotice(REPORTED);
    } catch (error) {
      setNotice({ tone: 'alert', text: errorMessage(error, 'The report was not sent. Try again.') });
    }
  }

  const edges = {
    paddingTop: top,
    paddingRight: right,
    paddingBottom: Math.max(bottom, overlap),
    paddingLeft: left,
  };
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={useReducedMotion() ? 'none' : 'fade'}
      onRequestClose={onClose}
      accessibilityLabel="Photo"
    >
      <View
        ref={view}
        testID="chat-photo-viewer"
        onLayout={onLayout}
        // In a browser, `Modal` is a dialog itself, and a screen reader would announce two.
        {...(Platform.OS !== 'web' && { role: 'dialog', accessibilityLabel: 'Photo', 'aria-modal': true })}
        style={[styles.window, edges]}
      >
        <StatusBarOn color={BEHIND} />
        <View style={styles.toolbar}>
          <Button
            size="sm"
            variant="secondary"
            icon={zoom > 1 ? 'minus' : 'plus'}
            onPress={() => setZoom(zoom > 1 ? 1 : 2)}
            testID="chat-photo-zoom"
          >
            {zoom > 1 ? 'Fit to screen' : 'Enlarge'}
          </Button>
          {onReport && (
            <Button
              size="sm"
              variant="secondary"
              icon="flag"
              onPress={() => {
                setNotice(undefined);
                setReporting(true);
              }}
              testID="chat-photo-report"
            >
              Report photo
            </Button>
          )}
          <Button size="sm" variant="secondary" icon="close" onPress={onClose} testID="chat-photo-close">
            Close
          </Button>
        </View>
        {(reporting || notice) && (
          <PageScroll style={styles.messages} contentContainerStyle={styles.inset}>
            {reporting && <ReportPhoto onSend={report} onCancel={() => setReporting(false)} />}
            {notice && <AnswerAlert tone={notice.tone}>{notice.text}</AnswerAlert>}
          </PageScroll>
        )}
        {failed ? (
          <View style={styles.inset}>
            <InlineAlert tone="alert" title="Photo could not load.">
              {!onRefresh && 'Close and open it again after refreshing the chat.'}
            </InlineAlert>
            {onRefresh && (
              <Button
                variant="secondary"
                icon="refresh"
                loading={reloading}
                onPress={() => void reload()}
                testID="chat-photo-reload"
              >
                Reload photo
              </Button>
            )}
          </View>
        ) : (
          <FullPhoto key={link} address={fileAddress(link)} zoom={zoom} onZoom={setZoom} onError={onError} />
        )}
      </View>
    </Modal>
  );
}

const NOT_RELOADED: Notice = {
  tone: 'alert',
  text: 'Could not reload this photo. It may no longer be available. Try again.',
};
const REPORTED: Notice = { tone: 'success', text: 'Reported. Marevo staff will look at this photo.' };

const BEHIND = '#000000EB';

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: BEHIND },
  toolbar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: TOKENS.space[2],
    padding: TOKENS.space[2],
  },
  messages: { flexGrow: 0, flexShrink: 1 },
  inset: {
    width: '100%',
    maxWidth: TOKENS.width.form,
    alignSelf: 'center',
    gap: TOKENS.space[2],
    padding: TOKENS.space[2],
  },
});
