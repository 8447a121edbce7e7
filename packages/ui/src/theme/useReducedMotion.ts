import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

// One subscription for all animated parts, however many are on screen.
let reduced = false;
let started = false;
const listeners = new Set<() => void>();

function apply(value: boolean) {
  if (value === reduced) return;
  reduced = value;
  for (const listener of listeners) listener();
}

/**
 * Asks the phone ahead of time whether the user wants less motion, so that `isMotionReduced` knows when something
 * moves.
 */
export function followReducedMotion(): void {
  if (started) return;
  started = true;
  AccessibilityInfo.addEventListener('reduceMotionChanged', apply);
  AccessibilityInfo.isReduceMotionEnabled().then(apply, () => undefined);
}

export const isMotionReduced = () => reduced;

function subscribe(listener: () => void) {
  listeners.add(listener);
  followReducedMotion();
  return () => listeners.delete(listener);
}

/** True when the user asked the phone for less motion: animated parts then stand still. */
export function useReducedMotion(): boolean {
  return useSyncExternalStore(subscribe, isMotionReduced);
}
