import { getCDNImageWithDimensions, metrics } from '#/config/theme';
import { readText } from '#/services/content/contentRecord';
import type { Promotion } from '#/reducers/promotions';

interface Shown {
  title: string;
  subtitle: string;
  /** The mark of a partner. */
  secondaryImage: string | null;
  /** A web address, or the code of a page of the app. */
  url: string;
  key: string;
  type: string;
  /** What the button says; analytics knows the press by it. */
  buttonText: string;
}

export interface SliderPromotion extends Shown {
  sliderImage: string | null;
  price: number | null;
  currency: string;
}

export interface ListPromotion extends Shown {
  avatarImage: string | null;
}

const AVATAR = metrics.scale(80);
const MARK = metrics.scale(20);

const toPicture = (picture: unknown, size: { width: number; height?: number }): string | null => {
  const { src } = (picture ?? {}) as { src?: unknown };
  return src ? getCDNImageWithDimensions(String(src), size) : null;
};

const format = (promotion: Promotion, index: number): Shown => ({
  title: readText(promotion.Title),
  subtitle: readText(promotion.Intro),
  secondaryImage: toPicture(promotion.SecondaryImage, { width: MARK, height: MARK }),
  url: readText(promotion.URL),
  key: String(index),
  type: readText(promotion.Type),
  buttonText: readText(promotion.CTA),
});

export const formatSliderPromotion = (promotion: Promotion, index: number): SliderPromotion => ({
  ...format(promotion, index),
  sliderImage: toPicture(promotion.Image, { width: metrics.width }),
  price: Number(promotion.Price) || null,
  currency: readText(promotion.Currency),
});

export const formatListPromotion = (promotion: Promotion, index: number): ListPromotion => ({
  ...format(promotion, index),
  avatarImage: toPicture(promotion.Image, { width: AVATAR, height: AVATAR }),
});
