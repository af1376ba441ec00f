import { useDeferredValue } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import Link from '#/components/controls/link/Link';
import { CheckboxRow } from '#/components/extras/CheckboxRow';
import { useStableCallback } from '#/components/page/useStableCallback';
import Card from '#/components/layout/card/Card';
import { Notice } from '#/components/page/Notice';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { useBookingCart } from '#/components/step';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import { metrics } from '#/config/theme';
import { isBusy } from '#/flows/engine/busyScreens';
import type { BaggageAncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import { formatLegRoute } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { isInfant } from '#/models/cart/CartSummary';
import { MARKETS } from '#/models/cart/markets';
import type { AppDispatch } from '#/store/asyncActions';
import { getBookingLegCodes } from '#/store/booking/bookingSelectors';
import { getStorefrontData } from '#/store/sessionSelectors';

import { ExtraModal, extraModalButtons } from '../ExtraModal';
import { LegPageTitle } from '../LegPageTitle';
import type { BaggageModalTypeEnum } from './bagSelection';
import { trackBagSelection } from './trackBagSelection';
import { TravelerBags } from './TravelerBags';
import { useBagSelection } from './useBagSelection';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_BOOKING_MODAL_BAGGAGE: {
      ancillary: BaggageAncillaryOfferUIModel;
      type: BaggageModalTypeEnum;
    };
  }
}

type Props = PropsOf<'BOOKING_ANCILLARIES_BOOKING_MODAL_BAGGAGE'> & { dispatch: AppDispatch };

/** Some domestic airports are served by small aircraft, which take lighter bags. */
const Notes = ({ hasLimits, hasInfant }: { hasLimits: boolean; hasInfant: boolean }) => {
  const t = useTranslations();
  const hasSmallAircraft = useSelector(getStorefrontData)?.bannerBaggage20KgBKN;
  return (
    <>
      <Link
        underline
        fontSize={metrics.scale(12)}
        onPress={() => NavigationService.showModal({ screen: ScreenNames.BAGGAGE_POLICY })}
      >
        {t('NATIVE_BOOKING_ANCILLARIES_MODAL_ADDITIONAL_BAGGAGE_LINK')}
      </Link>
      {hasInfant && <Notice>{t('NATIVE_BAGGAGE_STROLLER')}</Notice>}
      {hasLimits && hasSmallAircraft && (
        <Notice>
          <Markdown>{t('NATIVE_BKN_APP_BOX_20KGAIRPORTS_NOTAVAILABLE')}</Markdown>
        </Notice>
      )}
    </>
  );
};

const Content = ({ cart, ...props }: Props & { cart: BookingShoppingCartUIModel }) => {
  const { componentId, ancillary, type } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { save } = useBookingCart();
  const legCodes = useSelector(getBookingLegCodes) ?? [];
  const bags = useBagSelection({ cart, ancillary, type }, legCodes);
  const isCarryOn = type === 'CARRY_ON_BAGGAGE';
  const kind = isCarryOn ? 'CARRY_ON' : 'DOCUMENTED';
  const isDomestic = cart.typeFlightMarket === MARKETS.DOMESTIC;
  const currencyCode = cart.getCurrencyCode() ?? '';

  const changeBags = useStableCallback((...args: Parameters<typeof bags.change>) => {
    // The keyboard still reaches the inputs while the cart is being saved.
    if (!isBusy(componentId)) bags.change(...args);
  });
  const saveBags = async () => {
    const changes = bags.getChanges();
    if (!isCarryOn && isDomestic) {
      trackBagSelection(dispatch, bags.travelers, Object.values(changes).flat());
    }
    const { isFareLockOfferSelected } = cart;
    const changed = cart.setMultipleAncillariesToMultipleTravelers(
      changes,
      isFareLockOfferSelected,
    );
    return (await save(changed)) !== undefined;
  };

  const areAllRendered = useDeferredValue(true, false);
  const renderedTravelers = areAllRendered ? bags.travelers : bags.travelers.slice(0, 1);
  const pages = legCodes.map((legCode, legIndex) => (
    <Card key={legCode} padding={16}>
      <LegPageTitle cart={cart} index={legIndex} />
      {legIndex === 0 && bags.canApplyToAllLegs && (
        <CheckboxRow
          name={t('NATIVE_BOOKING_ANCILLARY_EXTRA_BAGGAGE_LABEL_SELECT_ALL')}
          isChecked={bags.isForAllLegs}
          onPress={() => bags.applyToAllLegs(!bags.isForAllLegs)}
        />
      )}
      {renderedTravelers.map((traveler, travelerIndex) => (
        <TravelerBags
          key={traveler.indexId}
          {...{ traveler, travelerIndex, legIndex, isCarryOn, currencyCode }}
          availableBags={bags.availableBags[legIndex]![travelerIndex]!}
          choice={bags.choices[legIndex]![travelerIndex]!}
          onChange={changeBags}
        />
      ))}
    </Card>
  ));
  return (
    <ExtraModal
      fallbackImage="BOOKING_ANCILLARY_EXTRA_BAG"
      imageBelowTopBar={10}
      extra={isCarryOn ? ancillary.carryOnBaggageCmsInfo : ancillary.documentedBaggageCmsInfo}
      title={t(`NATIVE_BOOKING_ANCILLARIES_${kind}_BAGGAGE_MODAL_HEADER_TITLE`)}
      text={t(`NATIVE_BOOKING_ANCILLARIES_${kind}_BAGGAGE_MODAL_HEADER_SUBTITLE`)}
      notes={
        <Notes
          hasLimits={isDomestic}
          hasInfant={cart.getTravelersCollection()?.some(isInfant) ?? false}
        />
      }
      pages={bags.isForAllLegs ? pages.slice(0, 1) : pages}
      routes={legCodes.map((_, legIndex) => formatLegRoute(cart, legIndex))}
      total={bags.total}
      currencyCode={currencyCode}
      saveLabelKey="NATIVE_BOOKING_ANCILLARIES_MODAL_ADDITIONAL_BAGGAGE_CTA"
      onSave={saveBags}
    />
  );
};

const BaggageModal = (props: Props) => {
  useTrackScreenView('bookBaggage');
  const { cart } = useBookingCart();
  return cart && <Content {...props} cart={cart} />;
};

BaggageModal.navigatorButtons = extraModalButtons;

export default BaggageModal;
