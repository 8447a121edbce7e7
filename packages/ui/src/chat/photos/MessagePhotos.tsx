import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MediaPlaceholder } from '../../states/MediaPlaceholder';
import type { ChatPhoto } from './chatPhoto';
import { PhotoTile } from './PhotoTile';
import { PhotoViewer, type PhotoViewerProps } from './PhotoViewer';

interface MessagePhotosProps extends Pick<PhotoViewerProps, 'onReport' | 'onRefresh'> {
  photos?: ChatPhoto[];
  /** The message is the user's own. */
  mine?: boolean;
}

const GAP = 4;

/** The photos of a sent message. A tap shows one in full. */
export function MessagePhotos({ photos = [], mine = false, onReport, onRefresh }: MessagePhotosProps) {
  const [openId, setOpenId] = useState<string>();
  if (photos.length === 0) return null;

  const open = photos.find(({ photo_id }) => photo_id === openId);
  const openLink = open && linkOf(open);
  // A photo that went away must not open by itself when it comes back.
  if (openId !== undefined && !openLink) setOpenId(undefined);

  const size = photos.length === 1 ? 180 : 116;
  return (
    <View style={[styles.tiles, { width: photos.length === 1 ? size : 2 * size + GAP }]}>
      {photos.map((photo, index) => {
        const { photo_id: id, taken_down: takenDown } = photo;
        const link = linkOf(photo);
        return link ? (
          <PhotoTile
            key={id}
            testID={`chat-photo-${id}`}
            link={link}
            label={`Photo ${index + 1} of ${photos.length}. Open`}
            size={size}
            onOpen={() => setOpenId(id)}
          />
        ) : (
          <MediaPlaceholder
            key={id}
            testID={`chat-photo-removed-${id}`}
            label={takenDown ? 'Photo removed by Marevo' : 'Photo unavailable'}
            height={size}
            style={{ width: size }}
          />
        );
      })}
      {openId !== undefined && openLink && (
        <PhotoViewer
          key={openId}
          photoId={openId}
          newestLink={openLink}
          onReport={mine ? undefined : onReport}
          onRefresh={onRefresh}
          onClose={() => setOpenId(undefined)}
        />
      )}
    </View>
  );
}

const linkOf = ({ taken_down, url }: ChatPhoto) => (taken_down ? undefined : url);

const styles = StyleSheet.create({
  tiles: { maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
});
