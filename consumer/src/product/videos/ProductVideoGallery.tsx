/*
 * Shows one video out of a list, with a row of numbered buttons above it when there are two or
 * more. The choice is kept as a URL and turned into an index on each render, and that index drives
 * the selected button, the video shown and the number in its title.
 */
import { Button, Row, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { ProductVideoRecord } from '../../records/goods/productVideo';
import { ProductVideo } from './ProductVideo';

interface ProductVideoGalleryProps {
  videos: readonly ProductVideoRecord[];
  title: string;
  testID?: string;
}

/** The videos of an offer, one at a time. */
export function ProductVideoGallery({ videos, title, testID }: ProductVideoGalleryProps) {
  const [chosenUrl, setChosenUrl] = useState<string>();
  // `findIndex` gives -1 before the first choice, and also when the chosen URL has left the list.
  // Both cases fall back to 0, the first video.
  const chosen = Math.max(
    0,
    videos.findIndex(({ url }) => url === chosenUrl),
  );
  const video = videos[chosen];
  // Only an empty list gets here without a video, as the index is otherwise in range.
  if (!video) return null;
  const hasChoice = videos.length > 1;
  return (
    <Stack gap={2} testID={testID}>
      {hasChoice && (
        <>
          <ThemedText variant="subheading">{`Product videos (${videos.length})`}</ThemedText>
          <Row wrap gap={2}>
            {videos.map(({ url }, index) => (
              <Button
                key={url}
                size="sm"
                variant={index === chosen ? 'primary' : 'secondary'}
                selected={index === chosen}
                onPress={() => setChosenUrl(url)}
              >
                {`Video ${index + 1}`}
              </Button>
            ))}
          </Row>
        </>
      )}
      <ProductVideo key={video.url} video={video} title={hasChoice ? `${title}, video ${chosen + 1}` : title} />
    </Stack>
  );
}
