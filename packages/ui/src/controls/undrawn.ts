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
  // The taps go on in a microtask: by then everything else is drawn, too.
  if (waiting.length > 0) queueMicrotask(actInTurn);
}

/**
 * For a control that takes letters or taps. A phone that was busy hands over several in one go and draws only then: a tap
 * would act on a text without its last letters, and three taps on "+" would add one.
 */
export function useUndrawn() {
  // Draws the control again even if a letter or a tap changes nothing: the taps that wait would otherwise never go on.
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

  /** Call it before anybody hears of a letter or a tap. */
  const note = () => {
    isUndrawn = true;
    draw();
  };
  /**
   * Acts once all that came before is drawn, mostly at once, and never after the control has gone. `isAgain`: the
   * control was tapped before, and the user has not seen yet what came of that.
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
