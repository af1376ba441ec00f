import type { UserProfileUIModel } from './UserProfileUIModel';

const NOT_AVAILABLE = 'NA';

export const getMemberParameters = ({
  ffNumber,
  passengerData,
  corporateProgram,
  account,
}: UserProfileUIModel) => {
  const cards = account.cobrandCardCollection.items;
  const hasCards = cards.length > 0;
  return {
    ffNumber,
    tier: account.tier,
    dateOfBirth: passengerData.dateOfBirth,
    gender: passengerData.gender,
    residenceCountryCode: passengerData.residenceCountryCode,
    balance: account.balance,
    qualificablePoints: account.qualificablePoints,
    corporateNumber: corporateProgram?.corporateNumber || NOT_AVAILABLE,
    hasCobrandAssociated: hasCards,
    hasCobrandSaved: hasCards,
    cobrandCards: cards.map(({ name }) => name).join('|') || NOT_AVAILABLE,
  };
};
