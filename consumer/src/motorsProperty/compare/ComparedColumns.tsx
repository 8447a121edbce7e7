/*
 * Lays out a table of listings from plain rows, so that vehicles and property can share it. A
 * caller turns its facts into rows with `linesOf` and hands them over beside the same listings.
 * The first row holds photo, title and button; each further row holds one fact.
 */
import { Button, Card, DiscoveryPhoto, MediaPlaceholder, ThemedText, TOKENS } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { motorFact } from '../facts/motorFact';

/** A label, and what each listing has there. */
export type ComparedLine = readonly [label: string, texts: readonly string[]];

/**
 * Returning undefined or an empty text means that the listing does not have the fact.
 */
type Fact = readonly [label: string, textOf: (listing: AssetListingSummary) => string | undefined];

/**
 * Keeps the order of both lists, so the text at place n belongs to listing n. `||` rather than
 * `??` lets an empty text become the "Not provided" filler too, and no cell is left blank.
 */
export const linesOf = (listings: readonly AssetListingSummary[], facts: readonly Fact[]): ComparedLine[] =>
  facts.map(([label, textOf]) => [label, listings.map((listing) => textOf(listing) || motorFact(null))]);

interface ComparedColumnsProps {
  listings: readonly AssetListingSummary[];
  /**
   * Each line needs its texts in the order of `listings`, because cells are matched by place
   * alone. Labels must differ from each other: they serve as React keys and as test IDs.
   */
  lines: readonly ComparedLine[];
  /** Such as "See vehicle". */
  see: string;
}

/** A column for each listing and a line for each fact, scrolled sideways. */
export function ComparedColumns({ listings, lines, see }: ComparedColumnsProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.table}>
      <Line>
        {listings.map(({ listingId, title, media }) => (
          <Card key={listingId} padding="sm" style={styles.cell}>
            <DiscoveryPhoto
              aria-hidden
              uri={media?.[0]?.url}
              fallbackUri={media?.[1]?.url}
              baseUrl={getApiBaseUrl()}
              resizeMode="cover"
              fallback={<MediaPlaceholder label="No photo available" height={100} />}
              style={styles.photo}
            />
            <ThemedText variant="subheading" style={styles.title}>
              {title}
            </ThemedText>
            <Button
              variant="secondary"
              size="sm"
              about={title}
              onPress={() => navigation.push('AssetListing', { listingId })}
            >
              {see}
            </Button>
          </Card>
        ))}
      </Line>
      {lines.map(([label, texts]) => (
        <Line key={label} label={label}>
          {texts.map((text, place) => (
            <Card key={listings[place]?.listingId} padding="sm" style={styles.cell}>
              <ThemedText>{text}</ThemedText>
            </Card>
          ))}
        </Line>
      ))}
    </ScrollView>
  );
}

/**
 * The label cell is drawn even without a label. The row of photos would otherwise start 110 points
 * further left than the rows of facts.
 */
const Line = ({ label, children }: { label?: string; children: ReactNode }) => (
  <View testID={`compared-${label ?? 'listings'}`} style={styles.line}>
    <View style={styles.label}>{label && <ThemedText variant="label">{label}</ThemedText>}</View>
    {children}
  </View>
);

/**
 * Rows are laid out independently, so the fixed widths are what keeps the columns in line: 110 for
 * the label, then 176 for each listing. A cell that grew with its text would shift the cells after
 * it.
 */
const styles = StyleSheet.create({
  table: { flexDirection: 'column', gap: TOKENS.space[2], paddingBottom: TOKENS.space[3] },
  line: { flexDirection: 'row', gap: TOKENS.space[2] },
  label: { width: 110, justifyContent: 'center' },
  cell: { width: 176, gap: TOKENS.space[2] },
  photo: { width: '100%', aspectRatio: 4 / 3, borderRadius: TOKENS.radius.md },
  title: { flexGrow: 1 },
});
