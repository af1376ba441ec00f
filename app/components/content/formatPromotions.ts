import { getCDNImageWithDimensions, metrics } from '#/config/theme';
import { toHttps } from '#/platform/open-url';
import { toPrice, toText } from '#/services/content/contentRecord';
import type { Promotion } from '#/reducers/promotions';

interface PromotionContent {
  title: string;
  subtitle: string;
  secondaryImage: string | null;
  url: string;
  key: string;
  type: string;
  buttonText: string;
}

export interface SliderPromotion extends PromotionContent {
  sliderImage: string | null;
  price: number | null;
  currency: string;
}

export interface ListPromotion extends PromotionContent {
  avatarImage: string | null;
}

const AVATAR_SIZE = metrics.scale(80);
const PARTNER_LOGO_SIZE = metrics.scale(20);

export const toImageUrl = (
  image: unknown,
  size: { width: number; height?: number },
): string | null => {
  const { src } = (image ?? {}) as { src?: unknown };
  return src ? getCDNImageWithDimensions(String(src), size) : null;
};

const format = (promotion: Promotion, index: number): PromotionContent => ({
  title: toText(promotion.Title),
  subtitle: toText(promotion.Intro),
  secondaryImage: toImageUrl(promotion.SecondaryImage, {
    width: PARTNER_LOGO_SIZE,
    height: PARTNER_LOGO_SIZE,
  }),
  url: toHttps(toText(promotion.URL)),
  key: String(index),
  type: toText(promotion.Type),
  buttonText: toText(promotion.CTA),
});

export const formatSliderPromotion = (promotion: Promotion, index: number): SliderPromotion => ({
  ...format(promotion, index),
  sliderImage: toImageUrl(promotion.Image, { width: metrics.width }),
  price: toPrice(promotion.Price),
  currency: toText(promotion.Currency),
});

export const formatListPromotion = (promotion: Promotion, index: number): ListPromotion => ({
  ...format(promotion, index),
  avatarImage: toImageUrl(promotion.Image, { width: AVATAR_SIZE, height: AVATAR_SIZE }),
});
