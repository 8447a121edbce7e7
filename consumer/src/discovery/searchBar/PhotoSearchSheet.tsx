/*
 * Draws a bottom sheet where a customer takes or picks a photo, sees what the lookup made of it,
 * and confirms or edits the words found. All lookup state comes from usePhotoLookup; the sheet
 * displays it and hands the words to its parent. Neither onFind nor onChange is followed by
 * onClose here, so a parent that wants the sheet gone after them has to unmount it itself.
 */
import { AnswerAlert, Button, InlineAlert, PageScroll, ThemedText, TOKENS } from '@marevo/ui';
import { DialogSheet } from '@marevo/ui/DialogSheet';
import { Image, StyleSheet, View } from 'react-native';
import { usePhotoLookup } from './usePhotoLookup';

interface PhotoSearchSheetProps {
  onClose: () => void;
  /** Searches for what the photo shows. */
  onFind: (words: string) => void;
  /** Lets the customer change the words first. */
  onChange: (words: string) => void;
}

/** Finds an item by a photo of it. Mount it to open and unmount it to close. */
export function PhotoSearchSheet({ onClose, onFind, onChange }: PhotoSearchSheetProps) {
  // This state lives only as long as the sheet is mounted, so a sheet opened again starts without
  // photo, words or error. `words` is undefined before an answer and '' when nothing was
  // recognised; both are falsy and lead to the button for searching by name.
  const { online, looking, photo, words, error, findPhoto } = usePhotoLookup();
  // Guards the two photo buttons only. Words already found need no further lookup, so they can
  // still be handed on after the connection drops.
  const canPick = online && !looking;
  return (
    <DialogSheet
      label="Search with a photo"
      atBottom
      width={TOKENS.width.form}
      maxWidth="94%"
      maxHeight={0.85}
      dismissible
      closeLabel="Close photo search"
      onClose={onClose}
    >
      <PageScroll contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <ThemedText variant="heading" style={styles.title}>
            Search with a photo
          </ThemedText>
          <Button variant="secondary" size="sm" onPress={onClose}>
            Close
          </Button>
        </View>
        <ThemedText>Show us the item you want. Marevo AI looks at your photo.</ThemedText>
        {!online && <InlineAlert>Connect to the internet to search with a photo.</InlineAlert>}
        <Button
          block
          variant={words ? 'secondary' : 'primary'}
          icon="camera"
          disabled={!canPick}
          onPress={() => findPhoto('camera')}
        >
          Take a photo
        </Button>
        <Button block variant="secondary" disabled={!canPick} onPress={() => findPhoto('gallery')}>
          Choose a photo
        </Button>
        {photo && (
          <Image
            source={{ uri: `data:${photo.mediaType};base64,${photo.base64}` }}
            accessibilityLabel="Your shopping photo"
            accessible
            resizeMode="contain"
            resizeMethod="resize"
            style={styles.photo}
          />
        )}
        {looking && <ThemedText accessibilityLiveRegion="polite">Looking at your photo…</ThemedText>}
        {error && <AnswerAlert tone="alert">{error}</AnswerAlert>}
        {words ? (
          <>
            <ThemedText variant="subheading" accessibilityLiveRegion="polite">
              {`Is this what you want? ${words}`}
            </ThemedText>
            <Button block icon="search" onPress={() => onFind(words)}>
              Find this item
            </Button>
            <Button block variant="secondary" onPress={() => onChange(words)}>
              Change the name
            </Button>
          </>
        ) : (
          <Button block variant="secondary" disabled={looking} onPress={onClose}>
            Search by name instead
          </Button>
        )}
      </PageScroll>
    </DialogSheet>
  );
}

/**
 * With resizeMode "contain", the whole photo is fitted into the fixed height of 160, so a tall
 * picture can't push the answer far down.
 */
const styles = StyleSheet.create({
  content: { padding: TOKENS.space[4], gap: TOKENS.space[3] },
  head: { flexDirection: 'row', alignItems: 'center', gap: TOKENS.space[2] },
  title: { flex: 1 },
  photo: { width: '100%', height: 160, borderRadius: TOKENS.radius.md },
});
