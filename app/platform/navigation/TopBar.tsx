/*
 * Draws the bar above a screen: buttons at both sides, the title between them, and icons made of
 * font glyphs. The look comes from the screen's options, and presses go to `Navigation`, either as
 * a direct action for back and close or as a button press with the ids of button and screen.
 * Phones keep the height fixed and shrink the title, whereas browsers let the bar grow and give
 * the title its own line in narrow windows.
 */
import { PixelRatio, Platform, StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import { getFontShrinkFactor } from '#/platform/font-scale';
import { PressArea } from '#/platform/touch';

import type { ScreenNode } from './layout';
import { Navigation } from './Navigation';
import { type GlyphIcon, hasBackArrow, type TopBarButton } from './options';

export const TOP_BAR_HEIGHT = 50;
/**
 * The least width and the fixed height of a button. An empty side of the bar reserves the same
 * space.
 */
const BUTTON_SIZE = 44;
const MAX_FONT_SCALE = 1.5;

interface IconProps {
  icon: GlyphIcon;
  size: number;
  color?: string;
}

/**
 * The icon's own size, if set, wins over the requested one. Font scaling is off, so the glyph
 * keeps its size when the user enlarges text. Screen readers skip it, so the control around it has
 * to carry a label.
 */
export const HostIcon = ({ icon, size, color }: IconProps) => {
  const { glyph, fontFamily, size: fontSize = size } = icon;
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      style={{ fontFamily, fontSize, lineHeight: fontSize, color }}
    >
      {glyph}
    </Text>
  );
};

interface ButtonProps {
  button: TopBarButton;
  color?: string;
  fontFamily?: string;
  onPress: () => void;
}

/**
 * The spoken label is the first one set: the accessibility label, the visible text, then the label
 * known for the button's id. A button's own colour wins over the colour of the bar.
 */
const BarButton = ({ button, color, fontFamily, onPress }: ButtonProps) => (
  <PressArea
    role="button"
    aria-label={button.accessibilityLabel ?? button.text ?? Navigation.getButtonLabel(button.id)}
    disabled={button.isDisabled}
    testID={`TOP_BAR_${button.id}`}
    onPress={onPress}
    style={[styles.button, button.isDisabled && styles.disabled]}
  >
    {button.icon && <HostIcon icon={button.icon} size={20} color={button.color ?? color} />}
    {button.badgeColor && <View style={[styles.badge, { backgroundColor: button.badgeColor }]} />}
    {button.text && (
      <Text
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={[styles.buttonText, { color: button.color ?? color, fontFamily }]}
      >
        {button.text}
      </Text>
    )}
  </PressArea>
);

const isWeb = Platform.OS === 'web';

/**
 * The bar has a fixed height on phones: enlarged titles shrink to fit two lines. In browsers the
 * bar grows with its title.
 */
const getTitleLines = (): number | undefined => {
  // Undefined sets no limit, so the title wraps as often as it needs to.
  if (isWeb) return undefined;
  // A font scale of 1 gives one line, 1.3 gives two.
  return PixelRatio.getFontScale() > 1 ? 2 : 1;
};

/**
 * Below this width, which browsers reach when the user zooms in, the title gets a line of its own.
 */
const MIN_WIDTH_FOR_TITLE = 260;
/**
 * Serves both as the least height of the title's line and as the amount added in
 * `useTopBarHeight`, which keeps the two in step.
 */
const TITLE_LINE_HEIGHT = 30;

/**
 * In a browser a width of 259 gives true and 260 gives false. Phones get false at any width.
 */
const useHasTitleLine = (): boolean => useWindowDimensions().width < MIN_WIDTH_FOR_TITLE && isWeb;

/**
 * Gives 50, or 80 when the title has its own line. It knows no screen, so a `topBar.height` from
 * the options is not reflected.
 */
export const useTopBarHeight = (): number =>
  TOP_BAR_HEIGHT + (useHasTitleLine() ? TITLE_LINE_HEIGHT : 0);

interface Props {
  screen: ScreenNode;
  isFirst: boolean;
}

