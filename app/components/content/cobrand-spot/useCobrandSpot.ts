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

/** The airline hides an offer by setting any of its fields to null, which counts as missing. */
const toSpot = ({
  Imagen: image,
  TitleCard: title,
  Description: text,
  TextButton: button,
  Url: url,
  Flujo: flow,
}: CobrandBanner = {}): CobrandSpot | undefined =>
  image && title && text !== undefined && button && url && flow !== undefined
    ? { title, text, button, url, image: image.src, isForBookings: flow === 'bkn' }
    : undefined;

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
