/*
 * Renders samples of Stack and Row that differ in gap, wrapping, alignment and even buttons. Two
 * helpers build the children as keyed arrays, so a sample states just how many badges or which
 * button labels it wants.
 */
import { Badge, Button, Divider, Row, Stack, ThemedText } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

const WORDS = ['Paid', 'Packed', 'On the way', 'At the collection point', 'Collected', 'Rated'];

export function Page() {
  return (
    <>
      <Sample name="Stack">
        <Stack>{badges(3)}</Stack>
      </Sample>
      <Sample name="Stack without gap, with a divider">
        <Stack gap={0}>
          <ThemedText>Above</ThemedText>
          <Divider />
          <ThemedText>Below</ThemedText>
        </Stack>
      </Sample>
      <Sample name="Stack with even buttons">
        <Stack gap={2} evenButtons>
          {buttons('Send offer', 'Go back')}
        </Stack>
      </Sample>
      <Sample name="Row">
        <Row>{badges(2)}</Row>
      </Sample>
      <Sample name="Row with items of different heights">
        <Row>
          <Badge tone="success">Beside a button</Badge>
          <Button size="lg" onPress={() => undefined}>
            Pay
          </Button>
        </Row>
      </Sample>
      <Sample name="Row that wraps">
        <Row wrap gap={2}>
          {badges(6)}
        </Row>
      </Sample>
      <Sample name="Row with even buttons">
        <Row gap={2} evenButtons>
          {buttons('Accept', 'Other price', 'Decline')}
        </Row>
        <Row gap={2} evenButtons>
          {buttons('See purchase or sale', 'See vehicle', 'Suggest another day and another time', 'No', 'Later')}
        </Row>
      </Sample>
      <Sample name="Row with its items at both ends">
        <Row justify="space-between">{badges(2)}</Row>
      </Sample>
    </>
  );
}

/**
 * Takes the first words in order: badges(2) gives Paid and Packed. A count above six still gives
 * six, since slice stops at the end of the list. The word is also the key, so the words must
 * differ from each other.
 */
const badges = (count: number) => WORDS.slice(0, count).map((word) => <Badge key={word}>{word}</Badge>);

/**
 * The first label gets a button of the default variant and the others become secondary, so
 * 'Accept', 'Other price', 'Decline' gives one default button and two secondary ones. Labels serve
 * as keys and must not repeat within one call.
 */
const buttons = (first: string, ...others: string[]) => [
  <Button key={first} onPress={() => undefined}>
    {first}
  </Button>,
  ...others.map((text) => (
    <Button key={text} variant="secondary" onPress={() => undefined}>
      {text}
    </Button>
  )),
];
