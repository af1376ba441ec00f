import { emit, emitButtonPress, hostEvents, isBackPressHandled } from './events';
import { getDismissBlocker } from './dismissBlockers';
import {
  changeScreen,
  changeScreens,
  changeStacks,
  getBackDepth,
  findStack,
  isHiddenTab,
  isScreenHidden,
  getRootStack,
  getAllScreens,
  getTopScreen,
} from './hostState';
import {
  type ComponentLayout,
  type HostState,
  isTabs,
  type RootLayout,
  type ScreenNode,
  type StackLayout,
  type StackNode,
  type TabsNode,
} from './layout';
import { mergeOptions, getScreenTitle, type ScreenOptions } from './options';
import { getScreen, isReady, loadScreens, prepareScreens, registerScreen } from './registry';
import { getState, setState, subscribe, waitForDismissals } from './store';

let lastId = 0;
const newId = () => `screen-${++lastId}`;

let defaults: ScreenOptions = {};
let getLabel: (buttonId: string) => string | undefined = () => undefined;

type OptionSources = Pick<ScreenNode, 'name' | 'declaredOptions' | 'openerOptions'>;

const withOptions = <Node extends OptionSources>(node: Node, stackOptions?: ScreenOptions) => ({
  ...node,
  isReady: isReady(node.name),
  options: mergeOptions(defaults, stackOptions, node.declaredOptions, node.openerOptions),
});

const serializeOptions = ({ isReady: isLoaded, options }: ScreenNode): string =>
  JSON.stringify([isLoaded, options]);

const findScreen = (componentId: string): ScreenNode | undefined =>
  getAllScreens(getState()).find((screen) => screen.componentId === componentId);

const updateOptions = (
  componentId: string,
  change: (screen: ScreenNode) => Partial<OptionSources>,
): void => {
  const state = getState();
  const stackOptions = findStack(state, componentId)?.options;
  const update = (screen: ScreenNode): ScreenNode =>
    withOptions({ ...screen, ...change(screen) }, stackOptions);
  const screen = findScreen(componentId);
  if (screen && serializeOptions(update(screen)) !== serializeOptions(screen))
    setState(changeScreen(state, componentId, update));
};

const toScreen = ({ component }: ComponentLayout, stackOptions?: ScreenOptions): ScreenNode => {
  const { name, id = newId(), passProps = {}, options = {} } = component;
  const declaredOptions = getScreen(name).options?.(passProps) ?? {};
  return withOptions(
    { componentId: id, name, passProps, declaredOptions, openerOptions: options },
    stackOptions,
  );
};

const toStack = ({ stack: { id = newId(), children, options = {} } }: StackLayout): StackNode => ({
  id,
  options,
  screens: children.map((child) => toScreen(child, options)),
});

const toRoot = (layout: Exclude<RootLayout, { sideMenu: unknown }>): StackNode | TabsNode => {
  if ('stack' in layout) return toStack(layout);
  const { id = newId(), children, options = {} } = layout.bottomTabs;
  return {
    id,
    options: mergeOptions(defaults, options),
    tabs: children.map(toStack),
    selected: options.bottomTabs?.currentTabIndex ?? 0,
  };
};

const getFirstScreenNames = (root: RootLayout): string[] => {
  if ('sideMenu' in root) return getFirstScreenNames(root.sideMenu.center);
  const { children, options } = 'stack' in root ? root.stack : root.bottomTabs;
  const first = children[options?.bottomTabs?.currentTabIndex ?? 0] ?? children[0]!;
  return 'stack' in first ? getFirstScreenNames(first) : [first.component.name];
};

const requireStack = (id: string): StackNode => {
  const stack = findStack(getState(), id);
  if (!stack) throw new Error(`No stack holds "${id}"`);
  return stack;
};

const applyState = (next: HostState): Promise<void> => {
  setState(next);
  return waitForDismissals();
};

const pending = new Map<string, Promise<string>>();

/**
 * Opens a screen when its code has loaded. If it is opened again meanwhile, both calls resolve with
 * the same screen.
 */
const open = async (
  key: string,
  layout: ComponentLayout,
  show: (screen: ScreenNode) => void,
): Promise<string> => {
  const loading = prepareScreens([layout.component.name]);
  const finish = () => {
    const screen = toScreen(layout);
    show(screen);
    return screen.componentId;
  };
  if (!loading) return finish();
  const opening = pending.get(key) ?? loading.then(finish).finally(() => pending.delete(key));
  pending.set(key, opening);
  return opening;
};

const selectTab = (index: number): void => {
  const state = getState();
  const { root } = state;
  if (!isTabs(root) || index === root.selected || !root.tabs[index]) return;
  setState({ ...state, root: { ...root, selected: index } });
  emit('bottomTabSelected', { selectedTabIndex: index, unselectedTabIndex: root.selected });
};

const showSideMenu = (isOpen: boolean): void => {
  const state = getState();
  if (!state.sideMenu || state.sideMenu.isOpen === isOpen) return;
  setState({ ...state, sideMenu: { ...state.sideMenu, isOpen } });
};

