/*
 * Shows the page frame with all its parts, with a long title at form width, with only a way back,
 * and without a head. The same small card is the content each time, so the differences come from
 * the props alone.
 */
import { Button, Card, Screen, ThemedText } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

/**
 * The third sample spreads this into a new object and replaces only the label, so the handler is
 * kept and the first sample's label stays "Orders".
 */
const back = { label: 'Orders', onPress: () => undefined };

export function Page() {
  return (
    <>
      <Sample name="Everything">
        <Screen
          back={back}
          title="Order 20418"
          subtitle="Placed by Nakato Sarah today at 14:05"
          actions={
            <>
              <Button size="sm" variant="secondary" icon="phone">
                Call
              </Button>
              <Button size="sm">Pay now</Button>
            </>
          }
        >
          <Content />
        </Screen>
      </Sample>
      <Sample name="A long title, as wide as a form">
        <Screen width="form" title="Deliveries that wait for an answer of the customer’s own collection point">
          <Content />
        </Screen>
      </Sample>
      <Sample name="Only a way back">
        <Screen back={{ ...back, label: 'All collection points in Kampala Central and Makindye divisions' }}>
          <Content />
        </Screen>
      </Sample>
      <Sample name="No head">
        <Screen>
          <Content />
        </Screen>
      </Sample>
    </>
  );
}

/**
 * Defined after Page, yet usable in it, because Page looks it up only when it renders.
 */
const Content = () => (
  <Card>
    <ThemedText>The content of the page</ThemedText>
  </Card>
);
