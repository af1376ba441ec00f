/*
 * Draws a modal window with a backdrop and, above it, a card that holds scrolling content, an
 * optional footer and a close button. The frame keeps no open or closed state: the close button
 * and the backdrop call `onPress`, the back action calls `onBack`, and the window closes when the
 * parent changes `visible`. `sheetTop` turns the centred card into a sheet, `topBarTitle` moves
 * the close button into a bar, and `isExpanded` replaces the entrance by growing and shrinking.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type ColorKey, colors, metrics } from '#/config/theme';
import { ModalWindow, TOP_BAR_HEIGHT } from '#/platform/navigation';
import { PressArea } from '#/platform/touch';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { FormScrollView } from '#/components/form/engine/FormScrollView';
import Card from '#/components/layout/card/Card';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Text } from '#/components/text';

export interface OverlayProps {
  visible: boolean;
  children?: ReactNode;
  /**
   * Called by the close button and by the backdrop, without telling which one was pressed.
   */
  onPress?: () => void;
  /**
   * Without the close button, the window is also marked as an alert.
   */
  showClose?: boolean;
  /**
   * Stops only the backdrop. The close button still calls `onPress`.
   */
  ignoresBackdropPress?: boolean;
  /** Turns the card into a sheet of the screen's width, from this position to the lower edge. */
  sheetTop?: number | `${number}%`;
  /**
   * Lies outside the scroll view, so it stays in place while the children scroll.
   */
  footer?: ReactNode;
  accessibilityLabel?: string;
}

/** For `memo`: a closed overlay does not render again when its parent does. */
export const areBothHidden = (
  previous: Partial<OverlayProps>,
  next: Partial<OverlayProps>,
): boolean => !previous.visible && !next.visible;

interface OverlayFrameProps extends OverlayProps {
  title?: ReactNode;
  /**
   * Has no effect while `topBarTitle` is set, because the button is then white.
   */
  closeButtonColor: ColorKey;
  onBack: () => void;
  isAtBottom?: boolean;
  backdropColor?: string;
  /**
   * Has three states: undefined slides the card up as it fades in, true grows it from nothing, and
   * false shrinks it away while the window itself may stay open.
   */
  isExpanded?: boolean;
  /**
   * Title of the page below, in a bar at the top of the screen. The close button is in this bar,
   * too.
   */
  topBarTitle?: string;
}

const OverlayPosition = ({
  isAtBottom,
  sheetTop,
  isExpanded,
  children,
}: Pick<OverlayFrameProps, 'isAtBottom' | 'sheetTop' | 'isExpanded' | 'children'>) => {
  const { top, bottom } = useSafeAreaInsets();
  // The insets are added to the padding. With insets of 47 above and 34 below, a centred card gets
  // 71 and 58, and a card at the bottom gets 71 and 50. A sheet gets only its upper edge here, and
  // its card pads the bottom inset itself.
  const edges =
    sheetTop === undefined
      ? { paddingTop: 24 + top, paddingBottom: (isAtBottom ? 16 : 24) + bottom }
      : { top: sheetTop };
  // The delays here mirror those of the backdrop. On expanding, the backdrop fades in first and
  // the card grows after 200. On collapsing, the card shrinks first and the backdrop fades after
  // 200. Both must change together, or the two movements overlap.
  return (
    <TransitionView
      from={isExpanded === undefined ? { opacity: 0, translateY: 40 } : { opacity: 1, scale: 0 }}
      to={{ opacity: 1, scale: isExpanded === false ? 0 : 1 }}
      duration={200}
      delay={isExpanded ? 200 : 0}
      style={[
        sheetTop === undefined ? styles.layer : styles.sheetLayer,
        edges,
        isAtBottom && styles.layerAtBottom,
      ]}
    >
      {children}
    </TransitionView>
  );
};

const OverlayTopBar = ({ title, closeButton }: { title: string; closeButton: ReactNode }) => {
  // The inset is both padding and part of the minimum height, so the title is centred in the space
  // below the status bar. A minimum rather than a fixed height lets large text make the bar
  // taller.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.band, { minHeight: top + TOP_BAR_HEIGHT, paddingTop: top }]}>
      <Text variant="title" tone="inverse" center maxFontSizeMultiplier={1.3}>
        {title}
      </Text>
      {closeButton}
    </View>
  );
};

