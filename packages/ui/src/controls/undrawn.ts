import { useLayoutEffect, useReducer, useRef } from 'react';

/** Something was typed or tapped, and the screen doesn't show yet what came of it. */
let isUndrawn = false;
/** Taps that wait for that, one after another. */
const waiting: (() => void)[] = [];

function actInTurn() {
  while (!isUndrawn && waiting.length > 0) waiting.shift()?.();
}

function noteDrawn() {
  isUndrawn = false;
  // By then everything else is drawn, too.
  if (waiting.length > 0) queueMicrotask(actInTurn);
}

/**
 * For a control that takes letters or taps. A phone that was busy hands over several in one go and draws only then: a tap
 * would act on a text without its last letters, and three taps on "+" would add one.
 */
export function useUndrawn() {
  // What is typed or tapped may change nothing: the control is drawn again all the same.
  const [, draw] = useReducer((times: number) => times + 1, 0);
  const isHere = useRef(false);
  const isTapped = useRef(false);
  useLayoutEffect(() => {
    isHere.current = true;
    isTapped.current = false;
    noteDrawn();
    return () => {
      isHere.current = false;
      noteDrawn();
    };
  });

  /** Before anybody hears of it. */
  const note = () => {
    isUndrawn = true;
    draw();
  };
  /**
   * Acts once all that came before is drawn, mostly at once, and never after the control has gone. `isAgain`: it was tapped
   * before, and whoever did so has not seen yet what came of it.
   */
  const whenDrawn = (act: (isAgain: boolean) => void) => {
    const isAgain = isTapped.current;
    isTapped.current = true;
    waiting.push(() => {
      if (!isHere.current) return;
      note();
      act(isAgain);
    });
    actInTurn();
    draw();
  };
  return { note, whenDrawn };
}
