import { InlineAlert, IntoView, Stack, TextInput } from '@marevo/ui';
import { useState } from 'react';
import { typedUgandaTime } from '../motorsProperty/visits/ugandaTime';
import { motorVisitTime } from '../motorsProperty/visits/visitTime';

interface FormWithTime {
  values: { typedTime: string };
  change: (next: { typedTime: string }) => void;
}

/** A time in Uganda that the user types, such as "2026-12-31 14:30". It stays with the form that sends it. */
export function useTypedTime({ values: { typedTime: text }, change }: FormWithTime) {
  const [refusals, setRefusals] = useState(0);
  return {
    text,
    refusals,
    setText: (typed: string) => {
      setRefusals(0);
      change({ typedTime: typed });
    },
    /** Call it at the tap that sends the form. Null if the time is not in the future, which the field then says. */
    take: (): string | null => {
      const time = typedUgandaTime(text);
      if (!time) setRefusals(refusals + 1);
      return time;
    },
  };
}

export type TypedTime = ReturnType<typeof useTypedTime>;

export function TypedTimeField({ label, time: { text, setText, refusals } }: { label: string; time: TypedTime }) {
  const time = typedUgandaTime(text);
  return (
    <Stack gap={2}>
      <TextInput
        label={label}
        value={text}
        onChangeText={setText}
        autoCorrect={false}
        maxLength={20}
        helperText={time ? `${motorVisitTime(time)} (Uganda time)` : 'Uganda time'}
      />
      {refusals > 0 && (
        <IntoView key={refusals}>
          <InlineAlert tone="alert">Write a time that is still ahead, such as 2030-12-31 14:30.</InlineAlert>
        </IntoView>
      )}
    </Stack>
  );
}
