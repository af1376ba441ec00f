import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { createPersonMatcher } from '#/models/person/findProfilePassenger';
import { cardTypeTierList, getCobrandedCardsList } from '#/models/profile/cobrandCards';
import type { RootState } from '#/store/asyncActions';
import { getPnrManageCartByPNR } from '#/store/cart/manageCartSelectors';
import { getMember } from '#/store/sessionSelectors';
import type { TimedLeg } from '#/store/trips/legTimes';
import { getCarOptionByPNRCode } from '#/store/trips/tripStatus';

import type { OfferCriteria } from './chooseOffers';

/** If the member has a favorite card, the others do not count. */
const useBankCards = () => {
  const member = useSelector(getMember);
  const favorite = useSelector(({ profile }: RootState) => profile.favoriteCardID);
  return useMemo(() => {
    if (favorite) return [cardTypeTierList[favorite] ?? []].flat();
    return getCobrandedCardsList(member?.account.cobrandCardCollection.items ?? []);
  }, [member, favorite]);
};

interface MemberOfferCriteria extends OfferCriteria {
  tier?: string | null;
  isTraveling: boolean;
}

export const useOfferCriteria = ({ pnr, leg, times }: TimedLeg): MemberOfferCriteria => {
  const { pnrCode } = pnr;
  const member = useSelector(getMember);
  return {
    pnr,
    leg,
    times,
    airports: useSelector(({ airport }: RootState) => airport.airportsMapModel),
    manageCart: useSelector((state: RootState) => getPnrManageCartByPNR(state, pnrCode)),
    car: useSelector((state: RootState) => getCarOptionByPNRCode(state, pnrCode)),
    cards: useBankCards(),
    vouchers: member?.vouchersInfo.vouchersNum ?? 0,
    tier: member?.account.tier,
    isTraveling:
      member !== null &&
      (pnr
        .getCartForLeg(leg.legCode)
        ?.getAllTravelers()
        .some(createPersonMatcher(member.passengerData)) ??
        false),
  };
};
