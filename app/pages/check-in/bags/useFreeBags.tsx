import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import type { StepControl } from '#/components/step';
import { useTexts } from '#/components/text';
import { getTrackingChannel } from '#/flows/tracking/flowTracking';
import { saveBagOfBenefit } from '#/flows/stepCart';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppDispatch } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { BenefitChoice } from './BenefitChoice';
import { type BagTrip, listBags } from './chosenBags';
import { type BagBenefit, listOpenBenefits, redeemBenefit } from './benefits';
import { reportBenefit } from './reports';
import { weighFreeBag } from './weights';

interface Options {
  step: StepControl;
  cart: CartPNR;
  trip: BagTrip;
  offer?: BaggageAncillaryOfferUIModel;
}

/**
 * The free bags of tiers and cards. Whoever is about to pay for a bag while somebody has a free one left
 * is asked first, until they say no.
 */
export const useFreeBags = ({ step, cart, trip, offer }: Options) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const [isDeclined, setDeclined] = useState(false);
  /** Who chooses among free bags, and how it goes on where a bag was about to be bought. */
  const [waiting, setWaiting] = useState<{ who: number; goOn?: () => void }>();
  const { legCode } = trip;

  const redeem = async (who: number, benefit: BagBenefit) => {
    const bags = listBags(cart, who, trip, offer);
    const changed = redeemBenefit(cart, bags, { who, legCode, benefit, offer });
    if (changed === cart) return;
    reportBenefit(dispatch, benefit, getTrackingChannel(step.props.flowObject));
    if (!step.isManageBooking) step.keep(changed);
    else
      await step.save(changed, (sent) => dispatch(saveBagOfBenefit({ ...step.props, cart: sent })));
  };

  const open = cart.getTravelerArray().flatMap((traveler, who) => {
    const bags = listBags(cart, who, trip, offer);
    const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(who, legCode);
    return listOpenBenefits(cart, who, legCode, bags).map((benefit) => ({
      who,
      benefit,
      owner: traveler.getTravelerName(),
      weight: weighFreeBag(allowance, storefront),
    }));
  });
  const isOwn = ({ who }: { who: number }) => who === waiting?.who;
  const own = open.filter(isOwn);
  const ownFirst = [...own, ...open.filter((one) => !isOwn(one))];
  const close = () => setWaiting(undefined);

  return {
    redeem,
    choose: (who: number) => setWaiting({ who }),
    askFirst: (who: number, goOn: () => void) =>
      open.length > 0 && !isDeclined ? setWaiting({ who, goOn }) : goOn(),
    question: (
      <OverlayModalWrapper
        visible={waiting !== undefined}
        title={t('NATIVE_YOU_HAVE_A_BENEFIT')}
        onPress={close}
      >
        <View style={styles.body}>
          <BenefitChoice
            key={waiting?.who}
            asked={waiting?.who}
            benefits={waiting && !waiting.goOn ? own : ownFirst}
            onUse={({ who, benefit }) => {
              close();
              return redeem(who, benefit);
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
