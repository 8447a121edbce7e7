/*
 * Tries the category search on a catalogue built from the names of the built-in thumbnails.
 * sampleTree turns those flat slugs into a tree of two levels, and both samples search the same
 * tree. A choice in either is written as a path below the first one.
 */
import { CategorySearch, ThemedText } from '@marevo/ui';
import { CataloguePhoto, CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail, THUMBNAIL_PICTURES } from '@marevo/ui/thumbnails';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Sample } from '../../frame/Sample';

interface Category {
  id: string;
  name: string;
  children: Category[];
}

/** All categories that have a picture, below the branch that their slug begins with. */
function sampleTree(): Category[] {
  // A Map keeps the order of insertion, so the branches come out in the order in which their slugs
  // first appear.
  const roots = new Map<string, Category>();
  for (const id of Object.keys(THUMBNAIL_PICTURES)) {
    // 'grains-flour-cereals--rice' gives the branch 'grains-flour-cereals' and the name 'rice'. A
    // slug without '--' is itself the branch, so it adds a root and no child.
    const [branch = id, name = id] = id.split('--');
    const root = roots.get(branch) ?? { id: branch, name: branch.replaceAll('-', ' '), children: [] };
    roots.set(branch, root);
    // The child keeps its full slug as id, because the thumbnails are looked up by it; just the
    // name is made readable.
    if (id !== branch) root.children.push({ id, name: name.replaceAll('-', ' '), children: [] });
  }
  return [...roots.values()];
}

export function Page() {
  const [roots] = useState(sampleTree);
  const [chosen, setChosen] = useState('nothing yet');
  // Puts the ancestors before the node, so choosing rice reads 'grains flour cereals › rice'.
  const onSelect = (node: Category, ancestors: Category[]) =>
    setChosen([...ancestors, node].map(({ name }) => name).join(' › '));
  return (
    <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => ''}>
      <Sample name="Over a whole catalogue">
        <CategorySearch roots={roots} onSelect={onSelect} elsewhere="Vehicles: Marevo Motors." />
        <ThemedText tone="muted">Chosen: {chosen}</ThemedText>
      </Sample>
      <Sample name="With pictures of the caller">
        <CategorySearch
          roots={roots}
          onSelect={onSelect}
          renderPicture={(node) => <CataloguePhoto node={node} style={styles.picture} />}
          testID="pictured-search"
        />
      </Sample>
    </CategoryPicturesProvider>
  );
}

const styles = StyleSheet.create({ picture: { width: 64, height: 64, borderRadius: 8 } });
