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
  message?: string;
  color?: 'QV_LIGHT_BLUE' | 'QV_GREEN' | 'QV_PURPLE' | 'QV_ORANGE' | 'QV_RED' | 'BLACK';
  icon?: GlyphName | ReactElement;
  /** Called once the banner has disappeared. The parent must then remove it. */
  onPress?: () => unknown;
  onAlertPress?: () => unknown;
  /** Closes the banner after five seconds, or after this many milliseconds. */
  removeAfter?: boolean | number;
  showClose?: boolean;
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
  const [isClosing, setIsClosing] = useState(false);
  const handleClosed = useStableCallback(() => onPress?.());

  useEffect(() => {
    if (!removeAfter) return undefined;
    const timer = setTimeout(
      () => setIsClosing(true),
      removeAfter === true ? VISIBLE_MS : removeAfter,
    );
    return () => clearTimeout(timer);
  }, [removeAfter]);

  useEffect(() => {
    if (!isClosing) return undefined;
    const timer = setTimeout(handleClosed, getAnimationDuration(SLIDE_DURATION_MS));
    return () => clearTimeout(timer);
  }, [isClosing, handleClosed]);

  return (
    <TransitionView
      from={hidden}
      to={isClosing ? hidden : positions.shown}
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
            <ButtonIcon
              icon="CROSS"
              fontSize={14}
              lineHeight={24}
              onPress={() => setIsClosing(true)}
            />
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
