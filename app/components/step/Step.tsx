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
  /** Of `useStep` or `useBookingStep`. */
  step: AnyStepControl;
  /** Which step of check-in this is, from 1. It opens the way back to the others. */
  checkInStep?: number;
  /** The first step has come to the papers, and says so. */
  isAboutDocuments?: boolean;
  /** Shrinks while the content scrolls. */
  head?: CollapsingHeader;
  /** Stands still above the content, such as `<StepTotals />`. */
  header?: ReactNode;
  /** Usually a `<StepFooter />`. */
  footer?: ReactNode;
  title?: string;
  /** For a step that scrolls by itself to something. */
  scrollRef?: RefObject<ScrollView | null>;
  /** What the content waits for, from `useLoad`. While it is not there, neither header nor footer show. */
  load?: LoadState<Data>;
  isLoading?: boolean;
  /** People can go on without what is loading: once that takes long, the footer shows already. */
  isLoadOptional?: boolean;
  /** A content that scrolls by itself stands without the frame's own scrolling and margins. */
  scrollable?: boolean;
  /** With `load`, a function of what was loaded. */
  children?: ReactNode | ((data: Data) => ReactNode);
}

/** The way on without what is still loading. */
const SlowLoadFallback = ({ children }: { children: ReactNode }) => {
  const t = useTranslations();
  if (!useHasElapsed(OPTIONAL_REQUEST_TIMEOUT_MS)) return null;
  return (
    <>
      <View style={styles.slow}>
        <Text tone="quiet" center>
          {t('NATIVE_STEP_SLOW')}
        </Text>
      </View>
      {children}
    </>
  );
};

/** A booking waits with a piece of advice for each of its steps. */
const tipIndexByStep = { 2: 1, 3: 2, 4: 3, 5: 4, 6: 5 } as const;

/** The frame of every step of check-in, manage booking and booking. A step brings only what is its own. */
export const Step = <Data,>(props: Props<Data>) => {
  const { step, checkInStep, title, load, isLoading = false, scrollable = true, children } = props;
  const t = useTranslations();
  useScreenName(title);
  const isReady = !isLoading && (!load || load.data !== undefined);
  const draw = (data: Data) => (typeof children === 'function' ? children(data) : children);
  const isMovable = isReady && scrollable;
  const isGone = Boolean(load?.failure) && step.missing !== undefined;
  const [isLeaving, setIsLeaving] = useState(false);
  const confirmExit = () => setIsLeaving(true);
  const stay = () => setIsLeaving(false);
  // Who has come to the next step meanwhile is asked no more.
  useVisibleEffect(() => stay);
  const wait = step.stepNumber && (
    <TipsLoadingIndicator index={tipIndexByStep[step.stepNumber]} onFlowExit={confirmExit} />
  );
  const drawContent = () => {
    if (isLoading) return wait ?? <LoadingIndicator />;
    if (isGone) return <StepUnavailable step={step} />;
    if (!load) return draw(undefined as Data);
    return (
      <AsyncContent load={load} skeleton={wait}>
        {draw}
      </AsyncContent>
    );
  };

  const isBooking = step.stepNumber !== undefined && !step.isOpenedFromCart;
  // Two of them wait so while they are saved, too.
  const savingAdvice = isBooking && (step.stepNumber === 3 ? 2 : step.stepNumber === 4 && 4);
  const hasSteps = checkInStep !== undefined && !isPostBookingFlow(step.props.flowObject);
  const steps = hasSteps && !step.stepNumber && (
    <StepProgress step={step} checkInStep={checkInStep} isAboutDocuments={props.isAboutDocuments} />
  );

  return (
    <>
      <FreezeWhenCovered>
        <StepContext value={step}>
          <Page
            background={isReady ? 'grey' : 'white'}
            head={isReady ? props.head : props.head && { ...props.head, overlap: 0 }}
            subheader={props.head && steps ? { height: SUBHEADER_HEIGHT, view: steps } : undefined}
            scrollRef={props.scrollRef}
            header={
              <>
                {!props.head && steps}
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
            overlay={!savingAdvice && <SavingOverlay />}
            padded={isMovable}
            scrollable={isMovable}
          >
            <View style={isMovable ? styles.scrolled : styles.whole}>
              {title && isReady && (
                // The bar of a booking has the route in place of a title.
                <Text variant="heading" level={step.stepNumber ? 1 : 2}>
                  {title}
                </Text>
              )}
              {drawContent()}
            </View>
          </Page>
          {savingAdvice && (
            <SavingTipsOverlay step={step} index={savingAdvice} confirmExit={confirmExit} />
          )}
          {step.stepNumber && (
            <BookingExitModal visible={isLeaving} onCancelExit={stay} onExit={step.exitFlow} />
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
