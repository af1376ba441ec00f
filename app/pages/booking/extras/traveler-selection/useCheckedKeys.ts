import { useState } from 'react';

export interface CheckedKeys {
  has: (key: string) => boolean;
  getState: (keys: readonly string[]) => boolean | 'mixed';
  toggle: (key: string) => void;
  setAll: (keys: readonly string[], isWanted: boolean) => void;
}

export const useCheckedKeys = (initialKeys: readonly string[]): CheckedKeys => {
  const [checkedKeys, setCheckedKeys] = useState(initialKeys);
  const setAll = (keys: readonly string[], isChecked: boolean) =>
    setCheckedKeys((current) => {
      const others = current.filter((key) => !keys.includes(key));
      return isChecked ? [...others, ...keys] : others;
    });
  return {
    has: (key) => checkedKeys.includes(key),
    getState: (keys) => {
      const count = keys.filter((key) => checkedKeys.includes(key)).length;
      return count > 0 && count < keys.length ? 'mixed' : count === keys.length;
    },
    toggle: (key) =>
      setCheckedKeys((current) =>
        current.includes(key)
          ? current.filter((checkedKey) => checkedKey !== key)
          : [...current, key],
      ),
    setAll,
  };
};
