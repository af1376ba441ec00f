import { type ComponentProps, useEffect, useInsertionEffect, useRef, useState } from 'react';
import type { Provider } from 'react-redux';
import type { Store } from 'redux';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { quietStore } from '#/config/quietStore';
import TranslateManager from '#/config/TranslateManager';
import { whenAtRest, whenIdle } from '#/platform/idle';
import { Navigation, type ScreenOptions } from '#/platform/navigation';

import { openNewerVersion } from '#/store/openNewerVersion';
import { type HostedScreen, navigationHOC, optionsOf, type Screen } from './navigationHOC';
import { ScreenBoundary } from './ScreenBoundary';
import { ScreenFailure, ScreenLoading } from './ScreenFallbacks';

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
const whenTabsAreNear = async (): Promise<void> => {
  await whenAtRest();
  if (!Navigation.isCovered()) return;
  await new Promise<void>((resolve) => {
    const stop = Navigation.subscribe(() => {
      if (Navigation.isCovered()) return;
      stop();
      resolve();
    });
  });
  await whenTabsAreNear();
};

/** The store as a screen hears it: what nobody sees of it, in quiet moments only. */
const useScreenStore = (store: Store, componentId: string): Store => {
  const create = () => quietStore(store, () => !Navigation.isSeen(componentId), whenIdle);
  const [screenStore, setScreenStore] = useState(create);
  const stop = useRef<() => void>(undefined);
  // Where a tab is drawn ahead, only this kind of effect runs before somebody opens it. Nothing on it listens until
  // then: all of it is rendered again from a new store, which is too much work after each press elsewhere.
  useInsertionEffect(() => {
    stop.current = quietStore(store, () => true, whenTabsAreNear).subscribe(() =>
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
const optionsWhileLoading = (name: string): ScreenOptions => {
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
          if (!(await openNewerVersion())) setState('failed');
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
          <ScreenFailure componentId={componentId} onRetry={() => setState('loading')} />
        )}
        {state === 'loading' && <ScreenLoading />}
        {state === 'loaded' && Screen && (
          <ScreenBoundary name={name} componentId={componentId}>
            <Screen {...props} />
          </ScreenBoundary>
        )}
      </StoreProvider>
    );
  };

  Navigation.registerScreen(name, {
    component: LoadedScreen,
    options: (props) =>
      loader.Screen
        ? optionsOf(loader.Screen, { ...props, pageName: name })
        : optionsWhileLoading(name),
    load: loader.load,
    isLoaded: () => loader.Screen !== undefined,
  });
};
