/*
 * Opens and closes a panel with the category tree and reports the picked node to the parent, which
 * owns the choice and hands it back as `chosen`. The one thing kept here is whether the panel is
 * open. Opening it enables the read of the tree, and below the toggle stands the loading text, the
 * failure or the category search, according to how that read went.
 */
import { Button, CategorySearch, failureOf, LoadError, Row, Stack } from '@marevo/ui';
import { type CatalogueNode, CategoryPicture } from '@marevo/ui/catalogue';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getBaseUrl } from '../api/clientSession';
import { Finding } from '../shared/Finding';
import { PanelToggle } from '../shared/PanelToggle';
import { wholesaleTreeQuery } from '../shared/wholesaleTreeQuery';

interface CategoryChoiceProps {
  chosen: CatalogueNode | null;
  /**
   * Null means all goods, which is what the clear button sends.
   */
  onChoose: (category: CatalogueNode | null) => void;
}

/** Narrows the goods to one category. The tree is read when it is first asked for. */
export function CategoryChoice({ chosen, onChoose }: CategoryChoiceProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Closing the panel disables the query but doesn't discard the tree it has read.
  const tree = useQuery({ ...wholesaleTreeQuery, enabled: isOpen });
  // Takes a node only; clearing calls `onChoose(null)` directly and leaves the panel as it is.
  const choose = (category: CatalogueNode) => {
    setIsOpen(false);
    onChoose(category);
  };
  return (
    <Stack gap={3}>
      <PanelToggle
        icon="list"
        isOpen={isOpen}
        onToggle={() => setIsOpen(!isOpen)}
        labels={['Choose category', 'Hide categories']}
      />
      {isOpen && tree.isLoading && <Finding text="Finding categories…" />}
      {isOpen && tree.isError && <LoadError compact {...failureOf(tree)} />}
      {isOpen && tree.data && tree.data.categories.length > 0 && (
        <CategorySearch roots={tree.data.categories} baseUrl={getBaseUrl()} onSelect={choose} />
      )}
      {chosen && (
        <Row>
          <CategoryPicture node={chosen} baseUrl={getBaseUrl()} style={styles.picture} />
          <Button variant="secondary" onPress={() => onChoose(null)} style={styles.clear}>
            {`All goods (clear ${chosen.name})`}
          </Button>
        </Row>
      )}
    </Stack>
  );
}

/**
 * `flexShrink` lets the button give way beside the picture when the category's name is long.
 */
const styles = StyleSheet.create({ picture: { width: 56, height: 56 }, clear: { flexShrink: 1 } });
