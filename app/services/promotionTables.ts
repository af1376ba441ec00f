import promotionQueues from '#/static/seeds/promotionQueues.json';

/**
 * Ids of the content service's queues by use and storefront. Other storefronts name their queue for
 * Home in `promoQueueId`, and use those of "mx" for the rest.
 */
export const PROMOTIONS_QUEUE_IDS: Readonly<
  Record<'HOME' | 'PROMOTIONS' | 'LOYALTY', Readonly<Record<string, number | undefined>>>
> = promotionQueues;

export const PROMOTIONS_TYPES = {
  A1_LARGE_GLOBAL: 'A1-large-global',
  A1_LARGE_GLOBAL_WITH_PRICE: 'A2-large-global-with-price',
  LOYALTY: 'A1703-checklist',
  AP1_MEDIUM: 'AP1-medium-promo',
  AP2_MEDIUM_WITH_PRICE: 'AP2-medium-promo-with-price',
  AP3_SMALL: 'AP3-small-promo',
  BANNERS: 'promotion-banner',
} as const;

export const PROMOTIONS_SECCTIONS: Readonly<
  Record<'HOME' | 'LOYALTY' | 'SLIDER' | 'LIST' | 'BANNERS', readonly string[]>
> = {
  HOME: [PROMOTIONS_TYPES.A1_LARGE_GLOBAL, PROMOTIONS_TYPES.A1_LARGE_GLOBAL_WITH_PRICE],
  LOYALTY: [PROMOTIONS_TYPES.LOYALTY],
  SLIDER: [PROMOTIONS_TYPES.AP1_MEDIUM, PROMOTIONS_TYPES.AP2_MEDIUM_WITH_PRICE],
  LIST: [PROMOTIONS_TYPES.AP3_SMALL],
  BANNERS: [PROMOTIONS_TYPES.BANNERS],
};

export const ANCILLARY_BANNERS = {
  QV_PLUS: 'QV_PLUS',
  ZIV: 'ZIV',
  ZONDA_KIT: 'ZONDA_KIT',
  HERTZ: 'HERTZ',
} as const;
