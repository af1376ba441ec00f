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
  trip: BaggageLeg;
  offer?: BaggageAncillaryOfferUIModel;
}

/**
 * The free bags of tiers and cards. Whoever is about to pay for a bag while somebody has a free one left
 * is asked first, until they say no.
 */
export const useFreeBags = ({ step, cart, trip, offer }: Options) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const [isDeclined, setDeclined] = useState(false);
  /** Who chooses among free bags, and how it goes on where a bag was about to be bought. */
  const [waiting, setWaiting] = useState<{ who: number; goOn?: () => void }>();
  const { legCode } = trip;

  const redeem = async (travelerIndex: number, benefit: BagBenefit) => {
    const bags = listBags(cart, travelerIndex, trip, offer);
    const changed = redeemBenefit(cart, bags, { travelerIndex, legCode, benefit, offer });
    if (changed === cart) return;
    trackBenefit(dispatch, benefit, getTrackingChannel(step.props.flowObject));
    if (!step.isManageBooking) step.updateLocalCart(changed);
    else await step.save(changed, (sent) => dispatch(redeemFreeBag({ ...step.props, cart: sent })));
  };

  const open = cart.getTravelerArray().flatMap((traveler, travelerIndex) => {
    const bags = listBags(cart, travelerIndex, trip, offer);
    const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(travelerIndex, legCode);
    return listAvailableBenefits(cart, travelerIndex, legCode, bags).map((benefit) => ({
      travelerIndex,
      benefit,
      travelerName: traveler.getTravelerName(),
      weight: formatFreeBagWeight(allowance, storefront),
    }));
  });
  const isOwn = ({ travelerIndex }: { travelerIndex: number }) => travelerIndex === waiting?.who;
  const own = open.filter(isOwn);
  const ownFirst = [...own, ...open.filter((one) => !isOwn(one))];
  const close = () => setWaiting(undefined);

  return {
    redeem,
    openBenefitPicker: (who: number) => setWaiting({ who }),
    offerFreeBagsFirst: (who: number, goOn: () => void) =>
      open.length > 0 && !isDeclined ? setWaiting({ who, goOn }) : goOn(),
    question: (
      <OverlayModalWrapper
        visible={waiting !== undefined}
        title={t('NATIVE_YOU_HAVE_A_BENEFIT')}
        onPress={close}
      >
        <View style={styles.body}>
          <BenefitPicker
            key={waiting?.who}
            travelerIndex={waiting?.who}
            benefits={waiting && !waiting.goOn ? own : ownFirst}
            onUse={({ travelerIndex, benefit }) => {
              close();
              return redeem(travelerIndex, benefit);
            }}
          />
          {waiting?.goOn && (
            <ButtonGeneral
              type="outline"
              color="QV_LIGHT_BLUE"
              onPress={() => {
                setDeclined(true);
                close();
                waiting.goOn?.();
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
