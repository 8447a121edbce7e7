/*
 * Writes one line for each text variant and each tone. Variants are read from the keys of TYPE, so
 * a new one appears by itself, whereas tones are listed by hand.
 */
import { ThemedText, TYPE } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

const TONES = ['default', 'muted', 'accent', 'alert'] as const;

export function Page() {
  return (
    <>
      <Sample name="Variants">
        {(Object.keys(TYPE) as (keyof typeof TYPE)[]).map((variant) => (
          <ThemedText key={variant} variant={variant}>
            {variant} 1,250,000
          </ThemedText>
        ))}
      </Sample>
      <Sample name="Tones">
        {TONES.map((tone) => (
          <ThemedText key={tone} tone={tone}>
            The {tone} tone
          </ThemedText>
        ))}
      </Sample>
    </>
  );
}
