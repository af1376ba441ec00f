export interface GlyphIcon {
  glyph: string;
  fontFamily: string;
  size?: number;
}

export interface TopBarButton {
  id: string;
  icon?: GlyphIcon;
  text?: string;
  color?: string;
  /** Required for buttons without a text, except "back", "cross" and "sideMenu". */
  accessibilityLabel?: string;
  isDisabled?: boolean;
  badgeColor?: string;
}

export interface TitleOptions {
  text?: string;
  color?: string;
  fontSize?: number;
  fontFamily?: string;
}

export interface TopBarOptions {
  visible?: boolean;
  drawBehind?: boolean;
  height?: number;
  title?: TitleOptions;
  name?: string;
  background?: { color?: string };
  borderColor?: string;
  leftButtons?: readonly TopBarButton[];
  rightButtons?: readonly TopBarButton[];
  leftButtonColor?: string;
  rightButtonColor?: string;
  backButton?: { visible?: boolean; color?: string; icon?: GlyphIcon };
  /**
   * The close button of a modal whose code is still loading, so that its own buttons are not known
   * yet.
   */
  closeButton?: { icon?: GlyphIcon };
}

interface StatusBarOptions {
  backgroundColor?: string;
  drawBehind?: boolean;
  /**
   * Color of the time, the battery and so on. Set this if the page itself fills the background
   * behind them; the default is "light".
   */
  style?: 'light' | 'dark';
}

export type ModalPresentationStyle = 'fullScreen' | 'overFullScreen' | 'pageSheet' | 'formSheet';

export interface BottomTabOptions {
  text?: string;
  icon?: GlyphIcon;
  selectedIcon?: GlyphIcon;
  testID?: string;
  fontSize?: number;
  fontFamily?: string;
  iconColor?: string;
  selectedIconColor?: string;
  textColor?: string;
  selectedTextColor?: string;
}

export interface ScreenOptions {
  topBar?: TopBarOptions;
  statusBar?: StatusBarOptions;
  modalPresentationStyle?: ModalPresentationStyle;
  layout?: { backgroundColor?: string };
  /**
   * If false, the swipe from the edge on iOS does not close the screen, so that its content can use
   * the gesture.
   */
  canSwipeBack?: boolean;
  animated?: boolean;
  bottomTabs?: {
    visible?: boolean;
    currentTabIndex?: number;
    backgroundColor?: string;
    borderColor?: string;
    borderWidth?: number;
  };
  bottomTab?: BottomTabOptions;
  sideMenu?: { right?: { visible?: boolean; width?: number } };
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

const mergeDeep = (under: unknown, over: unknown): unknown => {
  if (over === undefined) return under;
  if (!isRecord(under) || !isRecord(over)) return over;
  const merged: Record<string, unknown> = { ...under };
  for (const key of Object.keys(over)) merged[key] = mergeDeep(under[key], over[key]);
  return merged;
};

export const mergeOptions = (...layers: (ScreenOptions | undefined)[]): ScreenOptions =>
  layers.reduce<ScreenOptions>((under, over) => mergeDeep(under, over) as ScreenOptions, {});

export const getScreenTitle = ({ topBar }: ScreenOptions = {}): string =>
  topBar?.title?.text || topBar?.name || '';

export const hasBackArrow = ({ topBar = {} }: ScreenOptions, isFirst: boolean): boolean =>
  !isFirst &&
  topBar.visible !== false &&
  !topBar.leftButtons &&
  topBar.backButton?.visible !== false;

export const isUnderStatusBar = ({ statusBar = {} }: ScreenOptions): boolean =>
  statusBar.drawBehind || statusBar.backgroundColor?.toLowerCase() === 'transparent';

export const getStatusBarColor = (options: ScreenOptions): string | undefined => {
  const barColor = options.topBar?.background?.color;
  return isUnderStatusBar(options) ? barColor : (options.statusBar?.backgroundColor ?? barColor);
};

/** Brightness from 0 to 255 above which white text is hard to read. */
const LIGHT_COLOR_THRESHOLD = 160;

export const getStatusBarStyle = (options: ScreenOptions = {}): 'light' | 'dark' => {
  const { statusBar, topBar } = options;
  if (statusBar?.style) return statusBar.style;
  const background =
    topBar?.visible === false && isUnderStatusBar(options) ? '' : getStatusBarColor(options);
  const [red, green, blue] = [1, 3, 5].map((start) =>
    parseInt(background?.slice(start, start + 2) ?? '', 16),
  );
  return 0.3 * red! + 0.59 * green! + 0.11 * blue! > LIGHT_COLOR_THRESHOLD ? 'dark' : 'light';
};
