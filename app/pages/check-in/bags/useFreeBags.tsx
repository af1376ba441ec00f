import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import type { StepControl } from '#/components/step';
import { useTranslations } from '#/components/text';
import { getTrackingChannel } from '#/flows/tracking/flowTracking';
import { redeemFreeBag } from '#/flows/stepCart';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppDispatch } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { BenefitPicker } from './BenefitPicker';
import { type BaggageLeg, listBags } from './bagSelection';
import { type BagBenefit, listAvailableBenefits, redeemBenefit } from './benefits';
import { trackBenefit } from './bagTracking';
import { formatFreeBagWeight } from './formatBagWeight';

interface Options {
  step: StepControl;
  cart: CartPNR;
  leg: BaggageLeg;
  offer?: BaggageAncillaryOfferUIModel;
}

/**
 * Controls the free bags of tiers and cards. Before the user pays for a bag while a traveler has a
 * free one left, the free ones are offered, until the user declines them once.
 */
export const useFreeBags = ({ step, cart, leg, offer }: Options) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const [isDeclined, setIsDeclined] = useState(false);
  /**
   * The traveler whose benefits the picker shows first. `onContinue` continues the purchase that it
   * has interrupted.
   */
  const [pickerRequest, setPickerRequest] = useState<{
    travelerIndex: number;
    onContinue?: () => void;
  }>();
  const { legCode } = leg;

  const redeem = async (travelerIndex: number, benefit: BagBenefit) => {
    const bags = listBags(cart, travelerIndex, leg, offer);
    const changed = redeemBenefit(cart, bags, { travelerIndex, legCode, benefit, offer });
    if (changed === cart) return;
    trackBenefit(dispatch, benefit, getTrackingChannel(step.props.flowObject));
    if (!step.isManageBooking) step.updateLocalCart(changed);
    else await step.save(changed, (sent) => dispatch(redeemFreeBag({ ...step.props, cart: sent })));
  };

  const availableBenefits = cart.getTravelerArray().flatMap((traveler, travelerIndex) => {
    const bags = listBags(cart, travelerIndex, leg, offer);
    const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(travelerIndex, legCode);
    return listAvailableBenefits(cart, travelerIndex, legCode, bags).map((benefit) => ({
      travelerIndex,
      benefit,
      travelerName: traveler.getTravelerName(),
      weight: formatFreeBagWeight(allowance, storefront),
    }));
  });
  const isOfPickerTraveler = ({ travelerIndex }: { travelerIndex: number }) =>
    travelerIndex === pickerRequest?.travelerIndex;
  const travelerBenefits = availableBenefits.filter(isOfPickerTraveler);
  const sortedBenefits = [
    ...travelerBenefits,
    ...availableBenefits.filter((benefit) => !isOfPickerTraveler(benefit)),
  ];
  const close = () => setPickerRequest(undefined);

  return {
    redeem,
    openBenefitPicker: (travelerIndex: number) => setPickerRequest({ travelerIndex }),
    offerFreeBagsFirst: (travelerIndex: number, onContinue: () => void) =>
      availableBenefits.length > 0 && !isDeclined
        ? setPickerRequest({ travelerIndex, onContinue })
        : onContinue(),
    benefitPickerModal: (
      <OverlayModalWrapper
        visible={pickerRequest !== undefined}
        title={t('NATIVE_YOU_HAVE_A_BENEFIT')}
        onPress={close}
      >
        <View style={styles.body}>
          <BenefitPicker
            key={pickerRequest?.travelerIndex}
            travelerIndex={pickerRequest?.travelerIndex}
            benefits={
              pickerRequest && !pickerRequest.onContinue ? travelerBenefits : sortedBenefits
            }
            onUse={({ travelerIndex, benefit }) => {
              close();
              return redeem(travelerIndex, benefit);
            }}
          />
          {pickerRequest?.onContinue && (
            <ButtonGeneral
              type="outline"
              color="QV_LIGHT_BLUE"
              onPress={() => {
                setIsDeclined(true);
                close();
                pickerRequest.onContinue?.();
              }}
            >
              {t('NATIVE_BENEFIT_NOT_NOW')}
            </ButtonGeneral>
          )}
        </View>
      </OverlayModalWrapper>
    ),
  };
};

const styles = StyleSheet.create({ body: { gap: 12, padding: 20 } });
