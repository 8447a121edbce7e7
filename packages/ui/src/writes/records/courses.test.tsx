import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { recallForms } from '../forms/KeptForm';
import { useKeptForm } from '../forms/useKeptForm';
import { wordsOnPhone } from '../forms/wordsOnPhone';
import { forgetSignIn } from '../perSignIn';
import { holds } from './holds';
import { forgetRecordWork } from './RecordWork';
import { FIRST_TRY_ARRIVED } from './RecordWrite';
import { useRecordForm } from './useRecordForm';
import { useRecordWork } from './useRecordWork';

/** What becomes of a call: its work is done or not, and its answer comes or not. */
const FATES = ['works', 'works', 'lost before', 'lost after', 'busy before', 'busy after', 'refused'] as const;

const failure = (status: number) => Object.assign(new Error(`Failed with ${status}.`), { status });

/** A connection, and behind it a server that does what arrives. */
class Line {
  isCalm = false;
  isReadable = true;

  constructor(private readonly pick: <Thing>(all: readonly Thing[]) => Thing) {}

  async call(work: () => void) {
    const fate = this.isCalm ? 'works' : this.pick(FATES);
    if (fate === 'lost before') throw new NetworkUnavailableError(undefined, true);
    if (fate === 'busy before') throw failure(503);
    if (fate === 'refused') throw failure(422);
    work();
    if (fate === 'lost after') throw new NetworkUnavailableError(undefined, true);
    if (fate === 'busy after') throw failure(504);
    return {};
  }

  read<Record>(record: Record): Record {
    if (!this.isCalm && !this.isReadable) throw new NetworkUnavailableError();
    return record;
  }
}

/** Picks at random, but the same again for the same seed. */
function repeatable(seed: number) {
  let state = seed;
  return <Thing,>(all: readonly Thing[]): Thing => {
    state = (Math.imul(state ^ (state >>> 15), 2246822519) + 0x9e3779b9) | 0;
    return all[(state >>> 8) % all.length] as Thing;
  };
}

interface Card {
  words: string;
  isDone: boolean;
  notice?: string;
  type: (words: string) => void;
  /** Taps what is chosen already. */
  choose?: () => void;
  tap: () => Promise<boolean>;
  cancel: () => void;
  refresh: () => void;
}

/** Adds an entry to a list that others read, too. */
function useAddition(key: string, line: Line, list: string[]): Card {
  const [shown, show] = useState({ data: [...list], dataUpdatedAt: 0 });
  const form = useKeptForm([key], { words: '', place: 'Shop' }, { outlivesApp: true });
  const work = useRecordWork(key, shown);
  const read = () => {
    const data = [...line.read(list)];
    show((last) => ({ data, dataUpdatedAt: last.dataUpdatedAt + 1 }));
    return data;
  };
  const { words } = form.values;
  return {
    words,
    isDone: work.isDone('add'),
    notice: work.failureOf('add'),
    type: (next) => form.change({ words: next }),
    choose: () => form.change({ place: 'Shop' }),
    tap: () =>
      work.write({
        name: 'add',
        sends: form.values,
        form,
        isFinal: true,
        send: () => line.call(() => list.push(words)),
        read: async () => read(),
        isDone: (now) => now.includes(words),
      }),
    cancel: form.clear,
    refresh: read,
  };
}

interface Shop {
  terms: string;
  version: number;
}

/** Changes a field of a record that refuses a change of an older version. */
function useChange(key: string, line: Line, shop: Shop): Card {
  const [shown, show] = useState({ data: { ...shop }, dataUpdatedAt: 0 });
  const { terms, version } = shown.data;
  const form = useRecordForm({ terms }, version, [key]);
  const work = useRecordWork(key, shown);
  const read = () => {
    const data = { ...line.read(shop) };
    show((last) => ({ data, dataUpdatedAt: last.dataUpdatedAt + 1 }));
    return data;
  };
  const sent = { terms: form.values.terms };
  return {
    words: sent.terms,
    isDone: work.isDone('save'),
    notice: work.failureOf('save'),
    type: (next) => form.change({ terms: next }),
    tap: () =>
      work.write({
        name: 'save',
        sends: sent,
        form,
        send: ({ now }) =>
          line.call(() => {
            if ((now?.version ?? version) !== shop.version) throw failure(409);
            Object.assign(shop, sent, { version: shop.version + 1 });
          }),
        read: async () => read(),
        isDone: (now) => holds(now, sent, { terms: (one) => one.terms }),
        isAsSeen: (now) => now.version === version,
      }),
    cancel: form.clear,
    refresh: read,
  };
}

const STEPS = [
  ...['type', 'correct', 'choose', 'refresh', 'line', 'leave', 'cancel'],
  ...['end the app', 'tap and end the app'],
  ...['tap', 'tap', 'tap', 'tap and type on', 'tap and choose', 'tap and cancel', 'tap and come back'],
];

let stored: string | null = null;
const vault = {
  get: async () => stored,
  set: async (text: string) => {
    stored = text;
  },
  remove: async () => {
    stored = null;
  },
};

