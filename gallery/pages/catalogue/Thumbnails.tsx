/*
 * Draws the catalogue's thumbnails grouped by branch, with a search field that narrows them. The
 * slugs come from the keys of THUMBNAIL_PICTURES, and the provider passes catalogueThumbnail down
 * as the lookup for the pictures. Typing changes only the text; the matches and groups are worked
 * out again on every render.
 */
import { SearchField, ThemedText } from '@marevo/ui';
import { CategoryPicture, CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail, THUMBNAIL_PICTURES } from '@marevo/ui/thumbnails';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

/**
 * A slug's parts are joined by a double hyphen and the words inside a part by a single one.
 */
const SLUGS = Object.keys(THUMBNAIL_PICTURES);
/**
 * The first part is the branch: "food--dry-rice" would give "food". The Set drops repeats and
 * keeps the order of first appearance.
 */
const BRANCHES = [...new Set(SLUGS.map((slug) => slug.split('--', 1)[0] ?? slug))];

/** Every picture in the size of a search hit. */
export function Page() {
  const [text, setText] = useState('');
  // Spaces become hyphens to match the slugs, so "Dry Rice" finds "dry-rice". An empty text
  // matches every slug.
  const found = SLUGS.filter((slug) => slug.includes(text.trim().toLowerCase().replaceAll(' ', '-')));
  return (
    <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => ''}>
      <SearchField label="Search pictures" value={text} onChangeText={setText} />
      {BRANCHES.map((branch) => {
        // A branch without a match yields false below, so its heading disappears too.
        const slugs = found.filter((slug) => slug.split('--', 1)[0] === branch);
        return (
          slugs.length > 0 && (
            <Sample key={branch} name={branch} row>
              {slugs.map((slug) => (
                <View key={slug} style={styles.cell}>
                  <CategoryPicture node={{ id: slug }} style={styles.picture} />
                  <ThemedText variant="caption" style={styles.name}>
                    {slug.split('--').at(-1)?.replaceAll('-', ' ')}
                  </ThemedText>
                </View>
              ))}
            </Sample>
          )
        );
      })}
    </CategoryPicturesProvider>
  );
}

const styles = StyleSheet.create({
  cell: { minWidth: 88, alignItems: 'center', alignSelf: 'flex-start', gap: 4 },
  picture: { width: 64, height: 64, borderRadius: 8 },
  name: { textAlign: 'center' },
});
