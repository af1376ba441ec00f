import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { type CobrandBanner, CmsService } from '#/services/CmsService';
import type { RootState } from '#/store/asyncActions';
import { getLanguage, getMember, getStorefront } from '#/store/sessionSelectors';

/** Check-in, manage booking, or a new booking. */
export type CobrandFlow = 'cki' | 'myb' | 'bkn';

export interface CobrandSpot {
  title: string;
  text: string;
  button: string;
  url: string;
  image?: string;
  isForBookings: boolean;
}

const toSpot = (banner?: CobrandBanner): CobrandSpot | undefined => {
  const { TitleCard: title, TextButton: button, Url: url, Description: text } = banner ?? {};
  const isComplete = !Object.values(banner ?? {}).includes(null);
  return isComplete && title && button && url
    ? {
        title,
        button,
        url,
        text: text ?? '',
        image: banner?.Imagen?.src,
        isForBookings: banner?.Flujo === 'bkn',
      }
    : undefined;
};

export const useCobrandSpot = (flow: CobrandFlow): CobrandSpot | undefined => {
  const language = useSelector(getLanguage);
  const storefront = useSelector(getStorefront);
  const hasCard = useSelector((state: RootState) =>
    Boolean(getMember(state)?.account.cobrandCardCollection.items.length),
  );
  const [spot, setSpot] = useState<CobrandSpot>();
  useEffect(() => {
    let isCurrent = true;
    if (!hasCard) {
      void CmsService.getCobrandSpot(language, flow, storefront).then(
        ([banner]) => isCurrent && setSpot(toSpot(banner)),
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [hasCard, storefront, language, flow]);
  return hasCard ? undefined : spot;
};
