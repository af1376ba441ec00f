import { memo } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { LiveRegion, Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

export const BottomMessagePositions = {
  ABSOLUTE_TOP: 'absoluteTop',
  ABSOLUTE_BOTTOM: 'absoluteBottom',
  ABSOLUTE_BOTTOM_WITH_NAV_BAR: 'absoluteBottomWithNavBar',
} as const;

interface Props {
  show?: boolean;
  position?: (typeof BottomMessagePositions)[keyof typeof BottomMessagePositions];
  message: string;
}

const BottomMessageView = ({
  show = false,
  position = BottomMessagePositions.ABSOLUTE_BOTTOM_WITH_NAV_BAR,
  message,
}: Props) =>
  show ? (
    <LiveRegion role="alert" message={message} style={[styles.strip, styles[position]]}>
      <Text tone="inverse" center>
        {message}
      </Text>
    </LiveRegion>
  ) : null;

export const BottomMessage = memo(BottomMessageView);

const { scale } = metrics;

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 999,
    paddingHorizontal: scale(10),
    paddingVertical: scale(5),
    backgroundColor: colors.QV_YELLOW_DARK,
  },
  absoluteTop: { top: 0 },
  absoluteBottom: { bottom: 0 },
  absoluteBottomWithNavBar: { bottom: Platform.OS === 'android' ? 20 : 0 },
});
