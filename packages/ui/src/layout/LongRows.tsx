import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListGroup } from '../controls/lists/ListGroup';
import { Divider } from './Divider';
import { LongList } from './LongList';

/** Rows in one box, of which only those near the screen are drawn. */
export function LongRows<Row>({ rows, renderRow, ...list }: Omit<ComponentProps<typeof LongList<Row>>, 'gap'>) {
  return (
    <ListGroup>
      <LongList
        {...list}
        gap={0}
        rows={rows}
        renderRow={(row) => (
          <View>
            {row !== rows[0] && <Divider style={styles.line} />}
            {renderRow(row)}
          </View>
        )}
      />
    </ListGroup>
  );
}

const styles = StyleSheet.create({ line: { marginLeft: 16 } });
