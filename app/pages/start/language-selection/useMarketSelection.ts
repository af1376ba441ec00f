import { useEffect, useRef, useState } from 'react';

import { DeviceUtils } from '#/config/DeviceUtils';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { waitForPaint } from '#/platform/idle';
import { isConnected } from '#/platform/network';
import { position } from '#/platform/position';
import type { AppDispatch } from '#/store/asyncActions';
import { type AvailableLanguage, getMainLanguage } from '#/store/content/storefronts';

interface Options {
  availableLanguages: readonly AvailableLanguage[];
  dispatch: AppDispatch;
  onMarketDetected: () => void;
}

export const useMarketSelection = ({ availableLanguages, dispatch, onMarketDetected }: Options) => {
  // The screen starts busy while the permission dialog covers it. In a browser, the user can select
  // a market meanwhile.
  const [pendingCount, setPendingCount] = useState(position.promptCoversApp ? 1 : 0);
  const isLocked = useRef(false);
  const [storefront, setStorefront] = useState<string>();
  const latest = useRef<AvailableLanguage>(null);
  const running = useRef<Promise<void>>(Promise.resolve());

  const finish = () => setPendingCount((count) => count - 1);

  const run = (entry: AvailableLanguage): Promise<void> => {
    latest.current = entry;
    const selection = running.current.then(async () => {
      const { selectMarket } = await import('./selectMarket');
      if (latest.current === entry) await dispatch(selectMarket(entry));
    });
    // A failed selection must not block the next one.
    running.current = selection.catch(() => undefined);
    return selection;
  };

  // Stays the same function, so that the many rows do not render again.
  const [select] = useState(() => (entry: AvailableLanguage) => {
    if (!isConnected()) {
      void showNoInternetMessage();
      return;
    }
    isLocked.current = true;
    setPendingCount((count) => count + 1);
    void run(entry)
      .catch(() => void showNoInternetMessage())
      .finally(finish);
  });

  const selectByPosition = async () => {
    const { findDeviceRegion } = await import('./findDeviceRegion');
    const region = await findDeviceRegion();
    if (!region || isLocked.current) return;
    const entries = availableLanguages.filter(({ code }) => code === region);
    // The privacy notice and the terms come next, so the user must understand the language.
    const [deviceLanguage] = DeviceUtils.getDeviceLocale().split('-');
    const entry =
      entries.find(({ languageCode }) => languageCode === deviceLanguage) ??
      entries.find(({ languageCode }) => languageCode === getMainLanguage(region));
    if (!entry) return;
    await run(entry);
    setStorefront(region);
    onMarketDetected();
  };

  const start = async () => {
    const current = availableLanguages.find(({ isCurrentLanguage }) => isCurrentLanguage);
    // The current market has built-in texts, so the user does not wait for newer ones.
    if (isConnected() && current) void run(current).catch(() => undefined);
    await selectByPosition().finally(() => position.promptCoversApp && finish());
  };

  useEffect(() => {
    // Right after the first paint, because later it would delay the first press.
    void waitForPaint()
      .then(start)
      .catch(() => undefined);
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  return {
    select,
    /** Keeps the current market when the user continues, even if the position is found later. */
    lockSelection: () => (isLocked.current = true),
    isBusy: pendingCount > 0,
    entries: storefront
      ? availableLanguages.filter(({ code }) => code === storefront)
      : availableLanguages,
  };
};
