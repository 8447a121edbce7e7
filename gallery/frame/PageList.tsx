import { ThemedText } from '@marevo/ui';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { GalleryPage } from './pages';

/** All pages, under the room of the code that they show. */
export function PageList({ pages, onOpen }: { pages: Record<string, GalleryPage>; onOpen: (name: string) => void }) {
  const rooms = [...new Set(Object.values(pages).map((page) => page.room))].sort();
  return (
    <ScrollView contentContainerStyle={styles.list}>
      <ThemedText variant="title">Gallery</ThemedText>
      {rooms.map((room) => (
        <View key={room}>
          <ThemedText variant="overline" tone="muted">
            {room}
          </ThemedText>
          {Object.entries(pages)
            .filter(([, page]) => page.room === room)
            .map(([name, page]) => (
              <Pressable key={name} accessibilityRole="link" onPress={() => onOpen(name)} style={styles.link}>
                <ThemedText tone="accent">{page.title}</ThemedText>
              </Pressable>
            ))}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16, gap: 20 },
  link: { minHeight: 44, justifyContent: 'center' },
});
