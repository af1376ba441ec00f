import type { Promotion } from '#/reducers/promotions';
import type { PromotionCard } from '#/services/content/campaignPromotions';

/** One general promotion, or all personal ones, which share a slide. */
type HomeSlide = { promotion: Promotion } | { personal: readonly PromotionCard[] };

interface Offers {
  promotions: readonly Promotion[];
  personal: readonly PromotionCard[];
  /**
   * Index of the placeholder for personal promotions in `promotions`; null or -1 if there is none.
   */
  personalIndex: number | null;
}

export const getHomeSlides = ({ promotions, personal, personalIndex }: Offers): HomeSlide[] =>
  promotions.flatMap((promotion, index): HomeSlide[] => {
    if (index !== personalIndex) return [{ promotion }];
    return personal.length > 0 ? [{ personal }] : [];
  });

export const getNeighborIndex = (position: number, by: 1 | -1, count: number): number =>
  (position + by + count) % count;

export const getSlideImageUrl = (slide: HomeSlide | undefined, position: number): string => {
  if (!slide) return '';
  const { Image } = 'promotion' in slide ? slide.promotion : (slide.personal[position] ?? {});
  return String((Image as { src?: string } | undefined)?.src ?? '');
};
