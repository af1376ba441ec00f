/** The answer to every registration. */
export interface Subscription {
  remove(): void;
}

export interface ButtonPress {
  buttonId: string;
  componentId: string;
}

export interface ScreenEvent {
  componentId: string;
  componentName: string;
}

interface HostEvents {
  appLaunched: undefined;
  navigationButtonPressed: ButtonPress;
  /** The screen is the one that closed, in a modal stack the first one. */
  modalDismissed: ScreenEvent;
  bottomTabSelected: { selectedTabIndex: number; unselectedTabIndex: number };
  bottomTabPressed: { tabIndex: number };
  componentDidAppear: ScreenEvent;
  componentDidDisappear: ScreenEvent;
}

type Listener<Name extends keyof HostEvents> = (event: HostEvents[Name]) => void;

/** A mounted screen that wants to be told what happens to it. */
export interface BoundScreen {
  componentDidAppear?(event: ScreenEvent): void;
  componentDidDisappear?(event: ScreenEvent): void;
  navigationButtonPressed?(event: ButtonPress): void;
}

const listeners: { [Name in keyof HostEvents]: Set<Listener<Name>> } = {
  appLaunched: new Set(),
  navigationButtonPressed: new Set(),
  modalDismissed: new Set(),
  bottomTabSelected: new Set(),
  bottomTabPressed: new Set(),
  componentDidAppear: new Set(),
  componentDidDisappear: new Set(),
};

export const emit = <Name extends keyof HostEvents>(name: Name, event: HostEvents[Name]): void => {
  for (const listener of [...listeners[name]]) listener(event);
};

const register =
  <Name extends keyof HostEvents>(name: Name) =>
  (listener: Listener<Name>): Subscription => {
    listeners[name].add(listener);
    return { remove: () => void listeners[name].delete(listener) };
  };

/** Answers true when it has dealt with the press, which then goes no further. */
export type BackPressListener = () => boolean;

const backPressListeners: BackPressListener[] = [];

/** Asks the listeners, the latest first, and answers whether one has dealt with the press. */
export const isBackPressHandled = (): boolean =>
  [...backPressListeners].reverse().some((listener) => listener());

const registerBackPressListener = (listener: BackPressListener): Subscription => {
  backPressListeners.push(listener);
  return {
    remove: () => {
      const index = backPressListeners.lastIndexOf(listener);
      if (index >= 0) backPressListeners.splice(index, 1);
    },
  };
};

const boundScreens = new Map<string, Set<BoundScreen>>();

/** The screens in view that have been told so. */
const appearedScreens = new Map<string, ScreenEvent>();

const getBoundScreens = (componentId: string) => [...(boundScreens.get(componentId) ?? [])];

/**
 * Tells a screen when it comes into view, leaves it, and when one of its top-bar buttons is pressed,
 * until it is gone. A screen that binds itself while it already stands in view is told so at once.
 */
const bindComponent = (
  screen: BoundScreen & { props?: { componentId?: string } },
  componentId = screen.props?.componentId ?? '',
): Subscription => {
  const screens = boundScreens.get(componentId) ?? new Set();
  boundScreens.set(componentId, screens.add(screen));
  const appeared = appearedScreens.get(componentId);
  if (appeared) {
    queueMicrotask(() => screens.has(screen) && screen.componentDidAppear?.(appeared));
  }
  return { remove: () => void screens.delete(screen) };
};

export const emitButtonPress = (press: ButtonPress): void => {
  for (const screen of getBoundScreens(press.componentId)) screen.navigationButtonPressed?.(press);
  emit('navigationButtonPressed', press);
};

/** Tells which screens have come into view and which have left it since the last call. */
export const emitAppearances = (shown: readonly ScreenEvent[]): void => {
  const shownIds = new Set(shown.map((screen) => screen.componentId));
  const gone = [...appearedScreens.values()].filter((event) => !shownIds.has(event.componentId));
  const come = shown.filter((event) => !appearedScreens.has(event.componentId));
  for (const event of gone) appearedScreens.delete(event.componentId);
  for (const event of come) appearedScreens.set(event.componentId, event);
  for (const event of gone) {
    for (const screen of getBoundScreens(event.componentId)) screen.componentDidDisappear?.(event);
    emit('componentDidDisappear', event);
  }
  for (const event of come) {
    for (const screen of getBoundScreens(event.componentId)) screen.componentDidAppear?.(event);
    emit('componentDidAppear', event);
  }
};

/** Forgets who was bound to screens that no longer exist. */
export const releaseScreens = (existing: ReadonlySet<string>): void => {
  for (const componentId of boundScreens.keys()) {
    if (!existing.has(componentId)) boundScreens.delete(componentId);
  }
};

export const hostEvents = {
  bindComponent,
  registerAppLaunchedListener: register('appLaunched'),
  registerNavigationButtonPressedListener: register('navigationButtonPressed'),
  registerModalDismissedListener: register('modalDismissed'),
  registerBottomTabSelectedListener: register('bottomTabSelected'),
  registerBottomTabPressedListener: register('bottomTabPressed'),
  registerComponentDidAppearListener: register('componentDidAppear'),
  registerComponentDidDisappearListener: register('componentDidDisappear'),
  registerBackPressListener,
};
