import type { ReactNode } from 'react';
import { Card } from '../../../controls/cards/Card';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Stack } from '../../../layout/Stack';

export function SecuritySection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">{title}</ThemedText>
        {children}
      </Stack>
    </Card>
  );
}
