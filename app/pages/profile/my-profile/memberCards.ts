import { getTierType, tierOrder, tierPoints } from '#/models/cart/tiers';
import { type CobrandCard, CobrandCardsEnum, toRewardsCard } from '#/models/profile/cobrandCards';
import type { UserProfileAccountUIModel } from '#/models/profile/UserProfileUIModel';

type Account = Pick<
  UserProfileAccountUIModel,
  'tier' | 'qualificablePoints' | 'cobrandCardCollection'
>;

export interface MemberCard {
  code: CobrandCard;
  name: string;
}

const DEFAULT_TIER_GOAL = 100_000;

export const getTierProgress = (account: Account) => {
  const tier = getTierType(account.tier);
  const nextTier = tierOrder[tierOrder.indexOf(tier) + 1];
  const goal = (nextTier && tierPoints[nextTier]) ?? DEFAULT_TIER_GOAL;
  const points = account.qualificablePoints ?? 0;
  return {
    tierCode: toRewardsCard(tier),
    nextTierCode: nextTier && toRewardsCard(nextTier),
    points,
    goal,
  };
};

const isCardCode = (code: string): code is CobrandCard => Object.hasOwn(CobrandCardsEnum, code);

export const getMemberCards = (account: Account): MemberCard[] => [
  ...account.cobrandCardCollection.items.flatMap(({ code, name }) =>
    isCardCode(code) ? { code, name } : [],
  ),
  {
    code: toRewardsCard(getTierType(account.tier)),
    name: `Norvane Rewards ${account.tier ?? ''}`.trim(),
  },
];
