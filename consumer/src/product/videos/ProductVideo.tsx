import { useState } from 'react';
import type { ProductVideoRecord } from '../../records/goods/productVideo';
import { PlayVideoButton } from './PlayVideoButton';
import { VideoView } from './VideoView';

interface ProductVideoProps {
  video: ProductVideoRecord;
  title: string;
  compact?: boolean;
  testID?: string;
}

/** A merchant's video, which loads nothing before it is asked for. Give each video a key of its own. */
export function ProductVideo({ video, title, compact, testID }: ProductVideoProps) {
  const [started, setStarted] = useState(false);
  if (started) return <VideoView url={video.url} title={title} testID={testID} />;
  return (
    <PlayVideoButton video={video} title={title} compact={compact} testID={testID} onPress={() => setStarted(true)} />
  );
}
