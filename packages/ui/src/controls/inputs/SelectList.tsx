import { useMemo, useState } from 'react';
import { FlatList, Platform, StyleSheet, View } from 'react-native';
import { TOKENS } from '../../theme/tokens';
import { DialogOption } from '../dialogs/DialogOption';
import { DialogSheet } from '../dialogs/DialogSheet';
import { ThemedText } from '../text/ThemedText';
import { matchingOptions, type SelectOption } from './selectOption';
import { TextInput } from './TextInput';

interface SelectListProps {
  label?: string;
  options: readonly SelectOption[];
  value?: string;
  searchable: boolean;
  emptyText: string;
  testID: string;
  onPick: (value: string) => void;
  onClose: () => void;
}

/** The options of a `Select`, for as long as it is open. */
export function SelectList({
  label = 'options',
  options,
  value,
  searchable,
  emptyText,
  testID,
  onPick,
  onClose,
}: SelectListProps) {
  const [search, setSearch] = useState('');
  const [height, setHeight] = useState<number>();
  const shown = useMemo(() => (searchable ? matchingOptions(options, search) : options), [options, search, searchable]);
  return (
    <DialogSheet label={label} width={360} maxHeight={0.7} dismissible onClose={onClose}>
      {searchable && (
        <View style={styles.search}>
          <TextInput
            testID={`${testID}-search`}
            icon="search"
            placeholder="Search…"
            accessibilityLabel={`Search ${label}`}
            autoCapitalize="none"
            autoCorrect={false}
            value={search}
            onChangeText={setSearch}
          />
        </View>
      )}
      <View
        // The sheet keeps its height while a search shortens the list, so that the search box stays where it is.
        style={[styles.list, search !== '' && { height }]}
        onLayout={({ nativeEvent }) => search === '' && setHeight(nativeEvent.layout.height)}
      >
        <FlatList
          // TalkBack scrolls a list, but not a menu.
          role={Platform.OS === 'web' ? 'menu' : undefined}
          data={shown}
          keyExtractor={(option) => option.value}
          renderItem={({ item }) => (
            <DialogOption
              role="menuitem"
              label={item.label}
              selected={item.value === value}
              onPress={() => onPick(item.value)}
            />
          )}
          ListEmptyComponent={
            <ThemedText testID={`${testID}-empty`} tone="muted" style={styles.empty}>
              {emptyText}
            </ThemedText>
          }
          keyboardShouldPersistTaps="handled"
          initialNumToRender={20}
          windowSize={7}
          style={styles.rows}
          contentContainerStyle={styles.content}
        />
      </View>
    </DialogSheet>
  );
}

const styles = StyleSheet.create({
  search: { padding: TOKENS.space[2], paddingBottom: 0 },
  list: { flexShrink: 1 },
  rows: { flexGrow: 0 },
  content: { paddingVertical: TOKENS.space[2] },
  empty: { paddingHorizontal: TOKENS.space[4], paddingVertical: TOKENS.space[2] },
});
