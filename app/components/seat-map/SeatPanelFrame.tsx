/*
 * Draws the surface that slides in with a panel's content: an optional arrow on top and a
 * scrolling body that reaches the lower screen edge. It has no closed state: while it is mounted,
 * back navigation calls `onClose`, and the parent closes the panel by no longer rendering it.
 * `usePanelFocus` gets the subject and returns the ref that is attached to the body.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TransitionView } from '#/components/page/motion/TransitionView';
import { type ColorKey, colors, metrics } from '#/config/theme';
import { useBackToClose } from '#/platform/navigation';

import { usePanelFocus } from './usePanelFocus';

interface Props {
  /**
   * Names the group for screen readers; it isn't shown as text.
   */
  label: string;
  subject: string;
  /**
   * Without a value, or with 0, there is no arrow.
   */
  seatCenterX?: number | null;
  background?: ColorKey;
  /**
   * Falls back to `background`, so that arrow and panel look like one shape. Set it when the top
   * of the content has another color.
   */
  arrow?: ColorKey;
  onClose: () => void;
  children: ReactNode;
}

/**
 * Height of the arrow and half of its width.
 */
const ARROW_SIZE = 12;

export const SeatPanelFrame = (props: Props) => {
  const {
    label,
    subject,
    seatCenterX,
    background = 'WHITE',
    arrow = background,
    onClose,
    children,
  } = props;
  const { bottom } = useSafeAreaInsets();
  // Registered with a fixed `true`, since the frame exists only while the panel is open.
  useBackToClose(true, onClose);
  const panel = usePanelFocus(subject);
  // The arrow is 24 points wide, so a seat centered at 100 gives `left` 88 and puts the tip at
  // 100. `tabIndex` -1 lets code focus the body without making it a Tab stop, and `accessible`
  // false keeps the children separately reachable. With a bottom inset of 34, the body moves 34
  // points down and its content gets 34 more points of padding, so the last line stays above the
  // inset.
  return (
    <TransitionView
      from={{ opacity: 0, translateY: 24 }}
      to={{ opacity: 1 }}
      duration={200}
      style={styles.container}
    >
      {seatCenterX ? (
        <View
          style={[
            styles.arrow,
            { left: seatCenterX - ARROW_SIZE, borderBottomColor: colors[arrow] },
          ]}
        />
      ) : null}
      <View
        ref={panel as Ref<View>}
        tabIndex={-1}
        role="group"
        accessible={false}
        aria-label={label}
        style={[
          styles.panel,
          // Extends the panel to the lower edge of the screen, over the safe area that the page
          // leaves free.
          { backgroundColor: colors[background], marginBottom: -bottom },
        ]}
      >
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: metrics.padding + bottom }]}
        >
          {children}
        </ScrollView>
      </View>
    </TransitionView>
  );
};

/**
 * The arrow is an empty box whose side borders are transparent; only the bottom border, colored in
 * the component, is visible as a triangle.
 */
const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    top: -ARROW_SIZE,
    width: 0,
    height: 0,
    borderWidth: ARROW_SIZE,
    borderTopWidth: 0,
    borderColor: colors.TRANSPARENT,
    zIndex: 1,
  },
  // With large text on a small phone, the panel shrinks to the available height, and its content
  // scrolls.
  container: { flexShrink: 1 },
  panel: {
    flexShrink: 1,
    outlineWidth: 0,
    boxShadow: '0 -2px 12px rgba(12, 31, 63, 0.16)',
  },
  content: { gap: 12, padding: metrics.padding },
});
