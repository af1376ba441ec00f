import { type ReactElement, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ButtonIcon } from '#/components/controls/button-icon';
import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { motionTime } from '#/components/page/motion';
import { Moving } from '#/components/page/motion/Moving';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Announced, Text } from '#/components/text';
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
  hasCross?: boolean;
  /** It rises from the lower edge of its place. */
  rises?: boolean;
  style?: StyleProp<ViewStyle>;
}

const SHOWN_TIME = 5000;
const SLIDE_TIME = 400;

const place = {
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
  rises = false,
  hasCross = true,
  style,
}: AlertNotificationProps) => {
  const hidden = rises ? place.below : place.above;
  const [isGoing, setGoing] = useState(false);
  const end = useStableCallback(() => onPress?.());

  useEffect(() => {
    if (!removeAfter) return undefined;
    const timer = setTimeout(() => setGoing(true), removeAfter === true ? SHOWN_TIME : removeAfter);
    return () => clearTimeout(timer);
  }, [removeAfter]);

  useEffect(() => {
    if (!isGoing) return undefined;
    const timer = setTimeout(end, motionTime(SLIDE_TIME));
    return () => clearTimeout(timer);
  }, [isGoing, end]);

  return (
    <Moving from={hidden} to={isGoing ? hidden : place.shown} duration={SLIDE_TIME} style={style}>
      <Announced
        role="alert"
        words={[title, subTitle, message].filter(Boolean).join('. ')}
        style={[styles.banner, { backgroundColor: colors[color] }]}
      >
        <Touchable onPress={onAlertPress} style={styles.body}>
          {typeof icon === 'string' ? (
            <Icon name={icon} size={28} lineHeight={30} color="WHITE" />
          ) : (
            icon
          )}
          <View style={styles.texts}>
            <Text variant="strong" tone="light">
              {title}
            </Text>
            {subTitle ? (
              <Text variant="caption" tone="light">
                {subTitle}
              </Text>
            ) : null}
            {message ? <Text tone="light">{message}</Text> : null}
          </View>
        </Touchable>
        {hasCross && (
          <View style={styles.end}>
            <ButtonIcon icon="CROSS" fontSize={14} lineHeight={24} onPress={() => setGoing(true)} />
          </View>
        )}
      </Announced>
    </Moving>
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