const removeModals = async (removed: readonly StackNode[]): Promise<void> => {
  const state = getState();
  await applyState({ ...state, modals: state.modals.filter((modal) => !removed.includes(modal)) });
  for (const modal of [...removed].reverse()) {
    const [{ componentId, name }] = modal.screens as readonly [ScreenNode];
    emit('modalDismissed', { componentId, componentName: name });
  }
};

export const Navigation = {
  registerScreen,

  events: () => hostEvents,

  preloadScreens: loadScreens,

  /** Call this before the first `setRoot`: it does not change open screens. */
  setDefaultOptions(options: ScreenOptions): void {
    defaults = options;
  },

  async setRoot({ root }: { root: RootLayout }): Promise<void> {
    const names = getFirstScreenNames(root);
    // Before the first root, the splash screen stays until the code has loaded, however long that
    // takes.
    await (getState().root ? prepareScreens(names) : loadScreens(names));
    const { overlays, panels } = getState();
    const center = 'sideMenu' in root ? root.sideMenu.center : root;
    const sideMenu =
      'sideMenu' in root ? { screen: toScreen(root.sideMenu.right), isOpen: false } : null;
    await applyState({ root: toRoot(center), sideMenu, modals: [], overlays, panels });
  },

  async push(id: string, layout: ComponentLayout): Promise<string> {
    const stack = requireStack(id);
    return open(`${stack.id} ${layout.component.name}`, layout, (screen) =>
      setState(changeScreens(getState(), stack.id, (screens) => [...screens, screen])),
    );
  },

  async pop(id: string, count = 1): Promise<void> {
    const { screens } = requireStack(id);
    const target = screens[Math.max(screens.length - 1 - count, 0)]!;
    if (target !== screens.at(-1)) await Navigation.popTo(target.componentId);
  },

  async popTo(componentId: string): Promise<void> {
    requireStack(componentId);
    await applyState(
      changeScreens(getState(), componentId, (screens) =>
        screens.slice(0, screens.findIndex((screen) => screen.componentId === componentId) + 1),
      ),
    );
  },

  async popToRoot(id: string): Promise<void> {
    await Navigation.popTo(requireStack(id).screens[0]!.componentId);
  },

  async setStackRoot(id: string, layout: ComponentLayout): Promise<void> {
    const stack = requireStack(id);
    await prepareScreens([layout.component.name]);
    await applyState(changeScreens(getState(), stack.id, () => [toScreen(layout, stack.options)]));
  },

  async showModal({ stack: { children, id, options } }: StackLayout): Promise<string> {
    const top = children.at(-1)!;
    return open(`modal ${top.component.name}`, top, (screen) => {
      const state = getState();
      const below = children.slice(0, -1).map((child) => toScreen(child));
      const modal = { id: id ?? newId(), options: options ?? {}, screens: [...below, screen] };
      setState({ ...state, modals: [...state.modals, modal] });
    });
  },

  async dismissModal(id: string): Promise<void> {
    const stack = requireStack(id);
    if (!getState().modals.includes(stack)) throw new Error(`No modal holds "${id}"`);
    await removeModals([stack]);
  },

  async dismissAllModals(): Promise<void> {
    await removeModals(getState().modals);
  },

  async showOverlay(layout: ComponentLayout): Promise<string> {
    return open(`overlay ${layout.component.name}`, layout, (screen) => {
      const state = getState();
      setState({ ...state, overlays: [...state.overlays, screen] });
    });
  },

  async dismissOverlay(componentId: string): Promise<void> {
    const state = getState();
    const overlays = state.overlays.filter((overlay) => overlay.componentId !== componentId);
    if (overlays.length < state.overlays.length) await applyState({ ...state, overlays });
  },

  async dismissOverlays({ except }: { except: readonly string[] }): Promise<void> {
    const state = getState();
    const overlays = state.overlays.filter(({ name }) => except.includes(name));
    if (overlays.length < state.overlays.length) await applyState({ ...state, overlays });
  },

  /**
   * Merges options into those of an open screen. Also selects a tab and opens or closes the side
   * menu: then `id` may be that of the tab layout or of any screen.
   */
  mergeOptions(id: string, options: ScreenOptions): void {
    const tabIndex = options.bottomTabs?.currentTabIndex;
    const isMenuVisible = options.sideMenu?.right?.visible;
    if (tabIndex !== undefined) selectTab(tabIndex);
    if (isMenuVisible !== undefined) showSideMenu(isMenuVisible);
    updateOptions(id, ({ openerOptions }) => ({
      openerOptions: mergeOptions(openerOptions, options),
    }));
  },

  /**
   * Reads the options that the screen's own code declares. Call this when the code has loaded or
   * the language has changed.
   */
  refreshOptions(componentId: string): void {
    updateOptions(componentId, ({ name, passProps }) => ({
      declaredOptions: getScreen(name).options?.(passProps) ?? {},
    }));
  },

  setTabLabel(stackId: string, text: string): void {
    const options: ScreenOptions = { bottomTab: { text } };
    setState(
      changeStacks(getState(), (stack) =>
        stack.id === stackId ? { ...stack, options: mergeOptions(stack.options, options) } : stack,
      ),
    );
  },

  pressTab(index: number): void {
    const { root } = getState();
    if (!isTabs(root)) return;
    emit('bottomTabPressed', { tabIndex: index });
    if (root.selected === index) void Navigation.popToRoot(root.tabs[index]!.id);
    else selectTab(index);
  },

  prerenderTab(stackId: string): void {
    setState(
      changeStacks(getState(), (stack) =>
        stack.id === stackId && isReady(getTopScreen(stack).name)
          ? { ...stack, isPrerendered: true }
          : stack,
      ),
    );
  },

  pressButton: emitButtonPress,

  setButtonLabels(getButtonLabel: (buttonId: string) => string | undefined): void {
    getLabel = getButtonLabel;
  },

  getButtonLabel: (buttonId: string): string | undefined => getLabel(buttonId),

  getDepth: (): number => getBackDepth(getState()),

  isRootCovered(): boolean {
    const { modals, overlays, panels, sideMenu } = getState();
    const isOpen = [modals, overlays, panels].some(({ length }) => length > 0);
    return isOpen || (sideMenu?.isOpen ?? false);
  },

  getDismissBlocker,

  isOverlay: (componentId: string): boolean =>
    getState().overlays.some((overlay) => overlay.componentId === componentId),

  /** True if Back would close something, rather than select the first tab or leave the app. */
  canGoBack(): boolean {
    const { root } = getState();
    return getBackDepth(getState()) > (isTabs(root) && root.selected > 0 ? 1 : 0);
  },

  closePanel(): boolean {
    const state = getState();
    const panel = state.panels.findLast(({ backDepth }) => getBackDepth(state) <= backDepth + 1);
    panel?.close();
    return panel !== undefined;
  },

  /** Goes one step back, like Android's back button. Returns false if that would leave the app. */
  goBack(): boolean {
    if (Navigation.closePanel() || isBackPressHandled()) return true;
    const state = getState();
    const modal = state.modals.at(-1);
    const stack = modal ?? getRootStack(state);
    if (state.overlays.length > 0) return true;
    if (state.sideMenu?.isOpen) showSideMenu(false);
    else if (stack && stack.screens.length > 1) void Navigation.pop(stack.id);
    else if (modal) void Navigation.dismissModal(modal.id);
    else return false;
    return true;
  },

  canCloseScreen(componentId: string): boolean {
    const state = getState();
    const stack = findStack(state, componentId);
    return !stack || stack.screens.length > 1 || state.modals.includes(stack);
  },

  async closeScreen(componentId: string): Promise<void> {
    const stack = findStack(getState(), componentId);
    if (!stack) await Navigation.dismissOverlay(componentId);
    else if (stack.screens.length > 1) await Navigation.pop(componentId);
    else if (getState().modals.includes(stack)) await Navigation.dismissModal(componentId);
  },

  /** True if another screen hides this one. In a hidden tab, only screens of the same tab count. */
  isScreenCovered(componentId: string): boolean {
    const state = getState();
    const stack = findStack(state, componentId);
    return stack && isHiddenTab(state, stack)
      ? getTopScreen(stack).componentId !== componentId
      : isScreenHidden(state, componentId);
  },

  isVisible: (componentId: string): boolean => !isScreenHidden(getState(), componentId),

  /**
   * Lets Back close something that is open inside a screen. With `isAboveAll`, Back closes it first
   * even if a screen has opened since. Call the returned function when it has closed.
   */
  registerPanel(close: () => void, isAboveAll = false): () => void {
    const state = getState();
    const panel = { close, backDepth: isAboveAll ? Infinity : getBackDepth(state) };
    setState({ ...state, panels: [...state.panels, panel] });
    return () => {
      const { panels, ...rest } = getState();
      setState({ ...rest, panels: panels.filter((open) => open !== panel) });
    };
  },

  /** True also for a covered screen, but not for overlays and the side menu. */
  isOpen: (componentId: string): boolean => findStack(getState(), componentId) !== undefined,

  findInStack: (componentId: string, names: readonly string[]): string | undefined =>
    findStack(getState(), componentId)?.screens.findLast(({ name }) => names.includes(name))
      ?.componentId,

  getRootScreenName: (componentId: string): string | undefined =>
    findStack(getState(), componentId)?.screens[0]?.name,

  getTitle: (componentId: string): string => getScreenTitle(findScreen(componentId)?.options),

  getTopBarColor: (componentId: string): string | undefined =>
    findScreen(componentId)?.options.topBar?.background?.color,

  getTopScreenId(): string | undefined {
    const state = getState();
    const stack = state.modals.at(-1) ?? getRootStack(state);
    return stack && getTopScreen(stack).componentId;
  },

  subscribe,
};
