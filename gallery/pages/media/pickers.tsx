/*
 * Lets the user pick a photo from the gallery or the camera, or a video, and reports the outcome
 * as one line of text. Each button's handler comes from tell, which runs the pick and stores
 * either the text it resolves to or the message of its error. A picked photo is also kept as a
 * data address and shown below the text.
 */
import { Button, pickImage, pickVideo, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Sample } from '../../frame/Sample';

/**
 * Four base64 characters carry three bytes, and the padding carries none. 'TWE=' leaves three
 * characters, 3 * 3 / 4 is 2.25, and rounding down gives the 2 bytes it holds.
 */
const bytesOf = (base64: string) => Math.floor((base64.replace(/=+$/, '').length * 3) / 4);

export function Page() {
  const [photo, setPhoto] = useState<string>();
  const [told, setTold] = useState('Nothing picked yet');

  // Returns a press handler and starts nothing itself, so it can be called during render.
  const tell = (pick: () => Promise<string>) => () => {
    pick().then(setTold, (error: Error) => setTold(error.message));
  };
  const photoFrom = (source: 'camera' | 'gallery') =>
    tell(async () => {
      // No result means that the user cancelled. The function then returns before setPhoto, so an
      // earlier photo stays on the screen.
      const picked = await pickImage({ source });
      if (!picked) return 'Cancelled';
      setPhoto(`data:${picked.mediaType};base64,${picked.base64}`);
      return `Photo: ${picked.mediaType}, ${bytesOf(picked.base64)} bytes`;
    });
  const video = tell(async () => {
    const picked = await pickVideo();
    if (!picked) return 'Cancelled';
    // Reads the whole video as one chunk, before it is discarded. The message shows the stated
    // size beside the count of bytes read, so that the two can be compared.
    const content = await picked.readChunk(0, picked.size);
    picked.discard();
    return `${picked.fileName}: ${picked.mediaType}, ${picked.size} bytes, ${bytesOf(content)} read`;
  });

  return (
    <>
      <Sample name="Pick" row>
        <Button icon="upload" variant="secondary" onPress={photoFrom('gallery')}>
          Choose a photo
        </Button>
        <Button icon="camera" variant="secondary" onPress={photoFrom('camera')}>
          Take a photo
        </Button>
        <Button icon="play" variant="secondary" onPress={video}>
          Choose a video
        </Button>
      </Sample>
      <Sample name="What came back">
        <ThemedText accessibilityLiveRegion="polite">{told}</ThemedText>
        {photo && <Image accessibilityLabel="The photo" source={{ uri: photo }} style={styles.photo} />}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ photo: { width: 240, height: 180, resizeMode: 'contain' } });