/**
 * The back arrow first tries to close a panel and pops the screen only if `closePanel` reports
 * that it closed none. The title counts as a heading only if it has text, so screen readers meet
 * no empty heading.
 */
export const TopBar = ({ screen, isFirst }: Props) => {
  const { componentId, options } = screen;
  const { topBar = {} } = options;
  const { title = {}, backButton = {}, closeButton = {}, leftButtons, rightButtons } = topBar;
  const hasCloseButton =
    isFirst && !rightButtons && !screen.isReady && Navigation.canCloseScreen(componentId);

  const hasTitleLine = useHasTitleLine();
  // Phones use this as the exact height, browsers as the minimum.
  const height = topBar.height ?? TOP_BAR_HEIGHT;
  // Includes the screen's id, since screens may use the same button id.
  const press = (button: TopBarButton) => () =>
    Navigation.pressButton({ buttonId: button.id, componentId });

  return (
    <View
      style={[
        styles.bar,
        isWeb ? { minHeight: height } : { height },
        hasTitleLine && styles.withTitleLine,
        { backgroundColor: topBar.background?.color },
        topBar.borderColor !== undefined && [styles.bordered, { borderColor: topBar.borderColor }],
      ]}
    >
      <View style={styles.side}>
        {hasBackArrow(options, isFirst) && (
          <BarButton
            button={{ id: 'back', icon: backButton.icon }}
            color={topBar.leftButtonColor ?? backButton.color}
            onPress={() => void (Navigation.closePanel() || Navigation.pop(componentId))}
          />
        )}
        {leftButtons?.map((button) => (
          <BarButton
            key={button.id}
            button={button}
            color={topBar.leftButtonColor ?? title.color}
            fontFamily={title.fontFamily}
            onPress={press(button)}
          />
        ))}
      </View>
      <Text
        {...(title.text ? { role: 'heading', 'aria-level': 1 } : {})}
        numberOfLines={getTitleLines()}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        minimumFontScale={0.6}
        style={[
          styles.title,
          hasTitleLine && styles.titleLine,
          {
            color: title.color,
            fontSize: title.fontSize && title.fontSize * getFontShrinkFactor(MAX_FONT_SCALE),
            fontFamily: title.fontFamily,
          },
        ]}
      >
        {title.text}
      </Text>
      <View style={[styles.side, styles.right, hasTitleLine && styles.corner]}>
        {hasCloseButton && (
          <BarButton
            button={{ id: 'cross', icon: closeButton.icon }}
            color={topBar.rightButtonColor ?? title.color}
            onPress={() => void Navigation.closeScreen(componentId)}
          />
        )}
        {rightButtons?.map((button) => (
          <BarButton
            key={button.id}
            button={button}
            color={topBar.rightButtonColor ?? title.color}
            fontFamily={title.fontFamily}
            onPress={press(button)}
          />
        ))}
      </View>
    </View>
  );
};

/**
 * Both sides are at least one button wide, so the title stays centred with one icon button or none
 * at each side. When the title has its own line, it fills the full width and wraps below the left
 * side. The right side comes after it and would land on a third line, so `corner` takes it out of
 * the flow and pins it to the top.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  bordered: { borderBottomWidth: StyleSheet.hairlineWidth },
  side: { flexDirection: 'row', minWidth: BUTTON_SIZE, minHeight: BUTTON_SIZE, flexShrink: 0 },
  right: { justifyContent: 'flex-end' },
  title: { flex: 1, textAlign: 'center', paddingHorizontal: 4 },
  withTitleLine: { flexWrap: 'wrap' },
  titleLine: { flexBasis: '100%', minHeight: TITLE_LINE_HEIGHT },
  corner: { position: 'absolute', top: 0, right: 4 },
  button: {
    minWidth: BUTTON_SIZE,
    height: BUTTON_SIZE,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  buttonText: { fontSize: 16 },
  badge: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 10,
    height: 10,
    borderRadius: 5,
  },
  disabled: { opacity: 0.7 },
});
