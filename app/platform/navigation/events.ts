/**
 * Carries navigation events to app code along three paths: listeners by event name, screens bound
 * by component id, and back press listeners. `emitAppearances` compares the screens shown now with
 * those it remembers and reports the difference; `bindComponent` reads the same memory to inform a
 * screen that is bound late. Bound screens hear of an event before the general listeners do. Each
 * registration returns a `Subscription`, whose `remove` ends the calls.
 */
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

/**
 * Ties each event name to its payload. `emit` and `register` take their types from here, and a new
 * event also needs a set in `listeners`.
 */
interface HostEvents {
  appLaunched: undefined;
  navigationButtonPressed: ButtonPress;
  modalDismissed: ScreenEvent;
  bottomTabSelected: { selectedTabIndex: number; unselectedTabIndex: number };
  bottomTabPressed: { tabIndex: number };
  componentDidAppear: ScreenEvent;
  componentDidDisappear: ScreenEvent;
}

type Listener<Name extends keyof HostEvents> = (event: HostEvents[Name]) => void;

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
  // Goes through a copy, so a listener added during the event first hears the next one, and one
  // removed meanwhile still gets this one.
  for (const listener of [...listeners[name]]) listener(event);
};

/**
 * The set holds a function once: registered twice, it is called once, and either `remove` ends it.
 */
const register =
  <Name extends keyof HostEvents>(name: Name) =>
  (listener: Listener<Name>): Subscription => {
    listeners[name].add(listener);
    return { remove: () => void listeners[name].delete(listener) };
  };

/** Returns true if it has handled the press. Then no other listener is called. */
export type BackPressListener = () => boolean;

const backPressListeners: BackPressListener[] = [];

/**
 * Asks the newest listener first and stops at the first true. With a, b and c registered and b
 * returning true, c and b are called, but a is not. The copy is needed because `reverse` changes
 * its array.
 */
export const isBackPressHandled = (): boolean =>
  [...backPressListeners].reverse().some((listener) => listener());

const registerBackPressListener = (listener: BackPressListener): Subscription => {
  backPressListeners.push(listener);
  return {
    remove: () => {
      const index = backPressListeners.lastIndexOf(listener);
      // After a second `remove` the index can be -1, and `splice(-1, 1)` would take out another
      // listener.
      if (index >= 0) backPressListeners.splice(index, 1);
    },
  };
};

const boundScreens = new Map<string, Set<BoundScreen>>();

const appearedScreens = new Map<string, ScreenEvent>();

const getBoundScreens = (componentId: string) => [...(boundScreens.get(componentId) ?? [])];

/**
 * Calls the methods of `screen` when it appears, when it disappears, and when a button in its top
 * bar is pressed. If the screen is already visible, `componentDidAppear` is called at once.
 */
const bindComponent = (
  screen: BoundScreen & { props?: { componentId?: string } },
  componentId = screen.props?.componentId ?? '',
): Subscription => {
  const screens = boundScreens.get(componentId) ?? new Set();
  boundScreens.set(componentId, screens.add(screen));
  const appeared = appearedScreens.get(componentId);
  if (appeared) {
    // Waits for a microtask, so that the caller holds its subscription before the method runs. The
    // check skips a screen that was removed in between.
    queueMicrotask(() => screens.has(screen) && screen.componentDidAppear?.(appeared));
  }
  return { remove: () => void screens.delete(screen) };
};

export const emitButtonPress = (press: ButtonPress): void => {
  for (const screen of getBoundScreens(press.componentId)) screen.navigationButtonPressed?.(press);
  emit('navigationButtonPressed', press);
};

/**
 * Expects all visible screens, not just the changes. If A and B are remembered and B and C are
 * shown, A disappears, C appears, and B hears nothing.
 */
export const emitAppearances = (shown: readonly ScreenEvent[]): void => {
  const shownIds = new Set(shown.map((screen) => screen.componentId));
  const disappeared = [...appearedScreens.values()].filter(
    (event) => !shownIds.has(event.componentId),
  );
  const newlyVisible = shown.filter((event) => !appearedScreens.has(event.componentId));
  // The memory is brought up to date before the first callback, so a callback that binds a screen
  // or emits again works with the new state.
  for (const event of disappeared) appearedScreens.delete(event.componentId);
  for (const event of newlyVisible) appearedScreens.set(event.componentId, event);
  for (const event of disappeared) {
    for (const screen of getBoundScreens(event.componentId)) screen.componentDidDisappear?.(event);
    emit('componentDidDisappear', event);
  }
  for (const event of newlyVisible) {
    for (const screen of getBoundScreens(event.componentId)) screen.componentDidAppear?.(event);
    emit('componentDidAppear', event);
  }
};

/**
 * Drops the bindings of screens whose id is not in `existing`. A map allows deleting entries while
 * its keys are being visited.
 */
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
