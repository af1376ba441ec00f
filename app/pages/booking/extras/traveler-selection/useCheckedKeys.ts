import { useState } from 'react';

/** Which boxes of a list are ticked, by their keys. */
export interface CheckedKeys {
  has: (key: string) => boolean;
  /** How all of these stand together. */
  getState: (keys: readonly string[]) => boolean | 'mixed';
  toggle: (key: string) => void;
  setAll: (keys: readonly string[], isWanted: boolean) => void;
}

export const useCheckedKeys = (start: readonly string[]): CheckedKeys => {
  const [ticked, setTicked] = useState(start);
  const setAll = (keys: readonly string[], isWanted: boolean) =>
    setTicked((known) => {
      const others = known.filter((key) => !keys.includes(key));
      return isWanted ? [...others, ...keys] : others;
    });
  return {
    has: (key) => ticked.includes(key),
    getState: (keys) => {
      const count = keys.filter((key) => ticked.includes(key)).length;
      return count > 0 && count < keys.length ? 'mixed' : count === keys.length;
    },
    toggle: (key) =>
      setTicked((known) =>
        known.includes(key) ? known.filter((one) => one !== key) : [...known, key],
      ),
    setAll,
  };
};
