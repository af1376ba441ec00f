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

/** What every overlay can be given. */
export interface OverlayProps {
  /** Owned by whoever shows the overlay; no press hides it by itself. */
  visible: boolean;
  children?: ReactNode;
  /** The cross or the dimmed ground was pressed. */
  onPress?: () => void;
  showClose?: boolean;
  /** A press beside the card does nothing: it would lose what was chosen there. */
  ignoresBackdropPress?: boolean;
  /** Makes the card a sheet of the screen's width, which reaches from here to the lower edge. */
  sheetTop?: number | `${number}%`;
  /** Stays in view below what scrolls. */
  footer?: ReactNode;
  /** What a screen reader calls the window, unless its title says it. */
  accessibilityLabel?: string;
}

/** For `memo`: of a closed overlay there is nothing to draw, whatever changes on the page that holds it. */
export const areBothHidden = (
  former: Partial<OverlayProps>,
  next: Partial<OverlayProps>,
): boolean => !former.visible && !next.visible;

interface OverlayFrameProps extends OverlayProps {
  title?: ReactNode;
  closeButtonColor: ColorKey;
  /** Android's back button, the browser's, or Escape. */
  onBack: () => void;
  /** The card stands at the bottom instead of in the middle. */
  isAtBottom?: boolean;
  /** The colour between the page below and the card. */
  backdropColor?: string;
  /** Lets the card grow from nothing, and shrink again once it is false. */
  isExpanded?: boolean;
  /** Names the page below on a band along the screen's upper edge, which has the cross then. */
  topBarTitle?: string;
}

/** Lets the card come to its place, free of the device's edges. */
const OverlayPosition = ({
  isAtBottom,
  sheetTop,
  isExpanded,
  children,
}: Pick<OverlayFrameProps, 'isAtBottom' | 'sheetTop' | 'isExpanded' | 'children'>) => {
  const { top, bottom } = useSafeAreaInsets();
  const edges =
    sheetTop === undefined
      ? { paddingTop: 24 + top, paddingBottom: (isAtBottom ? 16 : 24) + bottom }
      : { top: sheetTop };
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

const OverlayTopBar = ({ title, cross }: { title: string; cross: ReactNode }) => {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.band, { minHeight: top + TOP_BAR_HEIGHT, paddingTop: top }]}>
      <Text variant="title" tone="inverse" center maxFontSizeMultiplier={1.3}>
        {title}
      </Text>
      {cross}
    </View>
  );
};

/** A dimmed window over everything, with a card that rises into it. */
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
  const isSheet = sheetTop !== undefined;
  const cross = showClose && (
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
          style={[styles.ground, { backgroundColor: backdropColor }]}
        />
      </TransitionView>
      {topBarTitle !== undefined && <OverlayTopBar title={topBarTitle} cross={cross} />}
      <OverlayPosition {...{ isAtBottom, sheetTop, isExpanded }}>
        <Card
          padding={0}
          style={[
            styles.card,
            isSheet && styles.sheet,
            isSheet && { ...SQUARE, paddingBottom: bottom },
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
          {topBarTitle === undefined && cross}
        </Card>
      </OverlayPosition>
    </ModalWindow>
  );
};

/** Of a sheet, at the screen's lower edge. In a browser a style sheet would lose against the card's own corners. */
const SQUARE = { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 };

const EDGE = 5 * metrics.scaleCoefficient;

const styles = StyleSheet.create({
  ground: { flex: 1 },
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    // A press beside the card reaches the ground.
    pointerEvents: 'box-none',
  },
  sheetLayer: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  sheet: { flex: 1, marginHorizontal: 0 },
  fill: { flex: 1 },
  filled: { flexGrow: 1 },
  layerAtBottom: { justifyContent: 'flex-end' },
  card: { alignSelf: 'stretch', maxHeight: '100%', marginHorizontal: 10, overflow: 'hidden' },
  content: { flexGrow: 0 },
  close: { position: 'absolute', top: EDGE, right: EDGE, zIndex: 99 },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    justifyContent: 'center',
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  // Where the page below has its own.
  bandClose: { position: 'absolute', right: 0, bottom: 0, height: TOP_BAR_HEIGHT },
});
