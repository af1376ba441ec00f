import { type ReactNode, type RefObject, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { BookingBar, BookingExitModal } from '#/components/booking/BookingBar';
import { BookingExpirationHandling } from '#/components/booking/BookingExpirationHandling';
import { TipsLoadingIndicator } from '#/components/booking/TipsLoadingIndicator';
import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { Loaded } from '#/components/page/Loaded';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Page } from '#/components/page/Page';
import type { PageHead } from '#/components/page/PageHead';
import type { Load } from '#/components/page/useLoad';
import { useIsLong } from '#/components/page/useIsLong';
import { useScreenName } from '#/components/page/useScreenName';
import { WhileSeen } from '#/components/page/WhileSeen';
import { Text, useTexts } from '#/components/text';
import { isAfterBooking } from '#/config/flowTypes';
import { useWhileSeen } from '#/platform/navigation';
import { LONGEST_WAIT_FOR_OPTIONAL } from '#/store/ifInTime';

import { SUBHEADER_HEIGHT } from './check-in-breadcrumb';
import { Gone } from './Gone';
import { ProfileNotice } from './ProfileNotice';
import { SavingAdvice } from './SavingAdvice';
import { SavingLayer } from './SavingLayer';
import { type AnyStepControl, StepContext } from './StepContext';
import { StepProgress } from './StepProgress';

interface Props<Data> {
  /** Of `useStep` or `useBookingStep`. */
  step: AnyStepControl;
  /** Which step of check-in this is, from 1. It opens the way back to the others. */
  progress?: number;
  /** The first step has come to the papers, and says so. */
  isAboutPapers?: boolean;
  /** Shrinks while the content scrolls. */
  head?: PageHead;
  /** Stands still above the content, such as `<StepTotals />`. */
  header?: ReactNode;
  /** Usually a `<StepFooter />`. */
  footer?: ReactNode;
  title?: string;
  /** For a step that scrolls by itself to something. */
  scroller?: RefObject<ScrollView | null>;
  /** What the content waits for, from `useLoad`. While it is not there, neither header nor footer show. */
  load?: Load<Data>;
  isLoading?: boolean;
  /** People can go on without what is loading: once that takes long, the footer shows already. */
  isOptional?: boolean;
  /** A content that scrolls by itself stands without the frame's own scrolling and margins. */
  scrolls?: boolean;
  /** With `load`, a function of what was loaded. */
  children?: ReactNode | ((data: Data) => ReactNode);
}

/** The way on without what is still loading. */
const AfterLongWait = ({ children }: { children: ReactNode }) => {
  const t = useTexts();
  if (!useIsLong(LONGEST_WAIT_FOR_OPTIONAL)) return null;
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
const adviceOf = { 2: 1, 3: 2, 4: 3, 5: 4, 6: 5 } as const;

/** The frame of every step of check-in, manage booking and booking. A step brings only what is its own. */
export const Step = <Data,>(props: Props<Data>) => {
  const { step, progress, title, load, isLoading = false, scrolls = true, children } = props;
  const t = useTexts();
  useScreenName(title);
  const isReady = !isLoading && (!load || load.data !== undefined);
  const draw = (data: Data) => (typeof children === 'function' ? children(data) : children);
  const isMovable = isReady && scrolls;
  const isGone = Boolean(load?.failure) && step.missing !== undefined;
  const [isLeaving, setIsLeaving] = useState(false);
  const askToLeave = () => setIsLeaving(true);
  const stay = () => setIsLeaving(false);
  // Who has come to the next step meanwhile is asked no more.
  useWhileSeen(() => stay);
  const wait = step.place && (
    <TipsLoadingIndicator index={adviceOf[step.place]} onFlowExit={askToLeave} />
  );
  const drawContent = () => {
    if (isLoading) return wait ?? <LoadingIndicator />;
    if (isGone) return <Gone step={step} />;
    if (!load) return draw(undefined as Data);
    return (
      <Loaded load={load} shape={wait}>
        {draw}
      </Loaded>
    );
  };

  const isBooking = step.place !== undefined && !step.isAside;
  // Two of them wait so while they are saved, too.
  const savingAdvice = isBooking && (step.place === 3 ? 2 : step.place === 4 && 4);
  const hasSteps = progress !== undefined && !isAfterBooking(step.props.flowObject);
  const steps = hasSteps && !step.place && (
    <StepProgress step={step} progress={progress} isAboutPapers={props.isAboutPapers} />
  );

  return (
    <>
      <WhileSeen>
        <StepContext value={step}>
          <Page
            ground={isReady ? 'grey' : 'white'}
            head={isReady ? props.head : props.head && { ...props.head, overlap: 0 }}
            bar={props.head && steps ? { height: SUBHEADER_HEIGHT, view: steps } : undefined}
            scroller={props.scroller}
            header={
              <>
                {!props.head && steps}
                {isReady && props.header}
                <ProfileNotice />
                {isBooking && step.name !== undefined && (
                  <BookingBar
                    screenName={step.name}
                    askToLeave={askToLeave}
                    toSearch={step.toSearch}
                  />
                )}
              </>
            }
            footer={
              isReady
                ? props.footer
                : props.isOptional && <AfterLongWait>{props.footer}</AfterLongWait>
            }
            cover={!savingAdvice && <SavingLayer />}
            padded={isMovable}
            scrolls={isMovable}
          >
            <View style={isMovable ? styles.scrolled : styles.whole}>
              {title && isReady && (
                // The bar of a booking has the route in place of a title.
                <Text variant="heading" level={step.place ? 1 : 2}>
                  {title}
                </Text>
              )}
              {drawContent()}
            </View>
          </Page>
          {savingAdvice && (
            <SavingAdvice step={step} index={savingAdvice} askToLeave={askToLeave} />
          )}
          {step.place && (
            <BookingExitModal visible={isLeaving} onCancelExit={stay} onExit={step.leave} />
          )}
          <OverlayWarning
            visible={step.lostSeats !== undefined}
            title={t('NATIVE_SEATS_WARNING_NOT_AVAILABLE')}
            description={step.lostSeats?.join(', ')}
            buttonRed={t('NATIVE_SEATS_WARNING_NOT_AVAILABLE_CTA')}
            actionRedButton={step.forgetLostSeats}
          />
        </StepContext>
      </WhileSeen>
      {isBooking && (
        <BookingExpirationHandling
          searchAnew={step.searchAnew}
          showsPrices={step.place === 2}
          abort={step.leave}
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
