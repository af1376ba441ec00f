import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { type BankCard, CardTypesEnum, getCobrandedCardsList } from '#/models/profile/cobrandCards';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';
import { useHomeLegs } from '#/store/trips/tripHooks';

import { type HomePage, getHomePages } from './pages';

const NO_CARDS: readonly { code?: string }[] = [];

export const useHomeCards = (): readonly BankCard[] => {
  const memberCards = useSelector(
    (state: RootState) => getMember(state)?.account.cobrandCardCollection.items ?? NO_CARDS,
  );
  return useMemo(
    () =>
      getCobrandedCardsList(memberCards).filter(({ cardType }) => cardType === CardTypesEnum.VISA),
    [memberCards],
  );
};

export const useHomePages = (): readonly HomePage[] => {
  const legs = useHomeLegs();
  const cards = useHomeCards();
  const hasPromotions = useSelector(
    ({ promotions }: RootState) => promotions.homePromotions.length > 0,
  );
  return useMemo(() => getHomePages({ legs, hasPromotions, cards }), [legs, hasPromotions, cards]);
};
