import { useDispatch, useSelector } from 'react-redux';

import { Failed } from '#/components/page/Failed';
import {
  Step,
  type StepControl,
  StepFooter,
  StepTotals,
  type StepTrip,
  useStep,
} from '#/components/step';
import { useTexts } from '#/components/text';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { FlowNames } from '#/flows/FlowNames';
import type { AncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { shouldShowSsrPTBBMessage } from '#/models/trips/restrictedServices';
import type { AppDispatch } from '#/store/asyncActions';
import { useAncillary } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getStorefrontSsrPtbbFlag } from '#/store/trips/tripStatus';

import { useOffers } from '../shared/useOffers';
import { ExtraCard } from './ExtraCard';
import { type Holder, listExtras, listHolders, setExtra } from './extras';
import { putCoversInCart } from './insurance/covers';
import { InsuranceCard } from './insurance/InsuranceCard';
import { useInsured } from './insurance/useInsured';
import { PaidPriority } from './priority/PaidPriority';
import { findPriorityOffer, PRI } from './priority/priority';
import { PriorityCard } from './priority/PriorityCard';
import { useFinish } from './useFinish';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS: StepProps;
  }
}

const Content = ({ step, ...trip }: StepTrip & { step: StepControl }) => {
  const { cart, leg, pnr } = trip;
  const { isManageBooking } = step;
  const { legCode } = leg;
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { load, offers } = useOffers({ cartId: cart.id ?? '', isManageBooking, page: 'extras' });
  const { ancillaryDescriptions: descriptions } = useAncillary();
  const finish = useFinish(step, trip);
  const { insured, isDomestic } = useInsured(trip, offers, finish.save);

  const priority = descriptions[PRI] && findPriorityOffer(offers);
  const asksForPriority = useSelector(getStorefrontSsrPtbbFlag);
  const hasPaidPriority =
    step.props.flowObject.name === FlowNames.CHECKIN &&
    shouldShowSsrPTBBMessage(pnr, asksForPriority);

  const change =
    (offer: AncillaryOfferUIModel) => (holders: readonly Holder[], isWanted: boolean) => {
      const { trackEventAddAncillaryItem, trackEventRemoveAncillaryItem } = TrackingActions;
      const report = isWanted ? trackEventAddAncillaryItem : trackEventRemoveAncillaryItem;
      holders.forEach(() => dispatch(report(offer.ancillary)));
      void finish.save(setExtra(cart, offer, { holders, legCode, isWanted }));
    };

  return (
    <Step
      step={step}
      progress={4}
      isLoading={load.isLoading}
      header={<StepTotals />}
      footer={
        <StepFooter
          priceTitle={t('TRANSACT_TOTAL')}
          button={{
            text: t(
              finish.isFree && !isManageBooking
                ? 'NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN'
                : 'NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE',
            ),
            onPress: finish.goOn,
          }}
        />
      }
    >
      {load.failure && <Failed onRetry={load.reload} />}
      {insured.length > 0 && (
        <InsuranceCard
          people={insured}
          isDomestic={isDomestic}
          onSave={(people) => finish.save(putCoversInCart(cart, people))}
        />
      )}
      {priority && isManageBooking && (
        <PriorityCard {...{ cart, pnr }} product={priority} onSave={finish.save} />
      )}
      {priority && hasPaidPriority && <PaidPriority product={priority} />}
      {listExtras(offers, { descriptions, selectedType: step.props.selectedAncillaryType }).map(
        (offer) => (
          <ExtraCard
            key={offer.ancillary.type}
            {...{ offer, legCode }}
            holders={listHolders(cart, offer, legCode)}
            onChange={change(offer)}
          />
        ),
      )}
      {finish.notices}
    </Step>
  );
};

/** Lets travellers add to a leg what is neither seat nor bag; with nothing to pay it ends the check-in. */
const Extras = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS'>) => {
  const step = useStep(props, { name: 'extras' });
  return step.trip ? <Content step={step} {...step.trip} /> : <Step step={step} isLoading />;
};

export default Extras;
