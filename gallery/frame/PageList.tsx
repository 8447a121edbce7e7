/*
 * Lists the gallery's pages as links, grouped by the part of their name before the slash, below
 * the entry points for visitors. A tap hands the full name to the parent, which opens the page.
 */
import { Pressable, Row, Screen, ScreenContainer, Section, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { StartHere } from './StartHere';

/** The ways for visitors; then all pages, under the room of the code that they show. */
export function PageList({ names, onOpen }: { names: string[]; onOpen: (name: string) => void }) {
  // The set drops repeats and keeps the order of first sight: "a/X", "b/Y", "a/Z" give "a", "b".
  // The filter below compares with the slash included, so room "form" doesn't take in the pages of
  // "forms".
  const rooms = [...new Set(names.map((name) => name.split('/')[0]))];
  return (
    <ScreenContainer>
      <Screen width="reading">
        <StartHere />
        <Section title="For developers: each part of the screens by itself">
          {rooms.map((room) => (
            <View key={room}>
              <ThemedText variant="overline" tone="muted">
                {room}
              </ThemedText>
              <Row wrap gap={4}>
                {names
                  .filter((name) => name.startsWith(`${room}/`))
                  .map((name) => (
                    <Pressable key={name} accessibilityRole="link" onPress={() => onOpen(name)} style={styles.link}>
                      <ThemedText tone="accent">{name.split('/')[1]}</ThemedText>
                    </Pressable>
                  ))}
              </Row>
            </View>
          ))}
        </Section>
      </Screen>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({ link: { minHeight: 44, justifyContent: 'center' } });
