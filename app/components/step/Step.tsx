import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BookingBar, BookingExitModal } from '#/components/booking/BookingBar';
import { BookingExpirationHandling } from '#/components/booking/BookingExpirationHandling';
import { TipsLoadingIndicator } from '#/components/booking/TipsLoadingIndicator';
import { TripNotFoundNotice, useNeedsLastName } from '#/components/trip/TripNotFoundNotice';
import { isComingFromBookingFlow } from '#/config/flowTypes';
import { useVisibleEffect } from '#/platform/navigation';

import { SavingOverlay } from './SavingOverlay';
import { SavingTipsOverlay } from './SavingTipsOverlay';
import type { AnyStepControl } from './StepContext';
import { StepPage, type StepPageProps } from './StepPage';
import { StepProgress } from './StepProgress';
import { StepUnavailable } from './StepUnavailable';
import type { BookingStepControl, BookingStepNumber } from './useBookingStep';
import type { StepControl } from './useStep';

interface TripStepProps<Data> extends StepPageProps<Data> {
  step: StepControl;
  /** 1 passengers, 2 seats, 3 bags, 4 extras. With a partner airline, 2 is the summary. */
  checkInStep?: 1 | 2 | 3 | 4;
  isAboutDocuments?: boolean;
}

const TripStep = <Data,>({ checkInStep, isAboutDocuments, ...props }: TripStepProps<Data>) => {
  const { step } = props;
  const needsLastName = useNeedsLastName(step.props.pnrCode);
  const hasProgress = checkInStep !== undefined && !isComingFromBookingFlow(step.props.flowObject);
  return (
    <StepPage
      {...props}
      progress={hasProgress && <StepProgress {...{ step, checkInStep, isAboutDocuments }} />}
      unavailable={
        needsLastName ? (
          <View style={styles.notice}>
            <TripNotFoundNotice pnrCode={step.props.pnrCode} onFound={props.load?.reload} />
          </View>
        ) : (
          step.missing && <StepUnavailable step={step} />
        )
      }
      overlay={<SavingOverlay />}
    />
  );
};

const LOADING_TIPS = { 2: 1, 3: 2, 4: 3, 5: 4, 6: 5 } as const;
const SAVING_TIPS: Partial<Record<BookingStepNumber, 2 | 4>> = { 3: 2, 4: 4 };

interface BookingStepProps<Data> extends StepPageProps<Data> {
  step: BookingStepControl;
}

const BookingStep = <Data,>(props: BookingStepProps<Data>) => {
  const { step } = props;
  const { stepNumber, name, isOpenedFromCart, exitFlow } = step;
  const [isExitModalOpen, setIsExitModalOpen] = useState(false);
  const confirmExit = () => setIsExitModalOpen(true);
  const cancelExit = () => setIsExitModalOpen(false);
  // Close the exit modal when the next step opens over it.
  useVisibleEffect(() => cancelExit);
  const savingTip = isOpenedFromCart ? undefined : SAVING_TIPS[stepNumber];
  return (
    <>
      <StepPage
        {...props}
        loadingTip={
          <TipsLoadingIndicator index={LOADING_TIPS[stepNumber]} onFlowExit={confirmExit} />
        }
        overlay={!savingTip && <SavingOverlay />}
        topBar={
          !isOpenedFromCart &&
          name !== undefined && (
            <BookingBar
              screenName={name}
              confirmExit={confirmExit}
              goBackToSearch={step.goBackToSearch}
            />
          )
        }
        modals={
          <>
            {savingTip && <SavingTipsOverlay {...{ step, confirmExit }} index={savingTip} />}
            <BookingExitModal
              visible={isExitModalOpen}
              onCancelExit={cancelExit}
              onExit={exitFlow}
            />
          </>
        }
      />
      {!isOpenedFromCart && (
        <BookingExpirationHandling
          repeatSearch={step.repeatSearch}
          showsPrices={stepNumber === 2}
          abort={exitFlow}
        />
      )}
    </>
  );
};

type Props<Data> = Omit<TripStepProps<Data>, 'step'> & { step: AnyStepControl };

export const Step = <Data,>({ step, ...props }: Props<Data>) =>
  step.stepNumber ? <BookingStep {...props} step={step} /> : <TripStep {...props} step={step} />;

const styles = StyleSheet.create({ notice: { padding: 16 } });
