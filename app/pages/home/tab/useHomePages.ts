import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { CardTypesEnum, getCobrandedCardsList } from '#/models/profile/cobrandCards';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';
import { useLegsOnHome } from '#/store/trips/tripHooks';

import { type HomePage, listPages } from './pages';

const NONE: readonly { code?: string }[] = [];

/** What Home shows now, page by page. */
export const useHomePages = (): readonly HomePage[] => {
  const legs = useLegsOnHome();
  const hasPromotions = useSelector(
    ({ promotions }: RootState) => promotions.homePromotions.length > 0,
  );
  const memberCards = useSelector(
    (state: RootState) => getMember(state)?.account.cobrandCardCollection.items ?? NONE,
  );
  return useMemo(() => {
    const cards = getCobrandedCardsList(memberCards).filter(
      ({ cardType }) => cardType === CardTypesEnum.VISA,
    );
    return listPages({ legs, hasPromotions, cards });
  }, [legs, hasPromotions, memberCards]);
};
