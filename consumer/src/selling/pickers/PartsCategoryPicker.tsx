/*
 * Leads down the tree of part types one level at a time, showing just the current type and the
 * tiles below it. The chosen id is kept here, because the form gets an empty text for a type that
 * cannot be listed.
 */
import { Button, Card, IntoView, Row, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { CataloguePhoto } from '@marevo/ui/catalogue';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CategoryPickerProps } from './CategoryCascade';
import { CategoryTiles } from './CategoryTiles';
import { isListableLeaf, partsCategoryPath } from './sellingTree';

/** Leads by large pictures to the type of a spare part. */
export function PartsCategoryPicker({ tree, value, onChange, disabled }: CategoryPickerProps) {
  // Undefined means nothing was chosen here yet, so the form's value counts. An empty text means
  // back at the top, and ?? keeps it from falling back to that value.
  const [chosenId, setChosenId] = useState<string>();
  const path = partsCategoryPath(tree, chosenId ?? value);
  const current = path.at(-1);
  const goUp = () => {
    // From a type at the top there is no parent, so the path becomes empty and all top types are
    // offered.
    setChosenId(path.at(-2)?.id ?? '');
    onChange('');
  };
  const card = current && (
    <Card>
      <Row align="center">
        <CataloguePhoto node={current} style={styles.picture} />
        <Stack gap={2} style={styles.current}>
          <ThemedText variant="subheading">{current.name}</ThemedText>
          <Button variant="secondary" size="sm" disabled={disabled} onPress={goUp}>
            Change part type
          </Button>
        </Stack>
      </Row>
    </Card>
  );
  return (
    <Stack gap={3}>
      {chosenId ? <IntoView key={chosenId}>{card}</IntoView> : card}
      <CategoryTiles
        nodes={current?.children ?? tree}
        testID="part-type"
        disabled={disabled}
        onChoose={(node) => {
          setChosenId(node.id);
          onChange(isListableLeaf(node) ? node.id : '');
        }}
      />
    </Stack>
  );
}

const styles = StyleSheet.create({
  picture: { width: 64, height: 64, borderRadius: TOKENS.radius.md },
  current: { flex: 1 },
});
