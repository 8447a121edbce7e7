import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { factSections, type ListingFacts } from './factSections';

/** What the merchant says about an offer. */
export function ListingFactsPresentation({ facts }: { facts?: ListingFacts | null }) {
  const sections = factSections(facts ?? undefined);
  if (!sections.length) return null;
  return (
    <View style={styles.sections}>
      {sections.map((section) => (
        <View key={section.title} style={styles.section}>
          <ThemedText style={styles.title}>{section.title}</ThemedText>
          {section.facts.map((fact, line) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two facts may read alike
            <ThemedText key={line}>{fact}</ThemedText>
          ))}
          {section.notes.map((note) => (
            <ThemedText key={note} variant="caption" tone="muted">
              {note}
            </ThemedText>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: 12 },
  section: { gap: 4 },
  title: { fontWeight: '700' },
});
