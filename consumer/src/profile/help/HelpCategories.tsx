/*
 * Lists the help categories as buttons with their number of questions, and hands the id of the
 * tapped one to the caller.
 */
import { countOf, ListGroup, ListRow } from '@marevo/ui';
import type { HelpCategory } from '../../records/account/help';

interface HelpCategoriesProps {
  categories: readonly HelpCategory[];
  onOpen: (categoryId: string) => void;
}

/**
 * The label speaks the count with its noun, since the bare number means little when read aloud.
 */
export const HelpCategories = ({ categories, onOpen }: HelpCategoriesProps) => (
  <ListGroup title="Categories">
    {categories.map(({ id, title, count }) => (
      <ListRow
        key={id}
        title={title}
        meta={count}
        role="button"
        accessibilityLabel={`${title}, ${countOf(count, 'question')}`}
        onPress={() => onOpen(id)}
      />
    ))}
  </ListGroup>
);
