import { createSelector } from 'reselect';

import { addBaseUrlToRoute, getContentImageSource } from '#/services/content/imageUrls';

interface ImagePath {
  src?: string;
}

export interface AnimatedImageRecord {
  animation?: string;
  promoIndexAnimation?: string;
  delay?: number;
  image?: ImagePath;
}

export interface Banner {
  backgroundcolor?: string;
  onboarding_pretitle?: string;
  onboardingtitle?: string;
  onboardingdescription?: string;
  onboardingimage?: ImagePath;
  onboardingimages?: AnimatedImageRecord[];
  calltoaction1?: string;
  calltoaction2?: string;
  cat1_url?: string;
  cat2_url?: string;
  isbuttoncta1?: string;
  isbuttoncta2?: string;
}

const hasBanner = (item: unknown): item is { promo: Banner } =>
  typeof item === 'object' && item !== null && 'promo' in item && Boolean(item.promo);

export const getBanners = createSelector(
  [(promos: readonly unknown[]) => promos],
  (promos): readonly Banner[] => promos.filter(hasBanner).map(({ promo }) => promo),
);

const PLAIN_COLOR = /^#[0-9a-f]{6}$/i;

export const getBannerColor = ({ backgroundcolor = '' }: Banner): string =>
  PLAIN_COLOR.test(backgroundcolor) ? backgroundcolor : '#17408B';

export const getImageSource = (picture?: ImagePath) =>
  picture?.src ? getContentImageSource(addBaseUrlToRoute(picture.src)) : undefined;
