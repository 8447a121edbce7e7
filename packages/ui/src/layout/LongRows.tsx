import type { ComponentProps } from 'react';
import { View } from 'react-native';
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
            {row !== rows[0] && <Divider />}
            {renderRow(row)}
          </View>
        )}
      />
    </ListGroup>
  );
}
