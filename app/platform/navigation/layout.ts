import type { ScreenOptions } from './options';

/** What a screen is opened with. Handed over by reference: functions, models and flows arrive as they are. */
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

/** The layouts that can be the app's root. */
export type RootLayout = StackLayout | BottomTabsLayout | SideMenuLayout;

/** A screen as the host keeps it. */
export interface ScreenNode {
  readonly componentId: string;
  readonly name: string;
  readonly passProps: PassProps;
  /** What the screen's own code declares, what its opener gave, and what was merged in since. */
  readonly declaredOptions: ScreenOptions;
  readonly openerOptions: ScreenOptions;
  /** All of them together, over the defaults. */
  readonly options: ScreenOptions;
  /** Its code had loaded when the options were read. */
  readonly isReady: boolean;
}

export interface StackNode {
  readonly id: string;
  readonly options: ScreenOptions;
  /** The last one is shown. There is always one. */
  readonly screens: readonly ScreenNode[];
  /** Drawn before somebody selects its tab. */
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

/** Something open inside a screen, such as a dialog, that Back closes first. */
interface Panel {
  readonly close: () => void;
  /** How many steps back there were when it opened; infinite for what stays on top. */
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
