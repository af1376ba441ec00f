import { type HostState, isTabs, type ScreenNode, type StackNode } from './layout';

// These functions never modify the state. Unchanged parts stay the same objects, so that their
// screens do not render again.

export const EMPTY_HOST: HostState = {
  root: null,
  sideMenu: null,
  modals: [],
  overlays: [],
  panels: [],
};

export const getTopScreen = (stack: StackNode): ScreenNode =>
  stack.screens[stack.screens.length - 1]!;

const getStacks = ({ root, modals }: HostState): readonly StackNode[] => [
  ...(root === null ? [] : isTabs(root) ? root.tabs : [root]),
  ...modals,
];

export const getAllScreens = (state: HostState): readonly ScreenNode[] => [
  ...getStacks(state).flatMap((stack) => stack.screens),
  ...(state.sideMenu ? [state.sideMenu.screen] : []),
  ...state.overlays,
];

export const getRootStack = ({ root }: HostState): StackNode | undefined =>
  root === null ? undefined : isTabs(root) ? root.tabs[root.selected] : root;

const belongsTo = (stack: StackNode, id: string) =>
  stack.id === id || stack.screens.some((screen) => screen.componentId === id);

export const findStack = (state: HostState, id: string): StackNode | undefined =>
  getStacks(state).find((stack) => belongsTo(stack, id));

const mapChanged = <Item>(items: readonly Item[], change: (item: Item) => Item) => {
  const changed = items.map(change);
  return changed.every((item, index) => item === items[index]) ? items : changed;
};

export const changeStacks = (
  state: HostState,
  change: (stack: StackNode) => StackNode,
): HostState => {
  const { root } = state;
  const modals = mapChanged(state.modals, change);
  if (root === null) return { ...state, modals };
  if (!isTabs(root)) return { ...state, modals, root: change(root) };
  const tabs = mapChanged(root.tabs, change);
  return { ...state, modals, root: tabs === root.tabs ? root : { ...root, tabs } };
};

export const changeScreens = (
  state: HostState,
  id: string,
  change: (screens: readonly ScreenNode[]) => readonly ScreenNode[],
): HostState =>
  changeStacks(state, (stack) =>
    belongsTo(stack, id) ? { ...stack, screens: change(stack.screens) } : stack,
  );

export const changeScreen = (
  state: HostState,
  componentId: string,
  change: (screen: ScreenNode) => ScreenNode,
): HostState => {
  const changeIfFound = (screen: ScreenNode) =>
    screen.componentId === componentId ? change(screen) : screen;
  const { sideMenu } = state;
  const changed = changeStacks(state, (stack) => {
    const screens = mapChanged(stack.screens, changeIfFound);
    return screens === stack.screens ? stack : { ...stack, screens };
  });
  return {
    ...changed,
    overlays: mapChanged(state.overlays, changeIfFound),
    sideMenu:
      sideMenu?.screen.componentId === componentId
        ? { ...sideMenu, screen: change(sideMenu.screen) }
        : sideMenu,
  };
};

export const getVisibleScreens = (state: HostState): readonly ScreenNode[] => {
  const stack = state.modals.at(-1) ?? getRootStack(state);
  return [
    ...(stack ? [getTopScreen(stack)] : []),
    ...(state.sideMenu?.isOpen ? [state.sideMenu.screen] : []),
    ...state.overlays,
  ];
};

const hasScreen = (stack: StackNode | undefined, componentId: string): boolean =>
  stack?.screens.some((screen) => screen.componentId === componentId) ?? false;

const isOpaque = ({ screens }: StackNode): boolean =>
  (screens[0]!.options.modalPresentationStyle ?? 'fullScreen') === 'fullScreen';

export const isHiddenTab = ({ root, modals }: HostState, stack: StackNode): boolean =>
  isTabs(root) &&
  root.tabs.includes(stack) &&
  (stack !== root.tabs[root.selected] || modals.some(isOpaque));

export const isScreenHidden = (state: HostState, componentId: string): boolean => {
  if (state.sideMenu?.screen.componentId === componentId) return !state.sideMenu.isOpen;
  const layers = [getRootStack(state), ...state.modals];
  const depth = layers.findIndex((stack) => hasScreen(stack, componentId));
  if (depth < 0) {
    return (
      state.root !== null && !state.overlays.some((overlay) => overlay.componentId === componentId)
    );
  }
  return (
    getTopScreen(layers[depth]!).componentId !== componentId ||
    state.modals.slice(depth).some(isOpaque)
  );
};

export const getBackDepth = (state: HostState): number => {
  const stacked = [getRootStack(state), ...state.modals].reduce(
    (depth, stack) => depth + (stack?.screens.length ?? 1),
    -1,
  );
  const hasLeftFirstTab = isTabs(state.root) && state.root.selected > 0;
  return (
    stacked +
    state.overlays.length +
    state.panels.length +
    (state.sideMenu?.isOpen ? 1 : 0) +
    (hasLeftFirstTab ? 1 : 0)
  );
};
