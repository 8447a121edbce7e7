import { Card, Section } from '@marevo/ui';
import { type ReactNode, useState } from 'react';

interface QuietPartProps {
  title: string;
  /** Something in it is late, is kept back or waits for its reader. */
  hasNews?: boolean;
  children: ReactNode;
}

/**
 * A part of a page that few people need: only its title until somebody taps it, and an open card once it has news.
 * It stays a card then, since somebody may be reading or writing in it.
 */
export function QuietPart({ title, hasNews = false, children }: QuietPartProps) {
  const [isCard, setCard] = useState(hasNews);
  if (hasNews && !isCard) setCard(true);
  return (
    <Card bare={!isCard}>
      <Section title={title} collapsible={!isCard} defaultOpen={false}>
        {children}
      </Section>
    </Card>
  );
}
