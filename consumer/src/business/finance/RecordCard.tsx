import { Card, Stack, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';

interface RecordCardProps {
  title: string;
  lines: readonly string[];
  children?: ReactNode;
}

/** One record: what it is about, then its facts line by line. */
export const RecordCard = ({ title, lines, children }: RecordCardProps) => (
  <Card>
    <Stack gap={3}>
      <Stack gap={1}>
        <ThemedText variant="subheading">{title}</ThemedText>
        {lines.map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two facts may read the same, and none moves.
          <ThemedText key={index}>{line}</ThemedText>
        ))}
      </Stack>
      {children}
    </Stack>
  </Card>
);
