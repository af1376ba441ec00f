import { type ReactElement, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { getAnimationDuration } from '#/components/page/motion';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { useStableCallback } from '#/components/page/useStableCallback';
import { LiveRegion, Text } from '#/components/text';
import { colors, type GlyphName } from '#/config/theme';

interface AlertNotificationProps {
  title: string;
  subTitle?: string;
  /** Says more, below both titles. */
  message?: string;
  /** Its texts are white. */
  color?: 'QV_LIGHT_BLUE' | 'QV_GREEN' | 'QV_PURPLE' | 'QV_ORANGE' | 'QV_RED' | 'BLACK';
  /** A glyph is drawn in white. */
  icon?: GlyphName | ReactElement;
  /** Called when the banner has gone: its owner takes it away for good. */
  onPress?: () => unknown;
  /** What a press on the banner itself opens. The banner stays. */
  onAlertPress?: () => unknown;
  /** It goes by itself after five seconds, or after so many milliseconds. */
  removeAfter?: boolean | number;
  /** Without it the banner only goes by itself. */
  showClose?: boolean;
  /** It rises from the lower edge of its place. */
  slidesUp?: boolean;
  style?: StyleProp<ViewStyle>;
}

const VISIBLE_MS = 5000;
const SLIDE_DURATION_MS = 400;

const positions = {
  shown: { opacity: 1, translateY: 0 },
  above: { opacity: 0, translateY: -40 },
  below: { opacity: 0, translateY: 40 },
};

/** A coloured banner that slides in. */
export const AlertNotification = ({
  title,
  subTitle,
  message,
  color = 'QV_LIGHT_BLUE',
  icon,
  onPress,
  onAlertPress,
  removeAfter = false,
  slidesUp = false,
  showClose = true,
  style,
}: AlertNotificationProps) => {
  const hidden = slidesUp ? positions.below : positions.above;
  const [isGoing, setGoing] = useState(false);
  const end = useStableCallback(() => onPress?.());

  useEffect(() => {
    if (!removeAfter) return undefined;
    const timer = setTimeout(() => setGoing(true), removeAfter === true ? VISIBLE_MS : removeAfter);
    return () => clearTimeout(timer);
  }, [removeAfter]);

  useEffect(() => {
    if (!isGoing) return undefined;
    const timer = setTimeout(end, getAnimationDuration(SLIDE_DURATION_MS));
    return () => clearTimeout(timer);
  }, [isGoing, end]);

  return (
    <TransitionView
      from={hidden}
      to={isGoing ? hidden : positions.shown}
      duration={SLIDE_DURATION_MS}
      style={style}
    >
      <LiveRegion
        role="alert"
        message={[title, subTitle, message].filter(Boolean).join('. ')}
        style={[styles.banner, { backgroundColor: colors[color] }]}
      >
        <Touchable onPress={onAlertPress} style={styles.body}>
          {typeof icon === 'string' ? (
            <Icon name={icon} size={28} lineHeight={30} color="WHITE" />
          ) : (
            icon
          )}
          <View style={styles.texts}>
            <Text variant="strong" tone="inverse">
              {title}
            </Text>
            {subTitle ? (
              <Text variant="caption" tone="inverse">
                {subTitle}
              </Text>
            ) : null}
            {message ? <Text tone="inverse">{message}</Text> : null}
          </View>
        </Touchable>
        {showClose && (
          <View style={styles.end}>
            <ButtonIcon icon="CROSS" fontSize={14} lineHeight={24} onPress={() => setGoing(true)} />
          </View>
        )}
      </LiveRegion>
    </TransitionView>
  );
};

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 40 },
  texts: { flex: 1 },
  end: { borderLeftWidth: 1, borderLeftColor: colors.WHITE_30_ALPHA },
});
