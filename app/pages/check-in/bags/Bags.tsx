import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { Link } from '#/components/controls/link';
import { useLoad } from '#/components/page/useLoad';
import {
  Step,
  type StepControl,
  StepFooter,
  StepTotals,
  type StepTrip,
  useStep,
} from '#/components/step';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { getCMSUrl } from '#/services/website/cmsUrls';
import { UrlsManager } from '#/services/website/UrlsManager';
import { retrieveAncillaries } from '#/store/api/cartActions';
import type { AppDispatch } from '#/store/asyncActions';
import { useAncillary, useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { TravelerBags } from './TravelerBags';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE: StepProps;
  }
}

/** What the cart can buy. The way here has read it already, but for somebody who jumps between the steps. */
const useOffers = (cartId: string, operation: 'CHECKIN' | 'MANAGE') => {
  const { ancillaryCollection, offersCartId } = useAncillary();
  const { language, storefront } = useConfig();
  const load = useLoad(cartId, async (dispatch) =>
    offersCartId === cartId && ancillaryCollection.getNumberOfAncillaries() > 0
      ? true
      : dispatch(retrieveAncillaries(storefront, cartId, operation, language, 'baggage')),
  );
  return { load, offer: ancillaryCollection.getBaggageAncillaryOffer() };
};

const Content = ({ step, cart, leg }: StepTrip & { step: StepControl }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const operation = step.isManageBooking ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN;
  const { load, offer } = useOffers(cart.id ?? '', operation);
  const [saved, setSaved] = useState(cart);
  const trip = { legCode: leg.legCode, isInternational: leg.isInternationalFlight() };

  const goOn = async () => {
    if (cart === saved) return step.next();
    const answer = await step.save(cart);
    if (!answer) return undefined;
    setSaved(answer);
    return step.next();
  };

  const openSpecialBaggage = () => {
    dispatch(TrackingActions.trackEventSetSpecialBaggage());
    const path = getCMSUrl(storefront, language, 'BAGGAGE');
    return NavigationService.showModal({
      screen: ScreenNames.WEB_VIEW,
      title: t('NATIVE_BAGGAGE_ALLOWANCE_SPECIAL_TITLE'),
      passProps: { uri: UrlsManager.getInstance().getBaseUrl() + path },
    });
  };

  return (
    <Step
      step={step}
      progress={3}
      load={load}
      header={<StepTotals />}
      footer={
        <StepFooter
          priceTitle={t('TRANSACT_TOTAL')}
          button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: goOn }}
        />
      }
    >
      {cart.getTravelerArray().map((traveler, who) => (
        <TravelerBags
          key={traveler.id ?? who}
          {...{ cart, who, trip, offer }}
          isManageBooking={step.isManageBooking}
          onChange={step.keep}
        />
      ))}
      <Link onPress={openSpecialBaggage}>{t('NATIVE_BAGGAGE_ALLOWANCE_SPECIAL_TITLE')}</Link>
    </Step>
  );
};

/** Lets travellers add bags to a leg, and use the free ones of their tier and cards. */
const Bags = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE'>) => {
  const step = useStep(props, { name: 'baggage' });
  return step.trip ? <Content step={step} {...step.trip} /> : <Step step={step} isLoading />;
};

export default Bags;