export const OverlayFrame = ({
  visible,
  children,
  onPress,
  showClose = true,
  title,
  accessibilityLabel = typeof title === 'string' ? title : undefined,
  closeButtonColor,
  onBack,
  isAtBottom = false,
  ignoresBackdropPress = false,
  backdropColor = 'rgba(52, 52, 52, 0.5)',
  sheetTop,
  footer,
  isExpanded,
  topBarTitle,
}: OverlayFrameProps) => {
  const { bottom } = useSafeAreaInsets();
  // Compares with undefined because 0 is a valid position: a sheet from the very top.
  const isSheet = sheetTop !== undefined;
  // Built once and placed either in the top bar or in the card, never in both.
  const closeButton = showClose && (
    <ButtonIcon
      icon="CROSS"
      color={topBarTitle === undefined ? closeButtonColor : 'WHITE'}
      touchablePadding={12}
      fontSize={topBarTitle === undefined ? 17 : 14}
      lineHeight={17}
      style={topBarTitle === undefined ? styles.close : styles.bandClose}
      onPress={onPress}
    />
  );
  // The backdrop comes first, so the card lies over it. The centred layer lets touches through
  // beside the card, so that they reach the backdrop. The top bar precedes the card in the tree
  // and needs its `zIndex` to stay above it.
  return (
    <ModalWindow isOpen={visible} label={accessibilityLabel} isAlert={!showClose} onBack={onBack}>
      <TransitionView
        from={{ opacity: 0 }}
        to={{ opacity: isExpanded === false ? 0 : 1 }}
        duration={200}
        delay={isExpanded === false ? 200 : 0}
        style={StyleSheet.absoluteFill}
      >
        <PressArea
          accessible={false}
          tabIndex={-1}
          aria-hidden
          testID="overlay-ground"
          onPress={ignoresBackdropPress ? undefined : onPress}
          onPressOpacity={1}
          style={[styles.background, { backgroundColor: backdropColor }]}
        />
      </TransitionView>
      {topBarTitle !== undefined && <OverlayTopBar title={topBarTitle} closeButton={closeButton} />}
      <OverlayPosition {...{ isAtBottom, sheetTop, isExpanded }}>
        <Card
          padding={0}
          style={[
            styles.card,
            isSheet && styles.sheet,
            isSheet && { ...SQUARE_LOWER_CORNERS, paddingBottom: bottom },
          ]}
        >
          <FormScrollView
            bounces={false}
            style={isSheet ? styles.fill : styles.content}
            contentContainerStyle={isSheet && styles.filled}
          >
            {children}
          </FormScrollView>
          {footer}
          {topBarTitle === undefined && closeButton}
        </Card>
      </OverlayPosition>
    </ModalWindow>
  );
};

/**
 * Square lower corners of a sheet. In browsers, the card's own inline corners override a style
 * sheet.
 */
const SQUARE_LOWER_CORNERS = { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 };

const CLOSE_BUTTON_OFFSET = 5 * metrics.scaleCoefficient;

/**
 * `content` does not grow, so a card is as tall as its content until `maxHeight` makes it scroll.
 * A sheet uses `fill` and `filled` instead, so that even short content takes the whole height.
 */
const styles = StyleSheet.create({
  background: { flex: 1 },
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  sheetLayer: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  sheet: { flex: 1, marginHorizontal: 0 },
  fill: { flex: 1 },
  filled: { flexGrow: 1 },
  layerAtBottom: { justifyContent: 'flex-end' },
  card: { alignSelf: 'stretch', maxHeight: '100%', marginHorizontal: 10, overflow: 'hidden' },
  content: { flexGrow: 0 },
  close: { position: 'absolute', top: CLOSE_BUTTON_OFFSET, right: CLOSE_BUTTON_OFFSET, zIndex: 99 },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    justifyContent: 'center',
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  bandClose: { position: 'absolute', right: 0, bottom: 0, height: TOP_BAR_HEIGHT },
});
