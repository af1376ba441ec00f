/*
 * Turns the content of a campaign into at most three promotion cards. Items and extra destinations
 * become cards in the same way, with each airport code looked up in the attributes for a campaign
 * price. The control group sees only the extra destinations at their own price; everybody else
 * sees the items first and then the extras, one card for each destination.
 */
import { PROMOTIONS_TYPES } from '../promotionTables';
import { toText } from './contentRecord';

interface CampaignItem {
  buttonText?: string;
  imageApp?: string;
  title?: string;
  buttonUrl?: string;
  nid?: string;
  currency?: string;
  price?: string;
  iata?: string;
  textFrom?: string;
  totemApp?: string;
}

export interface CampaignContent {
  items?: CampaignItem[];
  optionsForMoreDestinations?: {
    moreDestinationsExtra?: CampaignItem[];
    moreOptions?: { term_and_conditions: string; term_and_conditions_url?: string };
  };
}

/**
 * The key is the `iata` code of an item. A missing entry means that the campaign does not cover
 * the destination.
 */
export type PromotionAttributes = Readonly<
  Record<string, { destination?: string; price?: string; priceMin?: string } | undefined>
>;

export interface PromotionCard {
  CTA?: string;
  Image: { src?: string };
  Title?: string;
  URL?: string;
  nid?: string;
  currency?: string;
  iata?: string;
  textFrom?: string;
  Type: string;
  totem: { src?: string };
  terms?: string;
  link?: string;
  campain: true;
  comesInIS: boolean;
  price?: string;
}

const MAX_CARDS = 3;

/**
 * Takes what follows the first dollar sign, without commas: '$12,400' becomes '12400'. Text
 * without a dollar sign throws, which ends the whole `matchCampaign` call.
 */
function readPrice(text: string): string {
  const [, amount] = text.split('$');
  if (amount === undefined) throw new Error(`Not a price: ${text}`);
  return amount.replaceAll(',', '');
}

const toCard =
  (
    options: NonNullable<CampaignContent['optionsForMoreDestinations']>['moreOptions'],
    isControl: boolean,
    attributes: PromotionAttributes,
  ) =>
  (item: CampaignItem): PromotionCard => {
    const campaign = attributes[item.iata ?? ''];
    // `priceMin` wins even if it is the higher one. With neither, the card keeps the item's own
    // price.
    const campaignPrice = campaign?.priceMin ?? campaign?.price;
    return {
      CTA: toText(item.buttonText),
      Image: { src: item.imageApp },
      Title: toText(item.title),
      URL: toText(item.buttonUrl),
      nid: item.nid,
      currency: item.currency,
      iata: item.iata,
      textFrom: item.textFrom,
      Type: PROMOTIONS_TYPES.A1_LARGE_GLOBAL,
      totem: { src: item.totemApp },
      terms: options?.term_and_conditions.replace(/<[^>]+>/g, ''),
      link: options?.term_and_conditions_url,
      campain: true,
      comesInIS: campaign !== undefined,
      price: isControl || !campaignPrice ? item.price : readPrice(campaignPrice),
    };
  };

/**
 * Drops cards without a code and later duplicates. As the items stand before the extras, an item
 * wins over an extra for the same destination: CUN, GDL, CUN, GDL, MTY becomes CUN, GDL, MTY.
 */
const firstOfEachDestination = (cards: PromotionCard[]) =>
  cards.filter(
    ({ iata }, index) => iata && cards.findIndex((card) => card.iata === iata) === index,
  );

export function matchCampaign(
  { items = [], optionsForMoreDestinations = {} }: CampaignContent,
  isControl: boolean,
  attributes: PromotionAttributes,
): { items: PromotionCard[]; CMSPromosMatchedIS?: (string | undefined)[] } {
  const { moreDestinationsExtra = [], moreOptions } = optionsForMoreDestinations;
  const create = toCard(moreOptions, isControl, attributes);
  const cards = items.map(create);
  const extras = moreDestinationsExtra.map(create);

  const selected = isControl ? extras : firstOfEachDestination([...cards, ...extras]);
  // Without cards the result has no `CMSPromosMatchedIS` key, not an empty list.
  if (selected.length === 0) return { items: [] };
  // The matched codes come from the full lists, before duplicates are dropped and the cards are
  // cut to three. They can therefore repeat a code or name one that has no card.
  return {
    items: selected.slice(0, MAX_CARDS),
    CMSPromosMatchedIS: (isControl ? extras : cards.filter(({ comesInIS }) => comesInIS)).map(
      ({ iata }) => iata,
    ),
  };
}
