import { LoadError } from '#/components/page/LoadError';
import {
  Step,
  createStepTopBar,
  type StepControl,
  StepFooter,
  StepGuard,
  StepTotals,
  type StepTrip,
  useStep,
} from '#/components/step';
import { useTranslations } from '#/components/text';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getPurchaseCost } from '#/models/cart/purchases';

import { useAncillaryOffers } from '../shared/useAncillaryOffers';
import { ExtraCards } from './ExtraCards';
import { useExtrasCart } from './useExtrasCart';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS: LegStepProps;
  }
}

const Content = ({ step, trip }: { step: StepControl; trip: StepTrip }) => {
  const { isManageBooking, props } = step;
  const t = useTranslations();
  const { load, offers } = useAncillaryOffers({ cart: trip.cart, isManageBooking, page: 'extras' });
  const extras = useExtrasCart(step, trip);
  return (
    <Step
      step={step}
      checkInStep={4}
      isLoading={load.isLoading}
      isLoadOptional
      header={<StepTotals />}
      footer={
        <StepFooter
          priceTitle={t('NATIVE_PURCHASEEXTRA_EXTRA_COST')}
          price={getPurchaseCost(trip.cart.getTravelerArray(), 'extra')}
          button={{
            text: t(
              extras.endsCheckIn
                ? 'NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN'
                : 'NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE',
            ),
            onPress: extras.saveAndContinue,
          }}
        />
      }
    >
      {/* The user can still continue without extras. */}
      {load.failure && (
        <LoadError
          title={t('NATIVE_EXTRAS_FAILURE_TITLE')}
          text={t('NATIVE_EXTRAS_FAILURE_TEXT')}
          onRetry={load.reload}
        />
      )}
      <ExtraCards
        {...{ trip, offers }}
        flow={props.flowObject}
        selectedType={props.selectedAncillaryType}
        onSave={extras.save}
      />
      {extras.notices}
    </Step>
  );
};

const Extras = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS'>) => {
  const step = useStep(props, { name: 'extras' });
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <Content step={step} trip={trip} />}
    </StepGuard>
  );
};

Extras.navigatorButtons = createStepTopBar();

export default Extras;
