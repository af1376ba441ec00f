import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { AppDispatch } from '#/store/asyncActions';

import { openAddTrip } from './openAddTrip';

interface Options {
  /** The codes of the trips in the list. */
  codes: readonly string[];
  /** Brings a trip into view. */
  onAdded: (index: number) => void;
}

/** Opens the form for a further trip. Whoever has added one there goes on at its card, wherever in the list that is. */
export const useAddTrip = ({ codes, onAdded }: Options) => {
  const dispatch = useDispatch<AppDispatch>();
  const [addedCode, setAddedCode] = useState('');
  const show = useStableCallback((code: string) => {
    const index = codes.indexOf(code);
    if (index === -1) return;
    setAddedCode(code);
    onAdded(index);
  });
  return {
    add: useStableCallback(() => dispatch(openAddTrip({ onAdded: show }))),
    addedCode,
    /** The card has taken the focus: it does so once. */
    onFocused: useStableCallback(() => setAddedCode('')),
  };
};
