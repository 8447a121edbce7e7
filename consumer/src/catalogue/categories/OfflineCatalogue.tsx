/*
 * Lets the customer walk through the built-in categories without opening another screen. The path
 * from the top to the shown category is the only state that changes: a tile adds its node at the
 * end, and going up drops the last one.
 */
import { Button, Stack, ThemedText, useBackCloses } from '@marevo/ui';
import { Tile, TileRows } from '@marevo/ui/catalogue';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import type { CatalogueChannel } from '../../records/CatalogueTree';
import { previewPath } from '../preview/findNodes';
import { previewTree } from '../preview/previewTree';

interface OfflineCatalogueProps {
  channel: CatalogueChannel;
  /** Where to begin; the top, if the built-in list doesn't have it. */
  categoryId?: string;
}

/**
 * The categories that the app carries itself, for customers who have no connection and whose phone has read none yet.
 */
export function OfflineCatalogue({ channel, categoryId }: OfflineCatalogueProps) {
  // Worked out on the first render only, so a later categoryId doesn't move a customer who is
  // already walking.
  const [start] = useState(() => previewPath(channel, categoryId));
  const [path, setPath] = useState(start);
  const goUp = () => setPath(path.slice(0, -1));
  // At the first level this is false, so the phone's back leaves the page. The button on the page
  // can still climb above the start, up to the roots.
  useBackCloses(useIsFocused() && path.length > start.length && goUp);
  const shown = path.at(-1);
  // A category with nothing below has an empty list, which is kept; only an empty path falls back
  // to the roots.
  const nodes = shown?.children ?? previewTree(channel);
  return (
    <Stack gap={3}>
      <ThemedText variant="bodySmall" tone="muted">
        Offline catalogue preview. Categories may have changed. Connect to see available items and prices.
      </ThemedText>
      {shown && (
        <>
          <Button variant="secondary" icon="arrow-left" onPress={goUp}>
            {`Back to ${path.at(-2)?.name ?? 'all categories'}`}
          </Button>
          <ThemedText variant="heading">{shown.name}</ThemedText>
        </>
      )}
      <TileRows>
        {nodes.map((node) => (
          <Tile key={node.id} node={node} shop role="button" onPress={() => setPath([...path, node])} />
        ))}
      </TileRows>
      {nodes.length === 0 && <ThemedText tone="muted">Connect to the internet to see items here.</ThemedText>}
    </Stack>
  );
}
