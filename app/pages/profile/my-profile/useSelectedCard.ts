import { useEffect, useState } from 'react';

import type { MemberCard } from './memberCards';

/** Who swipes on before this is over has not chosen yet. */
const SELECTION_DELAY_MS = 500;

/** The card in front, and the one whose benefits are told: it follows when the swiping has ended. */
export const useSelectedCard = (cards: readonly MemberCard[]) => {
  const [index, setIndex] = useState(0);
  const [selectedCode, select] = useState(cards[0]?.code);
  const inFront = cards[index] ?? cards[0]!;
  const selected = cards.find(({ code }) => code === selectedCode) ?? inFront;
  useEffect(() => {
    const settling = setTimeout(() => select(inFront.code), SELECTION_DELAY_MS);
    return () => clearTimeout(settling);
  }, [inFront.code]);
  return { index: cards.indexOf(inFront), setIndex, selected, isSettling: inFront !== selected };
};
