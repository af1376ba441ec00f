import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TransitionView } from '#/components/page/motion/TransitionView';
import { type ColorKey, colors, metrics } from '#/config/theme';
import { useBackToClose } from '#/platform/navigation';

import { usePanelFocus } from './usePanelFocus';

interface Props {
  /** What the panel tells about, as a screen reader says it. */
  label: string;
  /** The code of the seat, or of the part of the cabin. */
  subject: string;
  /** The middle of the seat, from the left of the window: the panel points at it. */
  seatCenterX?: number | null;
  background?: ColorKey;
  arrow?: ColorKey;
  onClose: () => void;
  children: ReactNode;
}

const ARROW = 12;

/** Tells about something pressed on the map, in place of the bar at the lower edge of the screen. */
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
  useBackToClose(true, onClose);
  const panel = usePanelFocus(subject);
  return (
    <TransitionView
      from={{ opacity: 0, translateY: 24 }}
      to={{ opacity: 1 }}
      duration={200}
      style={styles.place}
    >
      {seatCenterX ? (
        <View
          style={[styles.arrow, { left: seatCenterX - ARROW, borderBottomColor: colors[arrow] }]}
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
          // To the very edge of the phone, where the page leaves room.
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

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    top: -ARROW,
    width: 0,
    height: 0,
    borderWidth: ARROW,
    borderTopWidth: 0,
    borderColor: colors.TRANSPARENT,
    zIndex: 1,
  },
  // In large letters it takes the room that a small phone has, and scrolls there.
  place: { flexShrink: 1 },
  panel: {
    flexShrink: 1,
    outlineWidth: 0,
    boxShadow: '0 -2px 12px rgba(12, 31, 63, 0.16)',
  },
  content: { gap: 12, padding: metrics.padding },
});
