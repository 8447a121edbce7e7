import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Grid } from '../../layout/Grid';
import { Section } from '../../layout/Section';
import { errorMessage } from '../../network/errorMessage';
import { useOneAction } from '../../writes/useOneAction';
import { PayoutOptionCard } from './PayoutOptionCard';
import type { PayoutOption, PayoutPolicy } from './PayoutSummary';
import type { Notice } from './withdrawal/withdrawal';

interface PayoutOptionsProps {
  policy: PayoutPolicy;
  options: PayoutOption[];
  /** Left out if the choice can't be saved. */
  onSave?: (option: string) => Promise<void>;
  testID: string;
}

/** When the money of a delivered order can be withdrawn, for the user to choose. */
export function PayoutOptions({ policy, options, onSave, testID }: PayoutOptionsProps) {
  const { current, editable, note } = policy;
  const mayChoose = editable && onSave !== undefined;
  const offered = onSave ? options : options.filter(({ code }) => code === current);
  const [tapped, setTapped] = useState<string>();
  const [result, setResult] = useState<Notice>();
  const { busy, run } = useOneAction();
  const chosen = tapped ?? current;

  const save = (option: string) =>
    run('save', async () => {
      setResult(undefined);
      try {
        await onSave?.(option);
      } catch (error) {
        const text = errorMessage(error, 'Could not save the payout option. Try again.');
        return setResult({ tone: 'alert', text });
      }
      setTapped(undefined);
      setResult({ tone: 'success', text: 'Payout option saved. It applies to orders delivered from now on.' });
    });

  return (
    <Section
      title="Payout option"
      description={mayChoose ? 'Choose when the earning from each delivered order can be withdrawn.' : undefined}
      testID={testID}
    >
      <View role="radiogroup" accessibilityLabel="Payout option">
        <Grid minColumnWidth={260} maxColumns={2}>
          {offered.map((option) => (
            <PayoutOptionCard
              key={option.code}
              option={option}
              chosen={option.code === chosen}
              inForce={option.code === current}
              disabled={!mayChoose || busy}
              onPress={() => setTapped(option.code)}
              testID={`${testID}-${option.code}`}
            />
          ))}
        </Grid>
      </View>
      <ThemedText variant="bodySmall" tone="muted">
        {note}
      </ThemedText>
      {mayChoose && (
        <Button
          variant="secondary"
          loading={busy}
          disabled={!chosen || chosen === current}
          onPress={() => chosen && void save(chosen)}
          testID={`${testID}-save`}
        >
          Save payout option
        </Button>
      )}
      {result && <AnswerAlert tone={result.tone}>{result.text}</AnswerAlert>}
    </Section>
  );
}
