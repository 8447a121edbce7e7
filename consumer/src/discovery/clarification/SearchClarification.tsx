/*
 * Asks what an unclear search meant and offers the server's choices, each as a picture chip if a
 * category of that name is found and as a plain button if not. The catalogue tree is read only for
 * those pictures. While it is not readable, the choices all appear as buttons and work just the
 * same.
 */
import { Button, lookUp, Pressable, Row, Stack, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { CataloguePhoto } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { shopPresentation } from '../../api/calls/goodsPresentation';
import { catalogueTreeQuery } from '../../catalogue/tree/treeQueries';
import type { CatalogueNode } from '../../records/CatalogueTree';
import { readableDiscoveryData } from '../../search/discoveryAnswer';
import { CLARIFY_LABEL } from '../../texts/searchOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { type ClarificationPrompt, clarificationPictures, keyOf } from './clarificationPrompt';

interface SearchClarificationProps {
  /**
   * The reason picks the question, with a general one for a reason that has no text. The choices
   * serve as React keys and so must differ from each other.
   */
  value: ClarificationPrompt;
  /** Gets the choice as the server wrote it. */
  onChoose: (choice: string) => void;
  /** The marketplace whose categories have the pictures for the choices. */
  presentation?: ConsumerVerticalKey;
}

/** Asks what an unclear search means. */
export function SearchClarification({
  value: { reason, choices },
  onChoose,
  presentation = shopPresentation(),
}: SearchClarificationProps) {
  const categories = readableDiscoveryData(useQuery(catalogueTreeQuery('B2C', presentation)))?.categories;
  // The empty fallback is made inside the memo; outside, it would be a new array on each render
  // and defeat it.
  const pictures = useMemo(() => clarificationPictures(categories ?? []), [categories]);
  return (
    <Stack gap={3} testID="clarification">
      <ThemedText variant="subheading">{lookUp(CLARIFY_LABEL, reason) ?? 'Did you mean one of these?'}</ThemedText>
      <Row wrap gap={2} align="stretch">
        {choices.map((choice) => {
          // The map is keyed by the same function, so a choice 'oil' finds a category called ' Oil
          // '. A name that several categories share has no entry, and its choice becomes a button.
          const node = pictures.get(keyOf(choice));
          return node ? (
            <PictureChip key={choice} choice={choice} node={node} onPress={() => onChoose(choice)} />
          ) : (
            <Button key={choice} variant="secondary" onPress={() => onChoose(choice)}>
              {choice.trim()}
            </Button>
          );
        })}
      </Row>
    </Stack>
  );
}

/**
 * The text is trimmed for display only. onPress is already bound to the choice as the server wrote
 * it.
 */
interface PictureChipProps {
  choice: string;
  node: CatalogueNode;
  onPress: () => void;
}

/**
 * Each chip needs its own highlight state, and a hook cannot be called inside the map over the
 * choices.
 */
function PictureChip({ choice, node, onPress }: PictureChipProps) {
  const { elevated, neutralBg, border } = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={choice.trim()}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.chip,
        { backgroundColor: pressed ? neutralBg : elevated, borderColor: border },
        focusRing,
      ]}
    >
      <CataloguePhoto node={node} style={styles.picture} />
      <ThemedText variant="label" style={styles.name}>
        {choice.trim()}
      </ThemedText>
    </Pressable>
  );
}

/**
 * Full width with an aspect ratio of 1 makes the picture a square of the chip's width. The hidden
 * overflow cuts it to the rounded corners.
 */
const styles = StyleSheet.create({
  chip: { width: 110, minHeight: 48, overflow: 'hidden', borderWidth: 1, borderRadius: TOKENS.radius.md },
  picture: { width: '100%', aspectRatio: 1 },
  name: { padding: 8, textAlign: 'center' },
});
