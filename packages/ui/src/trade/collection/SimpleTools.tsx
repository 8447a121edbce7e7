import { Button } from '../../controls/buttons/Button';
import { SearchField } from '../../controls/inputs/SearchField';
import { Row } from '../../layout/Row';
import type { SellerList } from './useSellerCollection';

/** What stands above a plain stock list. */
export function SimpleTools({ list }: { list: SellerList }) {
  const { state, browse, read, page, online, bulk } = list;
  return (
    <>
      <SearchField
        label="Find product"
        placeholder="Name or barcode"
        value={state.typed}
        onChangeText={(text) => browse({ type: 'typed', text, everywhere: true })}
        testID="collection-search"
      />
      <Row wrap gap={2}>
        <Button
          variant="secondary"
          icon="refresh"
          loading={read.isFetching && page !== undefined}
          disabled={bulk.isBusy || read.isFetching || !online}
          onPress={() => void read.refetch()}
        >
          Refresh stock
        </Button>
        {bulk.isWritable && (
          <Button
            variant={state.isChoosing ? 'primary' : 'secondary'}
            icon="square-check"
            disabled={bulk.isBusy || bulk.preview !== undefined || bulk.result !== undefined || !online}
            onPress={() => browse({ type: 'choosingToggled' })}
          >
            {state.isChoosing ? 'Done choosing' : 'Change many products'}
          </Button>
        )}
      </Row>
    </>
  );
}
