/*
 * Shows that a boundary around one part keeps a failure there from taking down the text around it.
 * Two samples fail, one of them with a label, and the last draws its content.
 */
import { Card, SectionBoundary, ThemedText } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="One part of a page failed">
        <ThemedText>The text above it stays.</ThemedText>
        <SectionBoundary>
          <Broken />
        </SectionBoundary>
        <ThemedText>So does the text below it.</ThemedText>
      </Sample>
      <Sample name="Named">
        <SectionBoundary label="The delivery price">
          <Broken />
        </SectionBoundary>
      </Sample>
      <Sample name="Nothing failed">
        <SectionBoundary>
          <Card>
            <ThemedText>The part itself</ThemedText>
          </Card>
        </SectionBoundary>
      </Sample>
    </>
  );
}

/**
 * `never` fits any type, so TypeScript takes it as a component.
 */
function Broken(): never {
  throw new Error('This part is broken on purpose');
}
