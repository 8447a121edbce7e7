import { Pressable, ThemedText } from '@marevo/ui';
import { ScrollView, StyleSheet, View } from 'react-native';

/** All pages, under the room of the code that they show. */
export function PageList({ names, onOpen }: { names: string[]; onOpen: (name: string) => void }) {
  const rooms = [...new Set(names.map((name) => name.split('/')[0]))];
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
      <ThemedText variant="title">Gallery</ThemedText>
      {rooms.map((room) => (
        <View key={room}>
          <ThemedText variant="overline" tone="muted">
            {room}
          </ThemedText>
          {names
            .filter((name) => name.startsWith(`${room}/`))
            .map((name) => (
              <Pressable key={name} accessibilityRole="link" onPress={() => onOpen(name)} style={styles.link}>
                <ThemedText tone="accent">{name.split('/')[1]}</ThemedText>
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
