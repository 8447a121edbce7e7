import { Stack, ThemedText } from '@marevo/ui';

/** Facts as short lines. Missing ones are left out. */
export function FactLines({ lines }: { lines: readonly (string | null | undefined | false)[] }) {
  const known = lines.filter((line): line is string => Boolean(line));
  if (known.length === 0) return null;
  return (
    <Stack gap={1}>
      {known.map((line, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines keep their places
        <ThemedText key={position} variant="bodySmall">
          {line}
        </ThemedText>
      ))}
    </Stack>
  );
}
