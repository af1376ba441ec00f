import { useEffect, useRef, useState } from 'react';

import { DeviceUtils } from '#/config/DeviceUtils';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { waitForPaint } from '#/platform/idle';
import { isConnected } from '#/platform/network';
import { position } from '#/platform/position';
import type { AppDispatch } from '#/store/asyncActions';
import type { AvailableLanguage } from '#/store/storefronts';

interface Options {
  availableLanguages: readonly AvailableLanguage[];
  dispatch: AppDispatch;
  /** The device's country has settled the choice. */
  onMarketDetected: () => void;
}

/** The choice of market and language: by hand, or by where the device is. */
export const useMarketSelection = ({ availableLanguages, dispatch, onMarketDetected }: Options) => {
  // The screen opens busy with finding out where the device is. In a browser one can choose meanwhile.
  const [busy, setBusy] = useState(position.promptCoversApp ? 1 : 0);
  const isSettled = useRef(false);
  const [storefront, setStorefront] = useState<string>();
  const latest = useRef<AvailableLanguage>(null);
  const running = useRef<Promise<void>>(Promise.resolve());

  const finish = () => setBusy((count) => count - 1);

  /** One choice runs at a time, and one that has been replaced meanwhile does not run at all. */
  const run = (entry: AvailableLanguage): Promise<void> => {
    latest.current = entry;
    const choice = running.current.then(async () => {
      const { selectMarket } = await import('./selectMarket');
      if (latest.current === entry) await dispatch(selectMarket(entry));
    });
    // One that fails must not keep the next from running.
    running.current = choice.catch(() => undefined);
    return choice;
  };

  // It stays the same, and so do the many rows that it is handed to.
  const [choose] = useState(() => (entry: AvailableLanguage) => {
    if (!isConnected()) {
      void showNoInternetMessage();
      return;
    }
    isSettled.current = true;
    setBusy((count) => count + 1);
    void run(entry)
      .catch(() => void showNoInternetMessage())
      .finally(finish);
  });

  const chooseByPosition = async () => {
    const { findDeviceRegion } = await import('./findDeviceRegion');
    const region = await findDeviceRegion();
    if (!region || isSettled.current) return;
    const entries = availableLanguages.filter(({ code }) => code === region.storefront);
    // Privacy notice and terms come next, in words that somebody has to understand.
    const [own] = DeviceUtils.getDeviceLocale().split('-');
    const entry =
      entries.find(({ languageCode }) => languageCode === own) ?? entries[region.position];
    if (!entry) return;
    await run(entry);
    setStorefront(region.storefront);
    onMarketDetected();
  };

  const begin = async () => {
    const current = availableLanguages.find(({ isCurrentLanguage }) => isCurrentLanguage);
    // The app has texts of its own: nobody waits for newer ones in the market that is chosen already.
    if (isConnected() && current) void run(current).catch(() => undefined);
    await chooseByPosition().finally(() => position.promptCoversApp && finish());
  };

  useEffect(() => {
    // Right after the first picture: later on it would keep the first press waiting.
    void waitForPaint()
      .then(begin)
      .catch(() => undefined);
    // Once, when the screen opens.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  return {
    choose,
    /** Somebody goes on with the market that is chosen: the position no longer changes it. */
    lockSelection: () => (isSettled.current = true),
    isBusy: busy > 0,
    entries: storefront
      ? availableLanguages.filter(({ code }) => code === storefront)
      : availableLanguages,
  };
};
