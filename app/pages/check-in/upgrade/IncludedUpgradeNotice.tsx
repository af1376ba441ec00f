import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { getTierType } from '#/models/cart/tiers';
import { toRewardsCard } from '#/models/profile/cobrandCards';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isTravelingOn } from '#/models/trips/isTripOwnedByAnotherMember';
import { openUrl } from '#/platform/open-url';
import { retrieveProfileBenefits } from '#/store/api/benefitActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getLanguage, getMember } from '#/store/sessionSelectors';

/** Tells members whose tier includes upgrades how to get one, before they pay for it. */
export const IncludedUpgradeNotice = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const member = useSelector(getMember);
  const isTraveling = member !== null && isTravelingOn(pnr, member);
  useEffect(() => {
    if (isTraveling) void dispatch(retrieveProfileBenefits(language));
  }, [dispatch, language, isTraveling]);
  const benefit = useSelector(({ profileBenefits }: RootState) =>
    profileBenefits.benefits.data
      .find(({ tierId }) => tierId === toRewardsCard(getTierType(member?.account.tier)))
      ?.benefits.find(
        ({ isUpgradeBenefit, isLocked }) => isUpgradeBenefit === '1' && isLocked === '0',
      ),
  );
  if (!isTraveling || !benefit) return null;

  const { description, readMoreUrl, readMoreText } = benefit;
  return (
    <Notice
      title={t('NATIVE_UPGRADE_INCLUDED_IN_TIER')}
      action={
        readMoreUrl
          ? {
              label: readMoreText || t('NATIVE_PROFILE_BENEFIT_DETAIL_READ_MORE'),
              onPress: () => openUrl(readMoreUrl),
            }
          : undefined
      }
    >
      {description}
    </Notice>
  );
};
