import { colors, isColorKey } from '#/config/theme';
import tierTypeByName from '#/models/cart/tiers';
import type { RootState } from '#/store/asyncActions';

interface MemberData {
  userProfile?: { account?: { tier?: string | null } | null } | null;
}

export const getColor = (
  profileData?: MemberData | null,
  colorKey?: string | null,
): string | undefined => {
  const tierName = profileData?.userProfile?.account?.tier;
  const key = colorKey || (tierName && tierTypeByName[tierName]);
  return key && isColorKey(key) ? colors[key] : undefined;
};

export const getMemberColor = ({ profile }: RootState): string | undefined =>
  getColor(profile.profileData, profile.selectedTierCard);
