import type { ScreenOptions } from './options';

export type PassProps = Record<string, unknown>;

export interface ComponentLayout {
  component: { name: string; id?: string; passProps?: PassProps; options?: ScreenOptions };
}

export interface StackLayout {
  stack: { id?: string; children: readonly ComponentLayout[]; options?: ScreenOptions };
}

interface BottomTabsLayout {
  bottomTabs: { id?: string; children: readonly StackLayout[]; options?: ScreenOptions };
}

interface SideMenuLayout {
  sideMenu: { center: BottomTabsLayout | StackLayout; right: ComponentLayout };
}

export type RootLayout = StackLayout | BottomTabsLayout | SideMenuLayout;

export interface ScreenNode {
  readonly componentId: string;
  readonly name: string;
  readonly passProps: PassProps;
  readonly declaredOptions: ScreenOptions;
  readonly openerOptions: ScreenOptions;
  readonly options: ScreenOptions;
  readonly isReady: boolean;
}

export interface StackNode {
  readonly id: string;
  readonly options: ScreenOptions;
  /** The last screen is visible. There is always at least one. */
  readonly screens: readonly ScreenNode[];
  readonly isPrerendered?: boolean;
}

export interface TabsNode {
  readonly id: string;
  readonly options: ScreenOptions;
  readonly tabs: readonly StackNode[];
  readonly selected: number;
}

export interface SideMenuNode {
  readonly screen: ScreenNode;
  readonly isOpen: boolean;
}

interface Panel {
  readonly close: () => void;
  /** Number of steps back when the panel opened. Infinity if Back always closes it first. */
  readonly backDepth: number;
}

export interface HostState {
  readonly root: StackNode | TabsNode | null;
  readonly sideMenu: SideMenuNode | null;
  readonly modals: readonly StackNode[];
  readonly overlays: readonly ScreenNode[];
  readonly panels: readonly Panel[];
}

export const isTabs = (node: HostState['root']): node is TabsNode =>
  node !== null && 'tabs' in node;
