/** A character of an icon font. */
export interface GlyphIcon {
  glyph: string;
  fontFamily: string;
  /** Where the bar's own size does not suit it. */
  size?: number;
}

/** A button of a screen's top bar. A press is told to the screen and to every listener by its id. */
export interface TopBarButton {
  id: string;
  icon?: GlyphIcon;
  text?: string;
  color?: string;
  /** What a screen reader says. Buttons without text need it, "back", "cross" and "sideMenu" apart. */
  accessibilityLabel?: string;
  testID?: string;
  isDisabled?: boolean;
  /** Of a dot at its corner, where something new waits behind it. */
  badgeColor?: string;
}

export interface TitleOptions {
  text?: string;
  color?: string;
  fontSize?: number;
  fontFamily?: string;
  height?: number;
}

export interface TopBarOptions {
  visible?: boolean;
  /** The screen begins at the top edge and the bar lies over it. */
  drawBehind?: boolean;
  height?: number;
  title?: TitleOptions;
  /** What the screen is called where its bar shows no title. */
  name?: string;
  background?: { color?: string; translucent?: boolean };
  borderColor?: string;
  leftButtons?: readonly TopBarButton[];
  rightButtons?: readonly TopBarButton[];
  leftButtonColor?: string;
  rightButtonColor?: string;
  /** The arrow that stands on every screen but a stack's first, unless there are left buttons. */
  backButton?: { visible?: boolean; color?: string; icon?: GlyphIcon };
  /** The cross of a modal whose own buttons are not known yet, as its code is still loading. */
  closeButton?: { icon?: GlyphIcon };
}

interface StatusBarOptions {
  backgroundColor?: string;
  drawBehind?: boolean;
  /** Of the system's own signs, where the page draws what lies behind them: "light" unless it says "dark". */
  style?: 'light' | 'dark';
}

/** "overFullScreen" leaves what lies behind visible wherever the screen draws nothing. */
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
  /** False keeps an iPhone's swipe from the edge for what stands on the screen. */
  canSwipeBack?: boolean;
  /** False shows the change at once. */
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

/** Lays options over others, field by field; what is not set shows what lies under it. */
export const mergeOptions = (...layers: (ScreenOptions | undefined)[]): ScreenOptions =>
  layers.reduce<ScreenOptions>((under, over) => mergeDeep(under, over) as ScreenOptions, {});

/** What a screen is called, for who only hears it and in the browser's history. */
export const getScreenTitle = ({ topBar }: ScreenOptions = {}): string =>
  topBar?.title?.text || topBar?.name || '';

/** Whether the screen itself, or its bar, gives the system's own signs, such as the time, their ground. */
export const isUnderStatusBar = ({ statusBar = {} }: ScreenOptions): boolean =>
  statusBar.drawBehind || statusBar.backgroundColor?.toLowerCase() === 'transparent';

/** The colour behind those signs. */
export const getStatusBarColor = (options: ScreenOptions): string | undefined => {
  const barColor = options.topBar?.background?.color;
  return isUnderStatusBar(options) ? barColor : (options.statusBar?.backgroundColor ?? barColor);
};

/** From here on white signs are lost on a colour, 255 being white. */
const LIGHT_COLOR_THRESHOLD = 160;

/** The signs that can be read there: dark ones on a light colour. */
export const getStatusBarStyle = (options: ScreenOptions = {}): 'light' | 'dark' => {
  const { statusBar, topBar } = options;
  if (statusBar?.style) return statusBar.style;
  // What a page without a bar draws there is its own affair.
  const ground =
    topBar?.visible === false && isUnderStatusBar(options) ? '' : getStatusBarColor(options);
  const [red, green, blue] = [1, 3, 5].map((at) => parseInt(ground?.slice(at, at + 2) ?? '', 16));
  return 0.3 * red! + 0.59 * green! + 0.11 * blue! > LIGHT_COLOR_THRESHOLD ? 'dark' : 'light';
};
