import { useEffect, useState } from 'react';

import type { MemberCard } from './memberCards';

/** A card that the user swipes past within this time is not selected. */
const SELECTION_DELAY_MS = 500;

/**
 * `index` is the centered card, and `selected` the one whose benefits are shown. It changes once
 * the user has stopped swiping.
 */
export const useSelectedCard = (cards: readonly MemberCard[]) => {
  const [index, setIndex] = useState(0);
  const [selectedCode, setSelectedCode] = useState(cards[0]?.code);
  const centered = cards[index] ?? cards[0]!;
  const selected = cards.find(({ code }) => code === selectedCode) ?? centered;
  useEffect(() => {
    const timer = setTimeout(() => setSelectedCode(centered.code), SELECTION_DELAY_MS);
    return () => clearTimeout(timer);
  }, [centered.code]);
  return { index: cards.indexOf(centered), setIndex, selected, isSettling: centered !== selected };
};
