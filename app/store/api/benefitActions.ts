import { profileBenefitsApiActionTypes as types } from '#/reducers/profileBenefits';
import { ProfileBenefitsService } from '#/services/content/benefits';

import { createRequestActionCreators, performRequestAction } from './requestActions';

const createBenefitsThunk = (
  name: keyof typeof types,
  service: (language: string) => Promise<unknown>,
) => {
  const requestActionsCreators = createRequestActionCreators(types[name]);
  return (language: string) =>
    performRequestAction({ requestActionsCreators, service, serviceParams: language });
};

export const retrieveProfileBenefits = createBenefitsThunk(
  'RETRIEVE_PROFILE_BENEFITS',
  ProfileBenefitsService.retrieveProfileBenefits,
);

export const retrieveHighlightBenefit = createBenefitsThunk(
  'RETRIEVE_HIGHLIGHT_BENEFIT',
  ProfileBenefitsService.retrieveHighlightBenefit,
);

export const retrieveCobrandAcquisition = createBenefitsThunk(
  'RETRIEVE_COBRAND_ACQUISITION',
  ProfileBenefitsService.retrieveCobrandAcquisition,
);
