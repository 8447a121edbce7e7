/*
 * Lets the user pick a day, then an hour, then a quarter hour, and each step appears once the one
 * before it is done. The picked parts live in one state value, and `startOf` turns them into a
 * start or null; a null start keeps the send button disabled. Changes of the picked time go
 * through `pick`, which also tells the parent. Time goes on while the picker is open, so the start
 * is worked out again at sending.
 */
import { Button, IntoView, Row, Stack, serverNow, ThemedText } from '@marevo/ui';
import { useReducer, useState } from 'react';
import { ClosingButton } from '../../shared/ClosingButton';
import { ALL_HOURS, HourToggle } from './HourToggle';
import { TimeChoices } from './TimeChoices';
import { ugandaDays, ugandaTime } from './ugandaTime';
import { motorAvailableMinutes, motorClock, motorDayLabel, motorVisitTime, waitsForMove } from './visitTime';

const WEEK = 7;
/**
 * Offset of the last page, 51 weeks of 7 days. From 350 "More days" leads to 357, where the button
 * disappears; that page shows days 357 to 363, counted from today as 0.
 */
const LAST_PAGE = 357;
const USUAL_HOURS = [8, 9, 10, 11, 12, 14, 15, 16, 17, 18];

interface SimpleMotorVisitPickerProps {
  /** Gets the start of the visit, as `ugandaTime` returns it. */
  onChoose: (startsAt: string) => void;
  /** Told whenever another time is chosen; gets nothing once none is chosen any more. */
  onPick?: (startsAt?: string) => void;
  /** The present time of a visit that is moved. */
  movedFrom?: string | null;
  disabled?: boolean;
  /** The text of the button that sends. */
  label?: string;
  /**
   * Without it, no "Go back" button is drawn.
   */
  onBack?: () => void;
  explanation?: string;
}

/** Asks for a day and a quarter hour in Uganda. Offers only what is still ahead. */
export function SimpleMotorVisitPicker({
  onChoose,
  onPick,
  movedFrom,
  disabled = false,
  label = 'Send request',
  onBack,
  explanation = 'The other person must agree.',
}: SimpleMotorVisitPickerProps) {
  // Offset from today of the first day shown: 0, 7, 14 and so on.
  const [firstDay, setFirstDay] = useState(0);
  // Day, hour and minute change together, so an hour picked for one day can't linger after another
  // day is chosen.
  const [{ day, hour, minute }, setTime] = useState<PickedTime>(NO_TIME);
  const [allHours, setAllHours] = useState(false);
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  // Read once for each drawing, so that the hours, the minutes and the start are judged by the
  // same moment.
  const now = serverNow();

  // The list begins with today on every page, because the labels need today and tomorrow. At
  // offset 14 it holds 21 days, of which the last 7 are shown.
  const days = ugandaDays(now, firstDay + WEEK);
  const [today = '', tomorrow = ''] = days;
  // An hour is offered only while at least one of its quarters is available, so tapping it has a
  // minute to select.
  const hours = (allHours ? ALL_HOURS : USUAL_HOURS).filter((one) => motorAvailableMinutes(day, one, now).length > 0);
  const start = startOf({ day, hour, minute }, now);

  // The new state arrives only with the next drawing, so the start is worked out from `next`.
  // `start` is still the previous one here: tapping the selected time again tells the parent
  // nothing, and losing the start passes undefined in place of null.
  const pick = (next: PickedTime) => {
    setTime(next);
    const startsAt = startOf(next);
    if (startsAt !== start) onPick?.(startsAt ?? undefined);
  };
  // The picked day leaves the screen with its page, so the whole time is cleared. The offset can't
  // fall below today.
  const turnPage = (by: number) => {
    setFirstDay(Math.max(0, firstDay + by));
    pick(NO_TIME);
  };
  // An hour selects its first available quarter at once: if 30 and 45 are left, the minute becomes
  // 30. Should the last quarter run out between drawing and tapping, 0 is taken and `startOf`
  // judges the result.
  const chooseHour = (one: number) => pick({ day, hour: one, minute: motorAvailableMinutes(day, one)[0] ?? 0 });
  const send = () => {
    // Not `start`, which dates from the last drawing and may have passed since.
    const startsAt = startOf({ day, hour, minute });
    if (startsAt) onChoose(startsAt);
    // The chosen time has passed meanwhile: drawn again, the picker no longer offers it.
    else drawAgain();
  };

  // Choosing a day sets no hour, so the quarters, the summary and the send button wait for a new
  // one. The `on` values of the `IntoView` blocks follow what was picked: the day with the range
  // of hours, then the start.
  return (
    <Stack gap={4} evenButtons>
      <TimeChoices
        title="Choose a day"
        choices={days.slice(firstDay).map((one) => [one, motorDayLabel(one, today, tomorrow)])}
        value={day}
        onChoose={(one) => pick({ day: one, minute: 0 })}
        disabled={disabled}
      />
      <IntoView on={day && `${day} ${allHours}`}>
        <Stack gap={4} evenButtons>
          {/* "More days" stays where it was tapped. */}
          <Row wrap gap={2}>
            {firstDay < LAST_PAGE && (
              <Button
                size="sm"
                variant="secondary"
                trailingIcon="chevron-right"
                disabled={disabled}
                onPress={() => turnPage(WEEK)}
              >
                More days
              </Button>
            )}
            {firstDay > 0 && (
              <Button
                size="sm"
                variant="secondary"
                icon="chevron-left"
                disabled={disabled}
                onPress={() => turnPage(-WEEK)}
              >
                Earlier days
              </Button>
            )}
          </Row>
          {day !== '' && (
            <TimeChoices
              title="Choose a time"
              more={<HourToggle allHours={allHours} onChange={setAllHours} disabled={disabled} />}
              choices={hours.map((one) => [one, motorClock(one)])}
              value={hour}
              onChoose={chooseHour}
              disabled={disabled}
            />
          )}
        </Stack>
      </IntoView>
      <IntoView on={start ?? 0}>
        <Stack gap={4} evenButtons>
          {hour !== undefined && (
            <TimeChoices
              choices={motorAvailableMinutes(day, hour, now).map((one) => [one, motorClock(hour, one)])}
              value={minute}
              onChoose={(one) => pick({ day, hour, minute: one })}
              disabled={disabled}
            />
          )}
          {start && (
            <Stack gap={1}>
              <ThemedText variant="label">{`${motorVisitTime(start)} (Uganda time)`}</ThemedText>
              <ThemedText tone="muted">{explanation}</ThemedText>
            </Stack>
          )}
          <Button disabled={disabled || !start} waitsFor={waitsForMove(start, movedFrom)} onPress={send}>
            {label}
          </Button>
          {onBack && (
            <ClosingButton disabled={disabled} onPress={onBack}>
              Go back
            </ClosingButton>
          )}
        </Stack>
      </IntoView>
    </Stack>
  );
}

interface PickedTime {
  /**
   * Empty while no day is chosen.
   */
  day: string;
  /**
   * Undefined while no hour is chosen. Midnight is 0, so test for undefined and not for a falsy
   * value.
   */
  hour?: number;
  /**
   * Means nothing until there is an hour.
   */
  minute: number;
}

const NO_TIME: PickedTime = { day: '', minute: 0 };

/**
 * Null until an hour is chosen. Only the drawing passes its own `now`; `pick` and `send` leave it
 * out.
 */
const startOf = ({ day, hour, minute }: PickedTime, now?: number) =>
  hour === undefined ? null : ugandaTime(day, hour, minute, now);
