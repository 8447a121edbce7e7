/*
 * Draws a round button that keeps one offer in the list `savedListFor` picks for it, or nothing if
 * there is no such list. Whether the offer is saved is not held in state but worked out from the
 * cached list. A tap takes a lock, has the list changed, and puts the list that comes back under
 * the same query key, which redraws the button. A failed change shows a caption and has the list
 * read again.
 */
import { Icon, IntoView, Pressable, ThemedText, tintForeground, useNetworkStatus, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { captureSessionGuard, getCustomerScope, isAssistedCommerce } from '../../api/clientSession';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { takeLock } from './locks';
import { type SavedList, savedListFor } from './savedListFor';

interface QuickSaveProps {
  item: DiscoveryOffer;
  vertical: ConsumerVerticalKey;
  small?: boolean;
}

/** Saves an offer with one tap. An agent does not keep things for a customer. */
export function QuickSave({ item, vertical, small = false }: QuickSaveProps) {
  const scope = isAssistedCommerce() ? null : getCustomerScope();
  const savedList = scope ? savedListFor(item, vertical, scope) : undefined;
  // Leaves before `SaveButton` mounts, so its hooks can count on a list. A GOODS or MEAL offer
  // without a `productId` ends here, too.
  if (!scope || !savedList) return null;
  return (
    <SaveButton
      savedList={savedList}
      lock={`save:${scope}:${item.kind}:${savedList.id}`}
      title={item.title}
      small={small}
    />
  );
}

interface SaveButtonProps {
  savedList: SavedList;
  lock: string;
  title: string;
  small: boolean;
}

function SaveButton({ savedList, lock, title, small }: SaveButtonProps) {
  const { query, holds, isLocal } = savedList;
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const { busy, run } = useOneAction();
  const [failed, setFailed] = useState(false);
  // A list on the device changes without a connection; a list on the server needs one.
  const canChange = online || isLocal;
  // Until the list is read, the offer counts as not saved. `networkMode: 'always'` leaves it to
  // `canChange` alone whether the list is read, as the library would otherwise hold back even a
  // local one while offline.
  const { data: isSaved = false } = useQuery({
    ...query,
    select: holds,
    enabled: canChange,
    networkMode: 'always',
    retry: false,
  });

  const toggle = () =>
    run('save', async () => {
      // `run` belongs to this one button. The lock is shared, so the same offer on another screen
      // can't be changed at the same time; such a tap is dropped without a message.
      const release = takeLock(lock);
      if (!release) return;
      // Taken before the first wait. An answer that comes after the session has changed must not
      // write to the cache or show an error.
      const isSameSession = captureSessionGuard();
      setFailed(false);
      try {
        // Passes the wanted state, not a flip: if a server list already is that way, `change`
        // writes nothing.
        const list = await savedList.change(!isSaved);
        if (isSameSession()) queries.setQueryData(query.queryKey, list);
      } catch {
        if (!isSameSession()) return;
        setFailed(true);
        // The server may have saved the offer although the answer was lost, so the list is read
        // again.
        void queries.invalidateQueries({ queryKey: query.queryKey });
      } finally {
        release();
      }
    });

  // With the `hitSlop` below, the small one takes taps on 28 + 2 × 8 = 44 points, the other on 34
  // + 2 × 7 = 48.
  const size = small ? 28 : 34;
  const color = isSaved ? tintForeground(theme.primaryAction, theme) : theme.textMuted;
  return (
    <View style={styles.column}>
      <Pressable
        {...handlers}
        accessibilityRole="button"
        accessibilityLabel={`${isSaved ? 'Remove saved' : 'Save'} ${title}${isLocal ? ' on this device' : ''}`}
        accessibilityState={{ selected: isSaved, busy, disabled: busy || !canChange }}
        disabled={busy || !canChange}
        // A small one, too, takes taps on 44 points.
        hitSlop={small ? 8 : 7}
        onPress={() => void toggle()}
        style={[
          styles.button,
          { borderColor: isSaved ? color : theme.border, width: size, height: size },
          (busy || !canChange) && styles.off,
          focusRing,
        ]}
      >
        <Icon name="saved" size={16} color={color} />
        {isSaved && <View style={[styles.dot, { backgroundColor: color }]} />}
      </Pressable>
      {failed && (
        <IntoView>
          <ThemedText variant="caption" tone="alert" accessibilityRole="alert">
            Could not confirm Save.
          </ThemedText>
        </IntoView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, gap: 2 },
  button: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 17 },
  off: { opacity: 0.5 },
  // On the ring: further in, it would cover the heart of a small one.
  dot: { position: 'absolute', top: 1, right: 1, width: 5, height: 5, borderRadius: 3 },
});
