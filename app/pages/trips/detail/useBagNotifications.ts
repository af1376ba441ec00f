import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { enablePushNotifications } from '#/config/enablePushNotifications';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getActiveFlight } from '#/models/trips/flightTimes';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isConnected } from '#/platform/network';
import {
  addBagNotify,
  type BagNotificationConfig,
  getHasSmartNotifySuscription,
  getSmartNotificationConfig,
} from '#/services/api/bagNotifications';
import { getLanguage, getStorefront, getStorefrontData } from '#/store/sessionSelectors';
import { useLegTimes } from '#/store/trips/tripHooks';

interface Options {
  /** Hears whether the alerts are on, once a change of the switch has settled. */
  onChange: (isOn: boolean) => void;
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

/** The last answers, by trip and flight. */
const cachedConfigs = new Map<string, BagNotificationConfig>();

/** Until the first answer comes. Most airports scan bags, and what is there already moves nothing when it comes. */
const getDefaultConfig = (): BagNotificationConfig => ({
  hasSmartNotifySuscription: false,
  isSegmentInIatas: isConnected(),
});

/** Whether the airline tells where the bags of a leg are, and the switch for news of them where the market has one. */
export const useBagNotifications = ({ pnr, leg, onChange }: Options) => {
  const { pnrCode } = pnr;
  const storefrontData = useSelector(getStorefrontData);
  const storefront = useSelector(getStorefront);
  const language = useSelector(getLanguage);
  const flight = getActiveFlight(leg, useLegTimes(pnrCode, leg.legCode));
  const flightCode = flight?.segmentCode;
  const key = `${pnrCode} ${flightCode}`;
  const [config, setConfig] = useState(() => cachedConfigs.get(key) ?? getDefaultConfig());
  const [isKnown, setKnown] = useState(false);
  const keep = (answer: BagNotificationConfig) => {
    cachedConfigs.set(key, answer);
    setConfig(answer);
  };
  const setOn = (hasSmartNotifySuscription: boolean) =>
    keep({ ...config, hasSmartNotifySuscription });

  const isOffered =
    leg.shouldCallApiCKI &&
    (storefrontData?.smartNotify === 'true' || storefrontData?.smartNotifySwitch === 'true');
  useEffect(() => {
    if (!isOffered || !flight || !storefrontData) return undefined;
    let isWanted = true;
    const { segments } = leg;
    const followed = { storefrontData, storefront, language, pnrCode, segments };
    void getSmartNotificationConfig({ ...followed, currentSegment: flight }).then((answer) => {
      if (!isWanted) return;
      keep(answer);
      setKnown(true);
    });
    return () => {
      isWanted = false;
    };
    // The same flight is a new record after each refresh.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOffered, flightCode, pnrCode, storefrontData]);

  const [isChanging, change] = useAsyncCallback(async (isWanted: boolean) => {
    if (!flight || (isWanted && !(await enablePushNotifications()))) return;
    setOn(isWanted);
    await addBagNotify(flight, storefront, language, pnrCode, isWanted).catch(() => undefined);
    // Only the airline knows how it has ended. Where it does not tell, all is as it was.
    const isFollowed = await getHasSmartNotifySuscription(
      pnrCode,
      storefront,
      language,
      flight,
    ).catch(() => !isWanted);
    setOn(isFollowed);
    onChange(isFollowed);
  });
  // A market has the page that tells where bags are, the switch for news of them, or both.
  const isTracked = isOffered && storefrontData?.smartNotify === 'true';
  const hasSwitch =
    isOffered && config.isSegmentInIatas && storefrontData?.smartNotifySwitch === 'true';
  const isOn = config.hasSmartNotifySuscription;
  const isBusy = isChanging || (isOffered && !isKnown);
  return { isTracked, hasSwitch, isOn, isChanging, isBusy, change };
};
