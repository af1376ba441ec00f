import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { LanguageActionTypes } from './languageActionTypes';

interface PromotionPrices {
  destination: string;
  price?: string;
  priceMin?: string;
}

interface Campaign {
  /** Airport codes, joined by commas. */
  destinations: string;
  experienceId: string;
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

function readCampaign(response?: CampaignResponse): Campaign {
  const campaign = response?.campaignResponses?.[0];
  if (!campaign) return noCampaign;
  const iatas: string[] = [];
  const promotionAttributes: Campaign['promotionAttributes'] = {};
  for (const { attributes } of campaign.payload?.promotions ?? []) {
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
    experienceId: campaign.experienceId ?? campaign.payload?.experienceId ?? '',
    control: (campaign.userGroup ?? campaign.payload?.userGroup) === 'Control',
    iatas,
    promotionAttributes,
    activeCampaign: true,
  };
}

const { START, SUCCESS, FAIL } = ActionTypes.INTERACTION_STUDIO_EVENTS;
const notFetching = { isFetching: false, isHomeViewFetching: false };

/** Only the Home screen's event has an `event` name, and only its response contains a campaign. */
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
    // The campaign's prices are in the currency of the previous market.
    [LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE_AND_DATA.SUCCESS]: (state) => ({
      ...state,
      ...noCampaign,
    }),
  },
);
