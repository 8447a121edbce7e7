import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../controls/buttons/Button';
import { Icon } from '../controls/icons/Icon';
import { SearchField } from '../controls/inputs/SearchField';
import { ListGroup } from '../controls/lists/ListGroup';
import { ListRow } from '../controls/lists/ListRow';
import { IntoView } from '../layout/IntoView';
import { TOKENS } from '../theme/tokens';
import { CategoryPicture } from './CategoryPicture';
import { type CategoryHit, categoryHits, type SearchedCategory } from './categoryHits';

interface CategorySearchProps<Node> {
  roots: readonly Node[];
  /** Gets the ancestors from the root down to the parent. */
  onSelect: (node: Node, ancestors: Node[]) => void;
  /** Where the server's pictures are, in place of the provider's address. */
  baseUrl?: string;
  renderPicture?: (node: Node) => ReactNode;
  /** Tells the user where else to look if no category's name holds the words. */
  elsewhere?: string;
  /** Leads the user there. */
  onElsewhere?: () => void;
  /** Nothing can be chosen now. */
  disabled?: boolean;
  testID?: string;
}

const PAGE_SIZE = 30;

/**
 * How many points of the results are brought into view: the first one stands above the keyboard, and the field stays in
 * sight.
 */
const FIRST_HIT = 96;

const LEVELS = ['Category', 'Subcategory', 'Sub-subcategory'];

/** Finds categories at any depth of a tree. */
export function CategorySearch<Node extends SearchedCategory<Node>>({
  roots,
  onSelect,
  baseUrl = '',
  renderPicture = (node) => (
    <CategoryPicture node={node} baseUrl={baseUrl} style={styles.picture} fallback={NO_PICTURE} />
  ),
  elsewhere,
  onElsewhere,
  disabled,
  testID = 'category-search',
}: CategorySearchProps<Node>) {
  const [text, setText] = useState('');
  const [chosenPage, setPage] = useState(0);
  const hits = useMemo(() => categoryHits(roots, text), [roots, text]);

  const search = (typed: string) => {
    setText(typed);
    setPage(0);
  };
  const select = ({ node, ancestors }: CategoryHit<Node>) => {
    search('');
    onSelect(node, ancestors);
  };

  const lastPage = Math.max(0, Math.ceil((hits?.length ?? 0) / PAGE_SIZE) - 1);
  const page = Math.min(chosenPage, lastPage);
  return (
    <View testID={testID} style={styles.column}>
      <SearchField
        label="Search categories"
        placeholder="Name of a category"
        value={text}
        onChangeText={search}
        style={styles.field}
      />
      {hits && (
        <IntoView reach={FIRST_HIT}>
          <ListGroup>
            {hits.length === 0 && (
              <ListRow icon="search" title="No matching categories" subtitle={elsewhere} onPress={onElsewhere} />
            )}
            {hits.slice(page * PAGE_SIZE, (page + 1) * PAGE_SIZE).map((hit) => (
              <ListRow
                key={[...hit.ancestors, hit.node].map(({ id }) => id).join(' ')}
                role="button"
                title={hit.node.name}
                subtitle={hit.ancestors.map(({ name }) => name).join(' › ') || LEVELS[hit.ancestors.length]}
                leading={renderPicture(hit.node)}
                disabled={disabled}
                onPress={() => select(hit)}
              />
            ))}
          </ListGroup>
        </IntoView>
      )}
      {page > 0 && (
        <Button variant="secondary" block onPress={() => setPage(page - 1)}>
          Previous categories
        </Button>
      )}
      {page < lastPage && (
        <Button variant="secondary" block onPress={() => setPage(page + 1)}>
          More categories
        </Button>
      )}
    </View>
  );
}

const NO_PICTURE = <Icon name="package" size={32} />;

const styles = StyleSheet.create({
  column: { gap: 12 },
  field: { flexGrow: 0 },
  picture: { width: 64, height: 64, borderRadius: TOKENS.radius.md },
});