/** A user and their card, on a bad connection that ends up calm. Returns what they were told, and all they did. */
async function walk(pick: ReturnType<typeof repeatable>, line: Line, open: () => Card, entries: () => string[]) {
  const course: string[] = [];
  const told = new Set<string>();
  const givenUp = new Set<string>();
  const tried = new Set<string>();
  /** Words that the card called done before they had arrived. */
  const untrue = new Set<string>();
  /** What the card still says of words that were cleared. */
  const leftOver = new Set<string>();
  let hook = renderHook(open);
  const card = () => hook.result.current;
  let tapped = '';
  /** Notes what the card says now, also after a read that nobody asked for. */
  const note = () => {
    if (card().isDone) {
      told.add(tapped);
      if (!entries().includes(tapped)) untrue.add(tapped);
    }
    if (card().notice === FIRST_TRY_ARRIVED) for (const words of tried) if (entries().includes(words)) told.add(words);
  };
  const tap = async (meanwhile?: () => void) => {
    const { words } = card();
    tried.add(words);
    tapped = words;
    let sending: Promise<boolean> | undefined;
    act(() => {
      sending = card().tap();
    });
    meanwhile?.();
    const isDone = await act(async () => sending);
    course.push(`tap "${words}": ${isDone ? 'done' : card().notice}`);
    note();
    return isDone;
  };
  const refresh = () =>
    act(() => {
      try {
        card().refresh();
      } catch {
        // Offline.
      }
    });

  const type = (words: string) => act(() => card().type(words));
  const choose = () => act(() => card().choose?.());
  const cancel = () => {
    for (const words of tried) givenUp.add(words);
    act(() => card().cancel());
  };
  const comeBack = () => {
    hook.unmount();
    hook = renderHook(open);
  };

  /** Ends the app and opens it again: nobody is told any more what became of the taps. */
  const endApp = () => {
    for (const words of tried) givenUp.add(words);
    void wordsOnPhone().keep();
    forgetSignIn();
    forgetRecordWork();
    recallForms('Ruth', vault);
    comeBack();
  };

  for (let count = 0; count < 24; count++) {
    const step = pick(STEPS);
    if (!step.startsWith('tap')) course.push(step);
    if (step === 'type') type(`words ${count}`);
    if (step === 'correct') for (const words of ['', `better words ${count}`]) type(words);
    if (step === 'choose') choose();
    if (step === 'refresh') refresh();
    if (step === 'line') line.isReadable = !line.isReadable;
    if (step === 'leave') {
      hook.unmount();
      await new Promise((resolve) => setTimeout(resolve));
      hook = renderHook(open);
    }
    if (step === 'end the app') {
      endApp();
      await act(async () => wordsOnPhone().keep());
    }
    if (step === 'cancel') cancel();
    if (step.startsWith('tap') && card().words !== '') {
      if (step === 'tap') await tap();
      if (step === 'tap and type on') await tap(() => type(`late words ${count}`));
      if (step === 'tap and choose') await tap(choose);
      if (step === 'tap and cancel' && (await tap(cancel))) leftOver.add('led on');
      if (step === 'tap and come back') await tap(comeBack);
      if (step === 'tap and end the app') await tap(endApp);
    }
    const { notice } = card();
    if (step.endsWith('cancel') && notice) leftOver.add(notice);
    note();
  }
  line.isCalm = true;
  refresh();
  note();
  const isWanted = card().words !== '';
  const last = card().words;
  // The first taps may only tell what has become of earlier ones.
  for (let count = 0; isWanted && count < 3 && !(await tap()); count++);
  return { course: course.join('\n'), told, untrue, leftOver, givenUp, last: isWanted ? last : undefined };
}

const SEEDS = Array.from({ length: 150 }, (_, seed) => seed + 1);

it('adds each thing once, and never without a word, whatever becomes of the taps', async () => {
  for (const seed of SEEDS) {
    const pick = repeatable(seed);
    const line = new Line(pick);
    const list: string[] = [];
    const { course, told, untrue, leftOver, givenUp, last } = await walk(
      pick,
      line,
      () => useAddition(`list ${seed}`, line, list),
      () => list,
    );
    const faults = {
      twice: list.filter((words, place) => list.indexOf(words) !== place),
      'called done, but not there': [...untrue],
      'there, but never told': list.filter((words) => !told.has(words) && !givenUp.has(words)),
      'told of what was given up': [...leftOver],
      'never sent': last === undefined || list.includes(last) ? [] : [last],
    };
    if (Object.values(faults).some((words) => words.length > 0))
      throw new Error(`Course ${seed}: ${JSON.stringify(faults)}\n${course}`);
  }
});

it('leaves a record as its user was told, whatever becomes of the taps', async () => {
  for (const seed of SEEDS) {
    const pick = repeatable(seed);
    const line = new Line(pick);
    const shop: Shop = { terms: 'Cash', version: 1 };
    const { course, untrue, leftOver, last } = await walk(
      pick,
      line,
      () => useChange(`shop ${seed}`, line, shop),
      () => [shop.terms],
    );
    const faults = {
      'shown, but not saved': shop.terms === last ? [] : [last],
      'called saved, but not there': [...untrue],
      'told of what was given up': [...leftOver],
    };
    if (Object.values(faults).some((words) => words.length > 0))
      throw new Error(`Course ${seed}: ${JSON.stringify(faults)}, "${shop.terms}" is saved\n${course}`);
  }
});
