import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Touchable from '#/components/controls/touchable/Touchable';
import { getAnimationDuration } from '#/components/page/motion';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { focusOn, hasFocusLeft } from '#/platform/focus';
import { Gradient } from '#/platform/gradient';

const FADE_IN_DURATION_MS = 500;
const FADE_OUT_DURATION_MS = 300;

const noop = (): void => undefined;

interface Props {
  title: string;
  content: string;
  totalSteps?: number;
  currentStep?: number;
  style?: ViewStyle;
  pointerOffset?: number;
  onNextPress?: () => void;
  onPreviousPress?: () => void;
  onClosePress?: () => void;
  onFinishPress?: () => void;
}

/** Points up at the content that it explains, and fades out before a callback is called. */
export const OnboardingBubblePrompt = ({
  title,
  content,
  totalSteps = 2,
  currentStep = 1,
  style,
  pointerOffset,
  onNextPress = noop,
  onPreviousPress = noop,
  onClosePress = noop,
  onFinishPress = noop,
}: Props) => {
  const t = useTranslations();
  const [isFadingOut, setIsFadingOut] = useState(false);
  const fadeOutTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(fadeOutTimer.current), []);
  const bubble = useRef<View>(null);
  // Otherwise the keyboard would reach the bubble last, as it is rendered after the page.
  useEffect(() => focusOn(bubble.current), []);
  const fadeOutThen = (callback: () => void) => () => {
    if (isFadingOut) return;
    setIsFadingOut(true);
    fadeOutTimer.current = setTimeout(callback, getAnimationDuration(FADE_OUT_DURATION_MS));
  };
  // When the keyboard focus leaves the bubble, it would be hidden behind it.
  const closeOnBlur = (event: unknown) => hasFocusLeft(event) && fadeOutThen(onClosePress)();
  const isLast = currentStep >= totalSteps;
  return (
    <TransitionView
      from={{ opacity: 0 }}
      to={{ opacity: isFadingOut ? 0 : 1 }}
      duration={isFadingOut ? FADE_OUT_DURATION_MS : FADE_IN_DURATION_MS}
      style={style}
    >
      <View ref={bubble} role="group" aria-label={title} onBlur={closeOnBlur}>
        <View
          style={[
            styles.pointer,
            pointerOffset !== undefined && {
              alignSelf: 'flex-start',
              marginLeft: pointerOffset - POINTER_HALF_WIDTH,
            },
          ]}
        />
        <Gradient
          colors={[colors.QV_DARK_BLUE, colors.QV_MEDIUM_BLUE]}
          to="right"
          style={styles.body}
        >
          <View style={styles.header}>
            <Text variant="title" size={18} tone="inverse" style={styles.title}>
              {title}
            </Text>
            <ButtonIcon
              icon="CROSS"
              fontSize={15}
              lineHeight={15}
              accessibilityLabel={t('NATIVE_BUTTON_CLOSE')}
              onPress={fadeOutThen(onClosePress)}
            />
          </View>
          <Text tone="inverse">{content}</Text>
          <View style={styles.footer}>
            <Text variant="caption" tone="inverse" style={styles.counter}>
              {totalSteps === 1 ? '' : `${currentStep} | ${totalSteps}`}
            </Text>
            {currentStep !== 1 && (
              <Touchable onPress={fadeOutThen(onPreviousPress)} style={styles.control}>
                <Text tone="inverse">{t('NATIVE_MY_PROFILE_ONBOARDING_PREVIOUS_CTA')}</Text>
              </Touchable>
            )}
            <Touchable
              onPress={fadeOutThen(isLast ? onFinishPress : onNextPress)}
              style={styles.control}
            >
              <Text variant="strong" tone="inverse">
                {t(
                  isLast
                    ? 'NATIVE_MY_PROFILE_ONBOARDING_FINISH_CTA'
                    : 'NATIVE_MY_PROFILE_ONBOARDING_NEXT_CTA',
                )}
              </Text>
            </Touchable>
          </View>
        </Gradient>
      </View>
    </TransitionView>
  );
};

const scaled = metrics.getScaledRoundedValue;
const POINTER_HEIGHT = scaled(12);
const POINTER_HALF_WIDTH = scaled(10);

export const getBubbleStyle = (top: number): ViewStyle => ({
  position: 'absolute',
  top,
  left: 0,
  right: 0,
  marginHorizontal: scaled(20),
});

const styles = StyleSheet.create({
  pointer: {
    alignSelf: 'center',
    width: 0,
    height: 0,
    borderStyle: 'solid',
    borderLeftWidth: POINTER_HALF_WIDTH,
    borderRightWidth: POINTER_HALF_WIDTH,
    borderBottomWidth: POINTER_HEIGHT,
    borderLeftColor: colors.TRANSPARENT,
    borderRightColor: colors.TRANSPARENT,
    borderBottomColor: colors.QV_DARK_BLUE,
  },
  body: {
    gap: scaled(6),
    minHeight: scaled(148),
    paddingTop: scaled(16),
    paddingHorizontal: scaled(16),
    paddingBottom: scaled(4),
    borderRadius: scaled(8),
    // In high-contrast mode, gradients disappear, and the page would show through.
    backgroundColor: colors.QV_DARK_BLUE,
  },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  title: { flex: 1 },
  footer: { flexDirection: 'row', alignItems: 'center', marginTop: 'auto', gap: 24 },
  counter: { flex: 1 },
  control: { justifyContent: 'center', minHeight: 44 },
});
