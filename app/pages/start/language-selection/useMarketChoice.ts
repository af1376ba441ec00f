import { useEffect, useRef, useState } from 'react';

import { showNoInternetMessage } from '#/components/controls/button-general';
import { whenDrawn } from '#/platform/idle';
import { isConnected } from '#/platform/network';
import { position } from '#/platform/position';
import type { AppDispatch } from '#/store/asyncActions';
import type { AvailableLanguage } from '#/store/storefronts';

interface Options {
  availableLanguages: readonly AvailableLanguage[];
  dispatch: AppDispatch;
  /** The device's country has settled the choice. */
  onLocated: () => void;
}

/** The choice of market and language: by hand, or by where the device is. */
export const useMarketChoice = ({ availableLanguages, dispatch, onLocated }: Options) => {
  // The screen opens busy with finding out where the device is, which a browser never does.
  const [busy, setBusy] = useState(position.knowsAddresses ? 1 : 0);
  const [storefront, setStorefront] = useState<string>();
  const latest = useRef<AvailableLanguage>(null);
  const running = useRef<Promise<void>>(Promise.resolve());

  const finish = () => setBusy((count) => count - 1);

  /** One choice runs at a time, and one that has been replaced meanwhile does not run at all. */
  const run = (entry: AvailableLanguage): Promise<void> => {
    latest.current = entry;
    const choice = running.current.then(async () => {
      const { chooseMarket } = await import('./chooseMarket');
      if (latest.current === entry) await dispatch(chooseMarket(entry));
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
    setBusy((count) => count + 1);
    void run(entry)
      .catch(() => void showNoInternetMessage())
      .finally(finish);
  });

  const chooseByPosition = async () => {
    const { findOwnRegion } = await import('./findOwnRegion');
    const region = await findOwnRegion();
    if (!region) return;
    const entries = availableLanguages.filter(({ code }) => code === region.storefront);
    const entry = entries[region.position];
    if (!entry) return;
    await run(entry);
    setStorefront(region.storefront);
    onLocated();
  };

  const begin = async () => {
    const current = availableLanguages.find(({ isCurrentLanguage }) => isCurrentLanguage);
    // The app has texts of its own: nobody waits for newer ones in the market that is chosen already.
    if (isConnected() && current) void run(current).catch(() => undefined);
    if (position.knowsAddresses) await chooseByPosition().finally(finish);
  };

  useEffect(() => {
    // Right after the first picture: later on it would keep the first press waiting.
    void whenDrawn()
      .then(begin)
      .catch(() => undefined);
    // Once, when the screen opens.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  return {
    choose,
    isBusy: busy > 0,
    entries: storefront
      ? availableLanguages.filter(({ code }) => code === storefront)
      : availableLanguages,
  };
};
