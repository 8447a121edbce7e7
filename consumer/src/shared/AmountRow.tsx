import { AmountBeside, ThemedText } from '@marevo/ui';

interface AmountRowProps {
  label: string;
  /** As text: the caller formats it. */
  amount: string;
  small?: boolean;
}

/** An amount at the end of its line. A long label breaks beside it. */
export function AmountRow({ label, amount, small }: AmountRowProps) {
  const look = small ? ({ variant: 'caption', tone: 'muted' } as const) : {};
  return (
    <AmountBeside
      amount={
        <ThemedText variant="numeric" {...look}>
          {amount}
        </ThemedText>
      }
    >
      <ThemedText {...look}>{label}</ThemedText>
    </AmountBeside>
  );
}
