import { type ComponentProps, useEffect, useInsertionEffect, useRef, useState } from 'react';
import type { Provider } from 'react-redux';
import type { Store } from 'redux';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { createPausableStore } from '#/config/createPausableStore';
import TranslateManager from '#/config/TranslateManager';
import { waitForIdleAfterStartup, waitForIdle } from '#/platform/idle';
import { Navigation, type ScreenOptions } from '#/platform/navigation';

import { reloadIfOutdated } from '#/store/reloadIfOutdated';
import { type HostedScreen, navigationHOC, getScreenOptions, type Screen } from './navigationHOC';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { ScreenError, ScreenLoading } from './ScreenFallbacks';

interface ScreenModule {
  default: unknown;
}

export type LoadScreen = () => Promise<ScreenModule>;

const createLoader = (name: string, load: LoadScreen) => {
  let loading: Promise<void> | undefined;
  const loader = {
    Screen: undefined as HostedScreen | undefined,
    load: (): Promise<void> =>
      (loading ??= load().then(
        (module) => {
          loader.Screen = navigationHOC(module.default as Screen, name);
        },
        (error: unknown) => {
          loading = undefined;
          throw error;
        },
      )),
  };
  return loader;
};

/** The user cannot open a tab while something covers the root. */
const waitForUncoveredRoot = async (): Promise<void> => {
  await waitForIdleAfterStartup();
  if (!Navigation.isRootCovered()) return;
  await new Promise<void>((resolve) => {
    const unsubscribe = Navigation.subscribe(() => {
      if (Navigation.isRootCovered()) return;
      unsubscribe();
      resolve();
    });
  });
  await waitForUncoveredRoot();
};

const useScreenStore = (store: Store, componentId: string): Store => {
  const create = () =>
    createPausableStore(store, () => !Navigation.isVisible(componentId), waitForIdle);
  const [screenStore, setScreenStore] = useState(create);
  const stopPrerenderUpdates = useRef<() => void>(undefined);
  // React runs only insertion effects in a prerendered tab, so its components do not subscribe to
  // the store yet. After a change, a new store renders the whole tab again. That is too much work
  // after each press elsewhere, so it waits until the device is idle.
  useInsertionEffect(() => {
    stopPrerenderUpdates.current = createPausableStore(
      store,
      () => true,
      waitForUncoveredRoot,
    ).subscribe(() => setScreenStore(create));
    return stopPrerenderUpdates.current;
    // The store and the id never change.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  useEffect(() => stopPrerenderUpdates.current?.(), []);
  return screenStore;
};

const getLoadingOptions = (name: string): ScreenOptions => {
  const text = TranslateManager.find(`NATIVE_PAGETITLE_${name}`);
  return text ? { topBar: { title: { text } } } : {};
};

export const registerComponent = (
  name: string,
  load: LoadScreen,
  store: Store,
  StoreProvider: typeof Provider,
): void => {
  const loader = createLoader(name, load);

  const LoadedScreen = (props: ComponentProps<HostedScreen>) => {
    const { componentId } = props;
    const screenStore = useScreenStore(store, componentId);
    const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(
      loader.Screen ? 'loaded' : 'loading',
    );
    useEffect(() => {
      if (state !== 'loading') return;
      loader.load().then(
        () => setState('loaded'),
        async (error: unknown) => {
          recordNonFatalError(`Screen ${name} did not load`, error);
          if (!(await reloadIfOutdated())) setState('failed');
        },
      );
    }, [state]);
    // A tab opens before its code has loaded, so the options of its top bar are unknown until now.
    useEffect(() => {
      if (state === 'loaded') Navigation.refreshOptions(componentId);
    }, [state, componentId]);

    const { Screen } = loader;
    return (
      <StoreProvider store={screenStore}>
        {state === 'failed' && (
          <ScreenError componentId={componentId} onRetry={() => setState('loading')} />
        )}
        {state === 'loading' && <ScreenLoading />}
        {state === 'loaded' && Screen && (
          <ScreenErrorBoundary name={name} componentId={componentId}>
            <Screen {...props} />
          </ScreenErrorBoundary>
        )}
      </StoreProvider>
    );
  };

  Navigation.registerScreen(name, {
    component: LoadedScreen,
    options: (props) =>
      loader.Screen
        ? getScreenOptions(loader.Screen, { ...props, pageName: name })
        : getLoadingOptions(name),
    load: loader.load,
    isLoaded: () => loader.Screen !== undefined,
  });
};
