/*
 * Shows a category's filters in a side panel, either as an overview or as the choices of one
 * filter. The draft belongs to the caller: the panel changes it through `setDraft` and hands
 * control back through `onApply`, `onReset` and `onClose`. Which of the two views is shown depends
 * on `detailKey`, and the back button, the footer button and the title all follow it. Definitions
 * are reworded first, and the views and the error check then work with the reworded ones.
 */
import { Button, InlineAlert, PageScroll, Row, ThemedText, TOKENS } from '@marevo/ui';
import { useMemo, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { BrowseSelection } from '../../api/calls/browse';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { categoryFilterWording } from './categoryFilterWording';
import { FilterDetail } from './FilterDetail';
import { FilterOverview } from './FilterOverview';
import { filterError } from './filterError';
import { SidePanel } from './SidePanel';

interface BrowseFilterDrawerProps {
  open: boolean;
  /** Closes without applying. */
  onClose: () => void;
  defs: readonly FilterDefinition[];
  /** The filters of the category are known. */
  ready: boolean;
  /** They could not be read. */
  failed: boolean;
  onRetry: () => void;
  draft: FilterValues;
  setDraft: (draft: FilterValues) => void;
  onApply: () => void;
  onReset: () => void;
  scope: BrowseSelection;
}

/** The filters of a category's results. What is chosen is a draft until "Confirm". */
export function BrowseFilterDrawer({ open, ...drawer }: BrowseFilterDrawerProps) {
  // Each opening starts with the overview.
  return open && <Drawer {...drawer} />;
}

/**
 * Mounted only while the panel is open, so `detailKey` is forgotten on closing.
 */
function Drawer({
  onClose,
  defs,
  ready,
  failed,
  onRetry,
  draft,
  setDraft,
  onApply,
  onReset,
  scope,
}: Omit<BrowseFilterDrawerProps, 'open'>) {
  const [detailKey, setDetailKey] = useState<string>();
  const worded = useMemo(() => categoryFilterWording(scope, defs), [scope, defs]);
  // Looked up by key on each render instead of being stored, so it follows new definitions. If the
  // filter is no longer among them, the overview returns by itself.
  const detail = worded.find(({ key }) => key === detailKey);
  // Checks the whole draft, not just the open filter. A problem in one range therefore also blocks
  // "Done" in another filter, though the way back to the overview stays open.
  const problem = ready ? filterError(worded, draft) : undefined;
  const showOverview = () => setDetailKey(undefined);

  // The phone's back button leaves an open filter first and closes the panel only from the
  // overview. Neither step applies the draft.
  const goBack = () => {
    Keyboard.dismiss();
    if (detail) showOverview();
    else onClose();
  };
  // "Done" merely returns to the overview; the draft is applied by "Confirm" there. Closing
  // afterwards is up to `onApply`, as `onClose` is not called here.
  const finish = () => {
    Keyboard.dismiss();
    if (detail) showOverview();
    else onApply();
  };
  const reset = () => {
    onReset();
    showOverview();
  };

  return (
    <SidePanel label="Filters" closeLabel="Close filters" onClose={onClose} onBack={goBack}>
      <Row gap={2} style={styles.header}>
        {detail && (
          <Button variant="secondary" size="sm" accessibilityLabel="Back to filters" onPress={showOverview}>
            ‹
          </Button>
        )}
        <ThemedText variant="heading" numberOfLines={2} style={styles.title}>
          {detail?.label ?? `Filter ${scope.title}`}
        </ThemedText>
        <Button variant="secondary" size="sm" onPress={reset}>
          ↻ Reset all
        </Button>
      </Row>
      <PageScroll style={styles.body} contentContainerStyle={styles.content}>
        {!ready && !failed && <ThemedText tone="muted">Loading category filters…</ThemedText>}
        {!ready && failed && (
          <InlineAlert tone="alert" action={{ label: 'Try again', onPress: onRetry }}>
            Could not load filters for this category.
          </InlineAlert>
        )}
        {ready && detail && <FilterDetail key={detail.key} filter={detail} draft={draft} setDraft={setDraft} />}
        {ready && !detail && (
          <FilterOverview filters={worded} draft={draft} setDraft={setDraft} onOpen={setDetailKey} scope={scope} />
        )}
      </PageScroll>
      <View style={styles.footer}>
        {problem && <InlineAlert tone="alert">{problem}</InlineAlert>}
        <Button block disabled={!ready || problem !== undefined} onPress={finish}>
          {detail ? 'Done' : 'Confirm'}
        </Button>
      </View>
    </SidePanel>
  );
}

const styles = StyleSheet.create({
  header: { padding: TOKENS.space[3] },
  title: { flex: 1 },
  body: { flex: 1, minHeight: 0 },
  content: { padding: TOKENS.space[3], gap: TOKENS.space[3] },
  footer: { padding: TOKENS.space[3], gap: TOKENS.space[2] },
});
