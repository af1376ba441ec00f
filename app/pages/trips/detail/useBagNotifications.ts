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
  onChange: (isOn: boolean) => void;
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

const cachedConfigs = new Map<string, BagNotificationConfig>();

/**
 * Used until the first response. Assumes that the airport tracks bags, as most do, so that the
 * layout does not jump.
 */
const getDefaultConfig = (): BagNotificationConfig => ({
  hasSmartNotifySuscription: false,
  isSegmentInIatas: isConnected(),
});

export const useBagNotifications = ({ pnr, leg, onChange }: Options) => {
  const { pnrCode } = pnr;
  const storefrontData = useSelector(getStorefrontData);
  const storefront = useSelector(getStorefront);
  const language = useSelector(getLanguage);
  const flight = getActiveFlight(leg, useLegTimes(pnrCode, leg.legCode));
  const flightCode = flight?.segmentCode;
  const key = `${pnrCode} ${flightCode}`;
  const [config, setConfig] = useState(() => cachedConfigs.get(key) ?? getDefaultConfig());
  const [isKnown, setIsKnown] = useState(false);
  const cacheConfig = (newConfig: BagNotificationConfig) => {
    cachedConfigs.set(key, newConfig);
    setConfig(newConfig);
  };
  const cacheSubscription = (hasSmartNotifySuscription: boolean) =>
    cacheConfig({ ...config, hasSmartNotifySuscription });

  const isOffered =
    leg.shouldCallApiCKI &&
    (storefrontData?.smartNotify === 'true' || storefrontData?.smartNotifySwitch === 'true');
  useEffect(() => {
    if (!isOffered || !flight || !storefrontData) return undefined;
    let isCurrent = true;
    const { segments } = leg;
    const query = { storefrontData, storefront, language, pnrCode, segments };
    void getSmartNotificationConfig({ ...query, currentSegment: flight }).then((newConfig) => {
      if (!isCurrent) return;
      cacheConfig(newConfig);
      setIsKnown(true);
    });
    return () => {
      isCurrent = false;
    };
    // `flight` is a new object after each refresh.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOffered, flightCode, pnrCode, storefrontData]);

  const [isChanging, change] = useAsyncCallback(async (shouldSubscribe: boolean) => {
    if (!flight || (shouldSubscribe && !(await enablePushNotifications()))) return;
    cacheSubscription(shouldSubscribe);
    const subscription = { flight, pnrCode, storefront, language };
    await addBagNotify({ ...subscription, isEnabled: shouldSubscribe }).catch(() => undefined);
    // The server knows the result. If it does not respond, nothing has changed.
    const isSubscribed = await getHasSmartNotifySuscription(subscription).catch(
      () => !shouldSubscribe,
    );
    cacheSubscription(isSubscribed);
    onChange(isSubscribed);
  });
  // Depending on the market, there is the baggage tracker, the notification switch, or both.
  const isTracked = isOffered && storefrontData?.smartNotify === 'true';
  const hasSwitch =
    isOffered && config.isSegmentInIatas && storefrontData?.smartNotifySwitch === 'true';
  const isOn = config.hasSmartNotifySuscription;
  const isBusy = isChanging || (isOffered && !isKnown);
  return { isTracked, hasSwitch, isOn, isChanging, isBusy, change };
};
