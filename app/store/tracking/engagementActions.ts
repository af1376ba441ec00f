import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { EngagementActionTypes as Types } from '#/reducers/actionTypes';

export const addEngagementSegmentsCheckin = (pnr: PNRUIModel) =>
  ({ type: Types.ENGAGEMENT_UPDATE_SEGMENTS_CHECKIN, pnr }) as const;

export const updateEngagementSegmentsManage = (managePnr: ManagePNRUIModel) =>
  ({ type: Types.ENGAGEMENT_UPDATE_SEGMENTS_MANAGE, pnr: managePnr }) as const;

export const removeEngagementOldSegment = () =>
  ({ type: Types.ENGAGEMENT_REMOVE_OLD_SEGMENTS }) as const;

export const updateEngagementPnrs = (pnrs: readonly PNRUIModel[]) =>
  ({ type: Types.ENGAGEMENT_UPDATE_PNRS, pnrs }) as const;

export const removeEngagementPnr = (pnr: PNRUIModel) =>
  ({ type: Types.ENGAGEMENT_REMOVE_PNR, pnr }) as const;

export const updateEngagementUserProfile = (userProfile: UserProfileUIModel) =>
  ({ type: Types.ENGAGEMENT_UPDATE_USER_PROFILE, userProfile }) as const;

export const removeEngagementUserProfile = () =>
  ({ type: Types.ENGAGEMENT_REMOVE_USER_PROFILE }) as const;

export const removeEngagementSegments = () => ({ type: Types.ENGAGEMENT_REMOVE_SEGMENTS }) as const;
