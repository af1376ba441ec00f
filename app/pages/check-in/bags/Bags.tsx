import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { Markdown } from '#/components/content/markdown';
import { Link } from '#/components/controls/link';
import { Failed } from '#/components/page/Failed';
import { useNextScreens } from '#/components/page/next-screens/useNextScreens';
import { Notice } from '#/components/page/Notice';
import {
  Step,
  type StepControl,
  StepFooter,
  StepTotals,
  type StepTrip,
  useStep,
  StepOf,
} from '#/components/step';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { isBusy } from '#/flows/engine/busyScreens';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import type { CartPNR } from '#/models/cart/CartPNR';
import { Navigation } from '#/platform/navigation';
import { getCMSUrl } from '#/config/website/cmsUrls';
import { UrlsManager } from '#/services/website/UrlsManager';
import type { AppDispatch } from '#/store/asyncActions';
import { getStorefrontData } from '#/store/sessionSelectors';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { useFinish } from '../shared/useFinish';
import { useOffers } from '../shared/useOffers';
import { getBagTrip } from './chosenBags';
import { PointsBanner } from './PointsBanner';
import { TravelerBags } from './TravelerBags';
import { useFreeBags } from './useFreeBags';
import { useHeldTrip } from './useHeldTrip';
import { useInsurer } from '../shared/insurance/useInsurer';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE: LegStepProps;
  }
}

const NEXT_SCREENS = [ScreenNames.INTERNATIONAL_INSURANCE] as const;

const Content = ({ step, ...stepTrip }: StepTrip & { step: StepControl }) => {
  const { cart, leg, pnr } = stepTrip;
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const { isManageBooking } = step;
  const { load, offers } = useOffers({ cartId: cart.id ?? '', isManageBooking, page: 'baggage' });
  const isLookingUp = useHeldTrip(step, stepTrip);
  const offer = offers.getBaggageAncillaryOffer();
  // What an earlier step has left is not known to be saved.
  const [saved, setSaved] = useState<CartPNR>();
  const trip = getBagTrip(leg);
  const { redeem, askFirst, question } = useFreeBags({ step, cart, trip, offer });
  const insurer = useInsurer({ cart, offers, isManageBooking, pnrCode: pnr.pnrCode });
  const market = useSelector(getStorefrontData);
  const hasSmallAircraft =
    !trip.isInternational &&
    market?.[isManageBooking ? 'bannerBaggage20KgMYB' : 'bannerBaggage20KgCKI'];

  const { finish, notices } = useFinish(step, stepTrip);

  const goOn = async () => {
    const answer = cart === saved ? cart : await step.save(cart);
    if (!answer) return undefined;
    setSaved(answer);
    const { componentId, pageName: _, ...passProps } = step.props;
    if (!insurer) return finish(answer);
    if (Navigation.getTopScreenId() !== componentId) return undefined;
    return NavigationService.push(componentId, {
      screen: ScreenNames.INTERNATIONAL_INSURANCE,
      passProps: { ...passProps, insurer },
    });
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
      isLoading={load.isLoading || isLookingUp}
      isOptional
      header={<StepTotals />}
      footer={
        <StepFooter
          priceTitle={t('TRANSACT_TOTAL')}
          button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: goOn }}
        />
      }
    >
      {load.failure && (
        <Failed
          title={t('NATIVE_BAGGAGE_FAILURE_TITLE')}
          text={t('NATIVE_BAGGAGE_FAILURE_TEXT')}
          onRetry={load.reload}
        />
      )}
      {isManageBooking && <PointsBanner pointsInCart={cart.getTotalShoppingCartPoints()} />}
      {cart.getTravelerArray().map((traveler, who) => (
        <TravelerBags
          key={traveler.id ?? who}
          {...{ cart, who, trip, offer, askFirst }}
          takesPoints={isManageBooking}
          // A key reaches them also while the airline has the cart.
          onChange={(changed) => (isBusy(step.props.componentId) ? undefined : step.keep(changed))}
          onRedeem={redeem}
        />
      ))}
      {hasSmallAircraft && (
        <Notice>
          <Markdown>{t('NATIVE_BKN_APP_BOX_20KGAIRPORTS_NOTAVAILABLE')}</Markdown>
        </Notice>
      )}
      <Link onPress={openSpecialBaggage}>{t('NATIVE_BAGGAGE_ALLOWANCE_SPECIAL_TITLE')}</Link>
      {question}
      {notices}
    </Step>
  );
};

/** Lets travellers add bags to a leg, and use the free ones of their tier and cards. */
const Bags = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE'>) => {
  const step = useStep(props, { name: 'baggage' });
  useNextScreens(NEXT_SCREENS);
  return (
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content step={step} {...trip} />}
    </StepOf>
  );
};

export default Bags;
