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

/** A module with one screen. The tables of screens see to it that it suits its openers. */
interface ScreenModule {
  default: unknown;
}

/** Loads a screen's code when the screen is first opened, or early when the app has nothing else to do. */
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
          // The next try asks again: the connection may be back.
          loading = undefined;
          throw error;
        },
      )),
  };
  return loader;
};

/** Nobody opens a tab while something lies over it. */
const waitForUncoveredRoot = async (): Promise<void> => {
  await waitForIdleAfterStartup();
  if (!Navigation.isRootCovered()) return;
  await new Promise<void>((resolve) => {
    const stop = Navigation.subscribe(() => {
      if (Navigation.isRootCovered()) return;
      stop();
      resolve();
    });
  });
  await waitForUncoveredRoot();
};

/** The store as a screen hears it: what nobody sees of it, in quiet moments only. */
const useScreenStore = (store: Store, componentId: string): Store => {
  const create = () =>
    createPausableStore(store, () => !Navigation.isVisible(componentId), waitForIdle);
  const [screenStore, setScreenStore] = useState(create);
  const stop = useRef<() => void>(undefined);
  // Where a tab is drawn ahead, only this kind of effect runs before somebody opens it. Nothing on it listens until
  // then: all of it is rendered again from a new store, which is too much work after each press elsewhere.
  useInsertionEffect(() => {
    stop.current = createPausableStore(store, () => true, waitForUncoveredRoot).subscribe(() =>
      setScreenStore(create),
    );
    return stop.current;
    // Neither the store nor the id ever changes.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  useEffect(() => stop.current?.(), []);
  return screenStore;
};

/** The title that most screens have by their name, until a screen's own code says more. */
const getLoadingOptions = (name: string): ScreenOptions => {
  const text = TranslateManager.find(`NATIVE_PAGETITLE_${name}`);
  return text ? { topBar: { title: { text } } } : {};
};

/** Registers a screen with the host, bound to the store. */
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
    // A tab is there before its code, and does not know yet what bar its screen asks for.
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
