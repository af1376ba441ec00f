import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayWarning } from '#/components/overlays/overlay-warning';
import { LoadingIndicator } from '#/components/page/loading-indicator';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

import { StepContext } from './StepContext';
import { StepProgress } from './StepProgress';
import type { StepControl } from './useStep';

interface Props {
  /** Of `useStep`. */
  step: StepControl;
  /** Which step of check-in this is, from 1. It opens the way back to the others. */
  progress?: number;
  /** Stands still between the progress and the content, such as `<StepTotals />`. */
  header?: ReactNode;
  /** Usually a `<StepFooter />`. */
  footer?: ReactNode;
  title?: string;
  isLoading?: boolean;
  /** The content could not be had: offers another try. */
  onRetry?: () => unknown;
  /** A content that scrolls by itself stands without the frame's own scrolling and margins. */
  scrolls?: boolean;
  children?: ReactNode;
}

const Failed = ({ onRetry }: { onRetry: () => unknown }) => (
  <View style={styles.failed}>
    <Text style={styles.title} role="heading" aria-level={2}>
      {TranslateManager.get('NATIVE_SCREEN_FAILURE_TITLE')}
    </Text>
    <Text style={styles.text}>{TranslateManager.get('NATIVE_SCREEN_FAILURE_TEXT')}</Text>
    <ButtonGeneral onPress={onRetry}>{TranslateManager.get('NATIVE_A11Y_TRY_AGAIN')}</ButtonGeneral>
  </View>
);

/** The frame of every step of check-in, manage booking and booking. A step brings only what is its own. */
export const Step = (props: Props) => {
  const { step, progress, header, footer, title, isLoading = false, onRetry, children } = props;
  const isWaiting = isLoading || onRetry !== undefined;
  const content = (
    <>
      {title && (
        <Text style={styles.title} role="heading" aria-level={2}>
          {title}
        </Text>
      )}
      {children}
    </>
  );

  return (
    <StepContext value={step}>
      <View style={styles.ground}>
        {progress !== undefined && <StepProgress progress={progress} />}
        {!isWaiting && header}
        <View style={styles.content}>
          {isLoading && <LoadingIndicator />}
          {!isLoading && onRetry && <Failed onRetry={onRetry} />}
          {!isWaiting &&
            (props.scrolls === false ? (
              content
            ) : (
              <ScrollView contentContainerStyle={styles.scrolled}>{content}</ScrollView>
            ))}
          {step.isBusy && <View aria-busy style={styles.veil} />}
        </View>
        {!isWaiting && footer}
        <OverlayWarning
          visible={step.hasLostSeat}
          title={TranslateManager.get('NATIVE_SEATS_WARNING_NOT_AVAILABLE')}
          buttonRed={TranslateManager.get('NATIVE_SEATS_WARNING_NOT_AVAILABLE_CTA')}
          actionRedButton={step.forgetLostSeat}
        />
      </View>
    </StepContext>
  );
};

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.GREY_BACKGROUND },
  content: { flex: 1 },
  scrolled: { padding: metrics.padding, gap: metrics.padding },
  title: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontSize: metrics.fontXLarge,
  },
  text: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
    textAlign: 'center',
  },
  failed: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 16, padding: 24 },
  // Nothing can be changed while the airline has the cart.
  veil: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: colors.WHITE,
    opacity: 0.6,
  },
});
