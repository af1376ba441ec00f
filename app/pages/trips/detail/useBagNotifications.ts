import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getActiveFlight } from '#/models/trips/flightTimes';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { addBagNotify, getHasSmartNotifySuscription } from '#/services/api/bagNotifications';
import type { RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront, getStorefrontData } from '#/store/sessionSelectors';
import { useLegTimes } from '#/store/trips/tripHooks';

interface Options {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  /** The airline can tell where the bags of the leg are. */
  isOffered: boolean;
}

/** The switch for news of the checked bags; nothing where the market has none. */
export const useBagNotifications = ({ pnr, leg, isOffered }: Options) => {
  const { pnrCode } = pnr;
  const hasSwitch = useSelector(
    (state: RootState) => getStorefrontData(state)?.smartNotifySwitch === 'true',
  );
  const storefront = useSelector(getStorefront);
  const language = useSelector(getLanguage);
  const flight = getActiveFlight(leg, useLegTimes(pnrCode, leg.legCode));
  const [isOn, setOn] = useState(false);
  const [isChanging, setChanging] = useState(false);
  const [news, setNews] = useState<boolean>();
  const isShown = isOffered && hasSwitch && flight !== undefined;

  const flightCode = flight?.segmentCode;
  useEffect(() => {
    if (!isShown) return undefined;
    let isWanted = true;
    getHasSmartNotifySuscription(pnrCode, storefront, language, flight).then(
      (isFollowed) => isWanted && setOn(isFollowed),
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
    // The same flight is a new record after each refresh.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isShown, flightCode, pnrCode]);

  const change = async (isWanted: boolean) => {
    if (!flight) return;
    setOn(isWanted);
    setNews(undefined);
    setChanging(true);
    try {
      await addBagNotify(flight, storefront, language, pnrCode, isWanted);
      const isFollowed = await getHasSmartNotifySuscription(pnrCode, storefront, language, flight);
      setOn(isFollowed);
      setNews(isFollowed);
    } catch {
      setOn(!isWanted);
      setNews(!isWanted);
    } finally {
      setChanging(false);
    }
  };
  return isShown ? { isOn, isChanging, news, change } : undefined;
};
