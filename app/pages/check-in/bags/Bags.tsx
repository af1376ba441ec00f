import { useState } from 'react';
import { useSelector } from 'react-redux';

import { LoadError } from '#/components/page/LoadError';
import { Notice } from '#/components/page/Notice';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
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
import { useAirportAdvice } from '#/components/trip/useAirportAdvice';
import { ScreenNames } from '#/config/ScreenNames';
import { isBusy } from '#/flows/engine/busyScreens';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getPurchaseCost } from '#/models/cart/purchases';
import type { RootState } from '#/store/asyncActions';

import { useAncillaryOffers } from '../shared/useAncillaryOffers';
import { toBaggageLeg } from './bagSelection';
import { PointsBanner } from './PointsBanner';
import { SmallAircraftNotice } from './SmallAircraftNotice';
import { SpecialBaggage } from './SpecialBaggage';
import { TravelerBags } from './TravelerBags';
import { useFreeBags } from './useFreeBags';
import { useContinueFromBags } from './useContinueFromBags';
import { useSyncHoldStatus } from './useSyncHoldStatus';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE: LegStepProps;
  }
}

const NEXT_SCREENS = [ScreenNames.INTERNATIONAL_INSURANCE] as const;

const Content = ({ step, ...stepTrip }: StepTrip & { step: StepControl }) => {
  const { cart, leg, pnr } = stepTrip;
  const t = useTranslations();
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(leg.arrivalAirportCode),
  );
  const { isManageBooking } = step;
  const { load, offers } = useAncillaryOffers({
    cart,
    isManageBooking,
    page: 'baggage',
  });
  const bagDropAdvice = useAirportAdvice(leg, 'dropBags');
  const isSyncingHold = useSyncHoldStatus(step, stepTrip);
  const offer = offers.getBaggageAncillaryOffer();
  const baggageLeg = toBaggageLeg(leg);
  const { redeem, openBenefitPicker, offerFreeBagsFirst, benefitPickerModal } = useFreeBags({
    step,
    cart,
    leg: baggageLeg,
    offer,
  });
  const { saveAndContinue, notices } = useContinueFromBags(step, stepTrip, offers);
  const [openPieceKey, setOpenPieceKey] = useState<string>();

  return (
    <Step
      step={step}
      checkInStep={3}
      isLoading={load.isLoading || isSyncingHold}
      isLoadOptional
      header={<StepTotals />}
      footer={
        <StepFooter
          priceTitle={t('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE')}
          price={getPurchaseCost(cart.getTravelerArray(), 'bag', 'carry-on')}
          button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: saveAndContinue }}
        />
      }
    >
      {load.failure && (
        <LoadError
          title={t('NATIVE_BAGGAGE_FAILURE_TITLE')}
          text={t('NATIVE_BAGGAGE_FAILURE_TEXT')}
          onRetry={load.reload}
        />
      )}
      {isManageBooking && <PointsBanner pointsInCart={cart.getTotalShoppingCartPoints()} />}
      <Notice title={pnr.getNumberOfLegs() > 1 ? t('NATIVE_BAGGAGE_ONE_LEG', { city }) : undefined}>
        {`${bagDropAdvice} ${t('NATIVE_BOOKING_ANCILLARIES_DOCUMENTED_BAGGAGE_MODAL_HEADER_SUBTITLE')}`}
      </Notice>
      {cart.getTravelerArray().map((traveler, travelerIndex) => (
        <TravelerBags
          key={traveler.id ?? travelerIndex}
          {...{ cart, travelerIndex, leg: baggageLeg, offer, offerFreeBagsFirst }}
          payment={isManageBooking ? { openPieceKey, onOpen: setOpenPieceKey } : undefined}
          onChange={(changed) => {
            // The keyboard can still press a bag while the cart is being saved.
            if (isBusy(step.props.componentId)) return;
            setOpenPieceKey(undefined);
            step.updateLocalCart(changed);
          }}
          onRedeem={redeem}
          onOpenBenefitPicker={openBenefitPicker}
        />
      ))}
      {cart.travelerInfo.some(({ hasInfant }) => hasInfant) && (
        <Notice>{t('NATIVE_BAGGAGE_STROLLER')}</Notice>
      )}
      {!baggageLeg.isInternational && <SmallAircraftNotice isManageBooking={isManageBooking} />}
      <SpecialBaggage />
      {benefitPickerModal}
      {notices}
    </Step>
  );
};

const Bags = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE'>) => {
  const step = useStep(props, { name: 'baggage' });
  usePreloadScreens(NEXT_SCREENS);
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <Content step={step} {...trip} />}
    </StepGuard>
  );
};

Bags.navigatorButtons = createStepTopBar();

export default Bags;
