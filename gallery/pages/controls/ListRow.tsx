/*
 * Shows list rows in groups: pressable ones, a single choice, long texts, rows with content of
 * their own, and a group without a title. The rows that count presses share one handler, and the
 * first row displays the total. The choice group has its own state and leaves that total alone.
 */
import { Badge, Icon, ListGroup, ListRow, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from '../../frame/Sample';

const LONG = 'Nakato Wholesale Traders Limited and Sons, Owino Market, Kampala Central Division, Shop 114 B';

/**
 * The literal false among the last titled group's children is what an unmet condition leaves
 * behind in JSX, so the group has to cope with a child that is not a row.
 */
export function Page() {
  // Holds one method at a time, so choosing "card" deselects "mobile" without further code. It has
  // to start with one of the listed methods for a row to be selected at first.
  const [chosen, setChosen] = useState('mobile');
  const [taps, setTaps] = useState(0);
  // A press on Orders followed by one on Wallet makes the first row read "Opened 2 times".
  const tap = () => setTaps(taps + 1);
  return (
    <>
      <ListGroup title="Pressable rows">
        <ListRow title="Orders" subtitle={`Opened ${taps} times`} icon="package" meta={12} onPress={tap} />
        <ListRow title="Wallet" icon="wallet" meta="UGX 1,250,000" onPress={tap} />
        <ListRow title="Close account" icon="trash" iconTone="alert" onPress={tap} />
        <ListRow title="Payouts" subtitle="After your first sale" icon="banknote" disabled onPress={tap} />
      </ListGroup>
      <ListGroup title="One choice">
        {['mobile', 'card'].map((method) => (
          <ListRow
            key={method}
            title={`Pay by ${method}`}
            role="button"
            selected={chosen === method}
            onPress={() => setChosen(method)}
          />
        ))}
      </ListGroup>
      <ListGroup title="Long texts">
        <ListRow title={LONG} subtitle={LONG} icon="store" meta="UGX 123,456,789,000.55" onPress={tap} />
        <ListRow title={LONG} subtitle={LONG} />
      </ListGroup>
      <ListGroup title="Plain rows, and content of their own">
        <ListRow title="Delivery" meta="UGX 5,000" />
        {false}
        <ListRow
          title={<ThemedText variant="label">A title drawn by the screen</ThemedText>}
          leading={<Icon name="star" fill="gold" />}
          icon="tag"
          meta={
            <>
              <ThemedText variant="numeric">UGX 86,500</ThemedText>
              <View>
                <Badge tone="success">Paid</Badge>
              </View>
            </>
          }
        />
      </ListGroup>
      <Sample name="Without a title">
        <ListGroup>
          <ListRow title="The only row" />
        </ListGroup>
      </Sample>
    </>
  );
}
