import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { LanguageActionTypes } from './languageActionTypes';

interface PromotionPrices {
  destination: string;
  price?: string;
  priceMin?: string;
}

/** What the personalisation service's campaign offers this person. */
interface Campaign {
  /** Airport codes of the offered destinations, joined by commas. */
  destinations: string;
  experienceId: string;
  /** Whether the person is in the campaign's control group. */
  control: boolean;
  iatas: string[];
  promotionAttributes: Record<string, PromotionPrices | undefined>;
  activeCampaign: boolean;
}

interface ISState extends Campaign {
  isFetching: boolean;
  isHomeViewFetching: boolean;
}

type Value = { value?: string };
type CampaignPromotion = { attributes?: { destination?: Value; price?: Value; priceMin?: Value } };
interface CampaignResponse {
  campaignResponses?: {
    experienceId?: string;
    userGroup?: string;
    payload?: { experienceId?: string; userGroup?: string; promotions?: CampaignPromotion[] };
  }[];
}

const noCampaign: Campaign = {
  destinations: '',
  experienceId: '',
  control: false,
  iatas: [],
  promotionAttributes: {},
  activeCampaign: false,
};

function readCampaign(answer?: CampaignResponse): Campaign {
  const response = answer?.campaignResponses?.[0];
  if (!response) return noCampaign;
  const iatas: string[] = [];
  const promotionAttributes: Campaign['promotionAttributes'] = {};
  for (const { attributes } of response.payload?.promotions ?? []) {
    const destination = attributes?.destination?.value;
    if (!destination) continue;
    iatas.push(destination);
    promotionAttributes[destination] ??= {
      destination,
      price: attributes.price?.value,
      priceMin: attributes.priceMin?.value,
    };
  }
  return {
    destinations: iatas.join(','),
    experienceId: response.experienceId ?? response.payload?.experienceId ?? '',
    control: (response.userGroup ?? response.payload?.userGroup) === 'Control',
    iatas,
    promotionAttributes,
    activeCampaign: true,
  };
}

const { START, SUCCESS, FAIL } = ActionTypes.INTERACTION_STUDIO_EVENTS;
const notFetching = { isFetching: false, isHomeViewFetching: false };

/** Only the Home view's event names itself and brings a campaign. */
export default createReducer<ISState>()(
  { ...notFetching, ...noCampaign },
  {
    [START]: (state, { event }: ActionWith<{ event?: string }>) => ({
      ...state,
      isFetching: true,
      isHomeViewFetching: event === InteractionStudioEventNames.HOMEPAGE,
    }),
    [SUCCESS]: (
      state,
      { event, results }: ActionWith<{ event?: string; results?: CampaignResponse }>,
    ) =>
      event
        ? { ...state, ...readCampaign(results), ...notFetching }
        : { ...state, isFetching: false },
    [FAIL]: (state) => ({ ...state, ...notFetching }),
    // Its prices are in the money of the market.
    [LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE_AND_DATA.SUCCESS]: (state) => ({
      ...state,
      ...noCampaign,
    }),
  },
);
