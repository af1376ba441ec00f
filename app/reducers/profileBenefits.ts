import type { CardBenefits, HighlightBenefit, OfferComponent } from '#/models/profile/benefits';

import { type ActionWith, createReducer } from './createReducer';

export const createRequestActionTypes = <Name extends string>(name: Name) =>
  ({ REQUEST: `${name}_REQUEST`, SUCCESS: `${name}_SUCCESS`, FAILURE: `${name}_FAILURE` }) as const;

export type RequestActionTypes = ReturnType<typeof createRequestActionTypes>;

export const profileBenefitsApiActionTypes = {
  RETRIEVE_PROFILE_BENEFITS: createRequestActionTypes('RETRIEVE_PROFILE_BENEFITS'),
  RETRIEVE_HIGHLIGHT_BENEFIT: createRequestActionTypes('RETRIEVE_HIGHLIGHT_BENEFIT'),
  RETRIEVE_COBRAND_ACQUISITION: createRequestActionTypes('RETRIEVE_COBRAND_ACQUISITION'),
} as const;

export interface CobrandOffer {
  title: string;
  content: string;
  imageUrl: string;
  ctaLabel: string;
  ctaUrl: string;
}

interface ProfileBenefitsState {
  benefits: { data: readonly CardBenefits[]; isRetrievingBenefits: boolean; error: unknown };
  highlightBenefit: {
    data: readonly HighlightBenefit[];
    isRetrievingHighlightBenefit: boolean;
    error: unknown;
  };
  cobrandAcquisition: {
    data: CobrandOffer | null;
    isRetrievingCobrandAcquisition: boolean;
    error: unknown;
  };
}

/**
 * Uses the first component of each kind that has any text. Returns null unless all five texts are
 * there.
 */
export function getCobrandOffer(components: OfferComponent[] = []): CobrandOffer | null {
  const find = (kind: string, ...fields: (keyof OfferComponent)[]) =>
    components.find((item) => item.component === kind && fields.some((field) => item[field]));
  const body = find('content-subsection-body', 'headline', 'text');
  const image = find('content-image', 'image');
  const button = find('content-cta-button', 'buttonText', 'buttonURL');
  const offer = {
    title: body?.headline ?? '',
    content: body?.text ?? '',
    imageUrl: image?.image ?? '',
    ctaLabel: button?.buttonText ?? '',
    ctaUrl: button?.buttonURL ?? '',
  };
  return Object.values(offer).every(Boolean) ? offer : null;
}

type Records<Item> = ActionWith<{ payload: { response: readonly Item[] } }>;
type Offer = ActionWith<{ payload: { response?: { components?: OfferComponent[] } } }>;
type Failed = ActionWith<{ payload: { error: unknown } }>;

const benefits = profileBenefitsApiActionTypes.RETRIEVE_PROFILE_BENEFITS;
const highlight = profileBenefitsApiActionTypes.RETRIEVE_HIGHLIGHT_BENEFIT;
const cobrand = profileBenefitsApiActionTypes.RETRIEVE_COBRAND_ACQUISITION;

export default createReducer<ProfileBenefitsState>()(
  {
    benefits: { data: [], isRetrievingBenefits: false, error: null },
    highlightBenefit: { data: [], isRetrievingHighlightBenefit: false, error: null },
    cobrandAcquisition: { data: null, isRetrievingCobrandAcquisition: false, error: null },
  },
  {
    [benefits.REQUEST]: (state) => ({
      ...state,
      benefits: { ...state.benefits, isRetrievingBenefits: true, error: null },
    }),
    [benefits.SUCCESS]: (state, { payload }: Records<CardBenefits>) => ({
      ...state,
      benefits: { data: payload.response, isRetrievingBenefits: false, error: null },
    }),
    [benefits.FAILURE]: (state, { payload }: Failed) => ({
      ...state,
      benefits: { ...state.benefits, isRetrievingBenefits: false, error: payload.error },
    }),

    [highlight.REQUEST]: (state) => ({
      ...state,
      highlightBenefit: {
        ...state.highlightBenefit,
        isRetrievingHighlightBenefit: true,
        error: null,
      },
    }),
    [highlight.SUCCESS]: (state, { payload }: Records<HighlightBenefit>) => ({
      ...state,
      highlightBenefit: {
        data: payload.response,
        isRetrievingHighlightBenefit: false,
        error: null,
      },
    }),
    [highlight.FAILURE]: (state, { payload }: Failed) => ({
      ...state,
      highlightBenefit: {
        ...state.highlightBenefit,
        isRetrievingHighlightBenefit: false,
        error: payload.error,
      },
    }),

    [cobrand.REQUEST]: (state) => ({
      ...state,
      cobrandAcquisition: {
        ...state.cobrandAcquisition,
        isRetrievingCobrandAcquisition: true,
        error: null,
      },
    }),
    [cobrand.SUCCESS]: (state, { payload }: Offer) => ({
      ...state,
      cobrandAcquisition: {
        data: getCobrandOffer(payload.response?.components),
        isRetrievingCobrandAcquisition: false,
        error: null,
      },
    }),
    [cobrand.FAILURE]: (state, { payload }: Failed) => ({
      ...state,
      cobrandAcquisition: {
        ...state.cobrandAcquisition,
        isRetrievingCobrandAcquisition: false,
        error: payload.error,
      },
    }),
  },
);
