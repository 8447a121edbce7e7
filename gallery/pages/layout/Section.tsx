/*
 * Renders four samples of Section: with a badge and an action, foldable and open, foldable and
 * closed with a long title, and with a description but no title. The same small card fills each of
 * them, and one button element, built once when the module loads, serves the first two.
 */
import { Badge, Button, Card, Section, ThemedText } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

const add = (
  <Button size="sm" variant="secondary" icon="plus">
    Add
  </Button>
);

export function Page() {
  return (
    <>
      <Sample name="Title, badge, action and description">
        <Section title="Addresses" meta={<Badge>3</Badge>} actions={add} description="Where orders can be delivered.">
          <Content />
        </Section>
      </Sample>
      <Sample name="Folds, open at first">
        <Section collapsible title="Payments" meta={<Badge tone="success">Paid</Badge>} actions={add}>
          <Content />
        </Section>
      </Sample>
      <Sample name="Folds, closed at first, long title">
        <Section collapsible defaultOpen={false} title="Earlier versions of the agreement with this collection point">
          <Content />
        </Section>
      </Sample>
      <Sample name="No head">
        <Section description="A description alone">
          <Content />
        </Section>
      </Sample>
    </>
  );
}

/**
 * Page may use this const although it stands below, because the name is read when Page renders,
 * after the module has loaded.
 */
const Content = () => (
  <Card>
    <ThemedText>What the section is about</ThemedText>
  </Card>
);
