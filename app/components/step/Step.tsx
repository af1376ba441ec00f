import { type ReactNode, type RefObject, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { BookingBar, BookingExitModal } from '#/components/booking/BookingBar';
import { BookingExpirationHandling } from '#/components/booking/BookingExpirationHandling';
import { TipsLoadingIndicator } from '#/components/booking/TipsLoadingIndicator';
import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { AsyncContent } from '#/components/page/AsyncContent';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Page } from '#/components/page/Page';
import type { CollapsingHeader } from '#/components/page/CollapsingHeader';
import type { LoadState } from '#/components/page/useLoad';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import { useScreenName } from '#/components/page/useScreenName';
import { FreezeWhenCovered } from '#/components/page/FreezeWhenCovered';
import { Text, useTranslations } from '#/components/text';
import { isPostBookingFlow } from '#/config/flowTypes';
import { useVisibleEffect } from '#/platform/navigation';
import { OPTIONAL_REQUEST_TIMEOUT_MS } from '#/store/tryWithTimeout';

import { SUBHEADER_HEIGHT } from './check-in-breadcrumb';
import { StepUnavailable } from './StepUnavailable';
import { ProfileNotice } from './ProfileNotice';
import { SavingTipsOverlay } from './SavingTipsOverlay';
import { SavingOverlay } from './SavingOverlay';
import { type AnyStepControl, StepContext } from './StepContext';
import { StepProgress } from './StepProgress';

interface Props<Data> {
  step: AnyStepControl;
  /**
   * Number of the check-in step, from 1. Shows the list of steps, which leads back to earlier ones.
   */
  checkInStep?: number;
  /**
   * True on the screens of the first step that are about travel documents. It changes the title of
   * the step.
   */
  isAboutDocuments?: boolean;
  collapsingHeader?: CollapsingHeader;
  header?: ReactNode;
  footer?: ReactNode;
  title?: string;
  scrollRef?: RefObject<ScrollView | null>;
  /** The result of `useLoad`. Header and footer are hidden until its data is there. */
  load?: LoadState<Data>;
  isLoading?: boolean;
  /**
   * The user can continue without the data: if loading takes long, the footer appears before it has
   * finished.
   */
  isLoadOptional?: boolean;
  /** Set it to false for content that scrolls by itself. It then has no margins either. */
  scrollable?: boolean;
  children?: ReactNode | ((data: Data) => ReactNode);
}

const SlowLoadFallback = ({ children }: { children: ReactNode }) => {
  const t = useTranslations();
  if (!useHasElapsed(OPTIONAL_REQUEST_TIMEOUT_MS)) return null;
  return (
    <>
      <View style={styles.slow}>
        <Text tone="secondary" center>
          {t('NATIVE_STEP_SLOW')}
        </Text>
      </View>
      {children}
    </>
  );
};

const tipIndexByStep = { 2: 1, 3: 2, 4: 3, 5: 4, 6: 5 } as const;

export const Step = <Data,>(props: Props<Data>) => {
  const { step, checkInStep, title, load, isLoading = false, scrollable = true, children } = props;
  const t = useTranslations();
  useScreenName(title);
  const isReady = !isLoading && (!load || load.data !== undefined);
  const renderChildren = (data: Data) =>
    typeof children === 'function' ? children(data) : children;
  const canScroll = isReady && scrollable;
  const isUnavailable = Boolean(load?.failure) && step.missing !== undefined;
  const [isExitModalOpen, setExitModalOpen] = useState(false);
  const confirmExit = () => setExitModalOpen(true);
  const cancelExit = () => setExitModalOpen(false);
  // Close the exit modal when the next step opens over it.
  useVisibleEffect(() => cancelExit);
  const loadingTip = step.stepNumber && (
    <TipsLoadingIndicator index={tipIndexByStep[step.stepNumber]} onFlowExit={confirmExit} />
  );
  const renderContent = () => {
    if (isLoading) return loadingTip ?? <LoadingIndicator />;
    if (isUnavailable) return <StepUnavailable step={step} />;
    if (!load) return renderChildren(undefined as Data);
    return (
      <AsyncContent load={load} skeleton={loadingTip}>
        {renderChildren}
      </AsyncContent>
    );
  };

  const isBooking = step.stepNumber !== undefined && !step.isOpenedFromCart;
  // The steps 3 and 4 also show a travel tip while they are being saved.
  const savingTipIndex = isBooking && (step.stepNumber === 3 ? 2 : step.stepNumber === 4 && 4);
  const hasProgress = checkInStep !== undefined && !isPostBookingFlow(step.props.flowObject);
  const progress = hasProgress && !step.stepNumber && (
    <StepProgress step={step} checkInStep={checkInStep} isAboutDocuments={props.isAboutDocuments} />
  );

  return (
    <>
      <FreezeWhenCovered>
        <StepContext value={step}>
          <Page
            background={isReady ? 'grey' : 'white'}
            collapsingHeader={
              isReady
                ? props.collapsingHeader
                : props.collapsingHeader && { ...props.collapsingHeader, overlap: 0 }
            }
            subheader={
              props.collapsingHeader && progress
                ? { height: SUBHEADER_HEIGHT, view: progress }
                : undefined
            }
            scrollRef={props.scrollRef}
            header={
              <>
                {!props.collapsingHeader && progress}
                {isReady && props.header}
                <ProfileNotice />
                {isBooking && step.name !== undefined && (
                  <BookingBar
                    screenName={step.name}
                    confirmExit={confirmExit}
                    goBackToSearch={step.goBackToSearch}
                  />
                )}
              </>
            }
            footer={
              isReady
                ? props.footer
                : props.isLoadOptional && <SlowLoadFallback>{props.footer}</SlowLoadFallback>
            }
            overlay={!savingTipIndex && <SavingOverlay />}
            padded={canScroll}
            scrollable={canScroll}
          >
            <View style={canScroll ? styles.scrolled : styles.whole}>
              {title && isReady && (
                // The top bar of a booking shows the route instead of a title, so this is the main
                // heading.
                <Text variant="heading" level={step.stepNumber ? 1 : 2}>
                  {title}
                </Text>
              )}
              {renderContent()}
            </View>
          </Page>
          {savingTipIndex && (
            <SavingTipsOverlay step={step} index={savingTipIndex} confirmExit={confirmExit} />
          )}
          {step.stepNumber && (
            <BookingExitModal
              visible={isExitModalOpen}
              onCancelExit={cancelExit}
              onExit={step.exitFlow}
            />
          )}
          <OverlayWarning
            visible={step.lostSeats !== undefined}
            title={t('NATIVE_SEATS_WARNING_NOT_AVAILABLE')}
            description={step.lostSeats?.join(', ')}
            buttonRed={t('NATIVE_SEATS_WARNING_NOT_AVAILABLE_CTA')}
            actionRedButton={step.dismissLostSeats}
          />
        </StepContext>
      </FreezeWhenCovered>
      {isBooking && (
        <BookingExpirationHandling
          repeatSearch={step.repeatSearch}
          showsPrices={step.stepNumber === 2}
          abort={step.exitFlow}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  scrolled: { gap: 16 },
  whole: { flex: 1 },
  slow: { padding: 12 },
});
