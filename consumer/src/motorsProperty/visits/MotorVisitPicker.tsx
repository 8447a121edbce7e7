import { Button, CountInput, IntoView, plainDigits, Stack, serverNow, ThemedText } from '@marevo/ui';
import { useReducer, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ALL_HOURS, HourToggle } from './HourToggle';
import { TimeChoices } from './TimeChoices';
import { ugandaClock, ugandaDays, ugandaTime } from './ugandaTime';
import { motorDayLabel, QUARTER_HOURS, visitTime, waitsForMove } from './visitTime';

const USUAL_HOURS = [8, 9, 10, 11, 14, 15, 16, 17];

interface MotorVisitPickerProps {
  /** Gets the start of the visit, as `ugandaTime` returns it. */
  onChoose: (startsAt: string) => void;
  /** The present time of a visit that is moved: a user who changes only the day or the hour keeps the other. */
  movedFrom?: string | null;
  disabled?: boolean;
  /** The text of the button that sends. */
  label?: string;
}

/** Asks for any day and a quarter hour in Uganda. */
export function MotorVisitPicker({
  onChoose,
  movedFrom,
  disabled = false,
  label = 'Request visit',
}: MotorVisitPickerProps) {
  const days = ugandaDays(serverNow(), 7);
  const [today = '', tomorrow = ''] = days;
  const [first] = useState(() => timeNow(movedFrom, today));
  const [quickDay, setQuickDay] = useState(days.includes(first.day) ? first.day : today);
  /** Undefined while one of the next days is chosen. */
  const [typedDay, setTypedDay] = useState(days.includes(first.day) ? undefined : first.day);
  const [hour, setHour] = useState(first.hour);
  const [minute, setMinute] = useState(first.minute);
  const [allHours, setAllHours] = useState(!USUAL_HOURS.includes(first.hour));
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);

  const isTyped = typedDay !== undefined;
  const readStart = () => ugandaTime(plainDigits(typedDay ?? quickDay), hour, minute);
  const start = readStart();
  const send = () => {
    const startsAt = readStart();
    if (startsAt) onChoose(startsAt);
    // The chosen time has passed meanwhile: drawn again, the picker says so.
    else drawAgain();
  };

  return (
    <Stack gap={4}>
      <TimeChoices
        title="Choose a day (Uganda time)"
        choices={days.map((day) => [day, motorDayLabel(day, today, tomorrow)])}
        value={isTyped ? undefined : quickDay}
        onChoose={(day) => {
          setQuickDay(day);
          setTypedDay(undefined);
        }}
        disabled={disabled}
      />
      <Button
        size="sm"
        variant="secondary"
        disabled={disabled}
        onPress={() => setTypedDay(isTyped ? undefined : quickDay)}
        style={styles.start}
      >
        {isTyped ? 'Use quick dates' : 'Another date'}
      </Button>
      {isTyped && (
        <CountInput
          label="Date (YYYY-MM-DD)"
          helperText={`Such as ${today}`}
          value={typedDay}
          onChangeText={setTypedDay}
          editable={!disabled}
          inputMode="text"
          autoCorrect={false}
          maxLength={10}
        />
      )}
      <IntoView on={`${quickDay} ${allHours}`}>
        <TimeChoices
          title="Choose a time"
          more={<HourToggle allHours={allHours} onChange={setAllHours} disabled={disabled} />}
          choices={(allHours ? ALL_HOURS : USUAL_HOURS).map((one) => [one, clock(one, 0)])}
          value={hour}
          onChoose={(one) => {
            setHour(one);
            // The button of an hour shows a full hour, such as "09:00".
            setMinute(0);
          }}
          disabled={disabled}
        />
      </IntoView>
      <IntoView on={clock(hour, minute)}>
        <Stack>
          <TimeChoices
            choices={QUARTER_HOURS.map((one) => [one, clock(hour, one)])}
            value={minute}
            onChoose={setMinute}
            disabled={disabled}
          />
          <ThemedText>
            {`${start ? visitTime(start) : 'Choose a future date and time.'} The other participant must confirm.`}
          </ThemedText>
          <Button disabled={disabled || !start} waitsFor={waitsForMove(start, movedFrom)} onPress={send}>
            {label}
          </Button>
        </Stack>
      </IntoView>
    </Stack>
  );
}

/** What the picker opens with. For a visit whose day has passed, that is today. */
function timeNow(movedFrom: string | null | undefined, today: string) {
  const now = ugandaClock(movedFrom);
  if (!now) return { day: today, hour: 10, minute: 0 };
  const [day, hour, minute] = [now.slice(0, 10), Number(now.slice(11, 13)), Number(now.slice(14, 16))];
  return { day: day > today ? day : today, hour, minute };
}

const clock = (hour: number, minute: number) => [hour, minute].map((part) => String(part).padStart(2, '0')).join(':');

const styles = StyleSheet.create({ start: { alignSelf: 'flex-start' } });
