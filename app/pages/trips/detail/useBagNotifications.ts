import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getActiveFlight } from '#/models/trips/flightTimes';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  addBagNotify,
  type BagNotificationConfig,
  getHasSmartNotifySuscription,
  getSmartNotificationConfig,
} from '#/services/api/bagNotifications';
import { getLanguage, getStorefront, getStorefrontData } from '#/store/sessionSelectors';
import { useLegTimes } from '#/store/trips/tripHooks';

interface Options {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

const NOTHING: BagNotificationConfig = {
  hasSmartNotifySuscription: false,
  isSegmentInIatas: false,
};

/** Whether the airline tells where the bags of a leg are, and the switch for news of them where the market has one. */
export const useBagNotifications = ({ pnr, leg }: Options) => {
  const { pnrCode } = pnr;
  const storefrontData = useSelector(getStorefrontData);
  const storefront = useSelector(getStorefront);
  const language = useSelector(getLanguage);
  const flight = getActiveFlight(leg, useLegTimes(pnrCode, leg.legCode));
  const [config, setConfig] = useState(NOTHING);
  const [isChanging, setChanging] = useState(false);
  const [news, setNews] = useState<boolean>();
  const setOn = (hasSmartNotifySuscription: boolean) =>
    setConfig((known) => ({ ...known, hasSmartNotifySuscription }));

  const flightCode = flight?.segmentCode;
  const isOffered = leg.shouldCallApiCKI;
  useEffect(() => {
    if (!isOffered || !flight || !storefrontData) return undefined;
    let isWanted = true;
    const { segments } = leg;
    const followed = { storefrontData, storefront, language, pnrCode, segments };
    void getSmartNotificationConfig({ ...followed, currentSegment: flight }).then(
      (answer) => isWanted && setConfig(answer),
    );
    return () => {
      isWanted = false;
    };
    // The same flight is a new record after each refresh.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOffered, flightCode, pnrCode, storefrontData]);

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
  // A market has the page that tells where bags are, the switch for news of them, or both.
  const areScanned = isOffered && config.isSegmentInIatas;
  const isTracked = areScanned && storefrontData?.smartNotify === 'true';
  const hasSwitch = areScanned && storefrontData?.smartNotifySwitch === 'true';
  const isOn = config.hasSmartNotifySuscription;
  return { isTracked, hasSwitch, isOn, isChanging, news, change };
};
