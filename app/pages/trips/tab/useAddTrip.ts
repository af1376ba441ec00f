import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { AppDispatch } from '#/store/asyncActions';

import { openAddTrip } from './openAddTrip';

interface Options {
  codes: readonly string[];
  onAdded: (index: number) => void;
}

export const useAddTrip = ({ codes, onAdded }: Options) => {
  const dispatch = useDispatch<AppDispatch>();
  const [addedCode, setAddedCode] = useState('');
  const showAddedTrip = useStableCallback((code: string) => {
    const index = codes.indexOf(code);
    if (index === -1) return;
    setAddedCode(code);
    onAdded(index);
  });
  return {
    add: useStableCallback(() => dispatch(openAddTrip({ onAdded: showAddedTrip }))),
    addedCode,
    onFocused: useStableCallback(() => setAddedCode('')),
  };
};
