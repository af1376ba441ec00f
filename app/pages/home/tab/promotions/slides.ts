import type { Promotion } from '#/reducers/promotions';
import type { PromotionCard } from '#/services/content/campaignPromotions';

/** A promotion for everybody, or those chosen for this person, of which one is shown at a time. */
type HomeSlide = { promotion: Promotion } | { personal: readonly PromotionCard[] };

interface Offers {
  promotions: readonly Promotion[];
  personal: readonly PromotionCard[];
  /** The place of the personal ones among the others: -1 or nothing for nowhere. */
  personalIndex: number | null;
}

/** What the promotions page shows. A place for personal promotions that has none is left out. */
export const getHomeSlides = ({ promotions, personal, personalIndex }: Offers): HomeSlide[] =>
  promotions.flatMap((promotion, index): HomeSlide[] => {
    if (index !== personalIndex) return [{ promotion }];
    return personal.length > 0 ? [{ personal }] : [];
  });

/** The place before or after another, around the end. */
export const step = (position: number, by: 1 | -1, count: number): number =>
  (position + by + count) % count;

export const getSlideImageUrl = (slide: HomeSlide | undefined, position: number): string => {
  if (!slide) return '';
  const { Image } = 'promotion' in slide ? slide.promotion : (slide.personal[position] ?? {});
  return String((Image as { src?: string } | undefined)?.src ?? '');
};
