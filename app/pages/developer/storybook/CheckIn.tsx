import { StyleSheet, View } from 'react-native';

import { Step, type StepControl, StepFooter, StepTotals } from '#/components/step';
import VisualFlightSectionDescription from '#/components/trip/check-in-route-line/VisualFlightSectionDescription';
import { colors } from '#/config/theme';
import checkinFlow from '#/flows/checkinFlow';
import { cartRecord, readCart, getSegmentCode, travelerRecord } from '#/models/cart/cartFixtures';
import { makeLeg } from '#/models/trips/fixtures';
import { PNRUIModel } from '#/models/trips/PNRUIModel';

import type { SampleTexts } from './sampleTexts';
import { Section } from './Section';

const trip = {
  pnr: new PNRUIModel(),
  leg: makeLeg(),
  cart: readCart(cartRecord([travelerRecord(0, [0])])),
};

const noop = () => undefined;

const createSampleStep = (componentId: string): StepControl => ({
  props: {
    componentId,
    pageName: 'STORYBOOK',
    flowObject: checkinFlow,
    pnrCode: 'ABIERT',
    legCode: getSegmentCode(0),
  },
  trip,
  isManageBooking: false,
  lostItems: [],
  dismissLostItems: noop,
  save: () => Promise.resolve(undefined),
  saveAndContinue: () => Promise.resolve(true),
  next: noop,
  updateLocalCart: noop,
  exitFlow: noop,
  cancelContinue: noop,
  getAmountDue: () => ({ money: 1234.5, points: 0, currencyCode: 'MXN' }),
  openSummary: noop,
});

export const CheckIn = ({ texts, componentId }: { texts: SampleTexts; componentId: string }) => (
  <Section title="Check-in">
    <View style={styles.screen}>
      <Step
        step={createSampleStep(componentId)}
        checkInStep={4}
        header={<StepTotals />}
        title={texts.bags}
        footer={
          <StepFooter
            priceTitle={texts.bags}
            price={{ money: 1234.5, points: 1500 }}
            button={{ text: texts.continue, onPress: noop }}
            link={{ text: texts.notYet, onPress: noop }}
          />
        }
      />
    </View>
    <View style={styles.night}>
      <VisualFlightSectionDescription layout="large" from="MEX" to="CUN" arrowColor="WHITE" />
      <VisualFlightSectionDescription
        layout="medium"
        from="MEX"
        to="CUN"
        arrowColor="WHITE"
        departureDay="9 Jan"
        arrivalDay="9 Jan"
      />
    </View>
    <VisualFlightSectionDescription layout="xlarge" from="MEX" to="CUN" arrowSize={14} />
    <VisualFlightSectionDescription layout="xxl" from="MEX" to="CUN" arrowSize={18} />
  </Section>
);

const styles = StyleSheet.create({
  screen: { height: 480, overflow: 'hidden' },
  night: { gap: 12, padding: 16, backgroundColor: colors.QV_BRAND_BLUE },
});
