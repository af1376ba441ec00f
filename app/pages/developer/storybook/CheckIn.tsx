import { StyleSheet, View } from 'react-native';

import { VisualItineraryStatus } from '#/components/step/check-in-breadcrumb';
import { CheckinFooter } from '#/components/step/check-in-footer';
import { VisualFlightSectionDescription } from '#/components/trip/check-in-route-line';
import { CheckInTotalsHeader } from '#/components/step/check-in-totals-header';
import { colors } from '#/config/theme';
import checkinFlow from '#/flows/checkinFlow';
import skyTeamCheckinFlow from '#/flows/skyTeamCheckinFlow';
import {
  cartRecord,
  readCart,
  segmentCodeOf,
  travelerRecord,
  upsellSeat,
} from '#/models/cart/cart.fixture';

import type { Words } from './samples';
import { Section } from './Section';

const cart = readCart(cartRecord([travelerRecord(0, [0])]));
const leg = { pnrCode: 'ABIERT', legCode: segmentCodeOf(0) };
const seat = upsellSeat('14A', 310.1, 1500);
const cartWithPoints = cart.set(
  'travelerInfo',
  cart.travelerInfo.map((one) => one.addSegmentChoice(seat, undefined, leg.legCode, true)),
);

/** What stands around the steps of check-in. */
export const CheckIn = ({ words, componentId }: { words: Words; componentId: string }) => (
  <Section title="Check-in">
    <View style={styles.screen}>
      <VisualItineraryStatus {...leg} componentId={componentId} step={4} flowObject={checkinFlow} />
    </View>
    <View style={styles.bar}>
      <VisualItineraryStatus
        {...leg}
        componentId={componentId}
        step={2}
        flowObject={skyTeamCheckinFlow}
      />
    </View>
    <CheckInTotalsHeader
      legCode={leg.legCode}
      departureAirportCode="mex"
      arrivalAirportCode="gdl"
      shoppingCartModel={cart}
    />
    <CheckInTotalsHeader
      legCode={leg.legCode}
      departureAirportCode="mex"
      arrivalAirportCode="gdl"
      shoppingCartModel={cartWithPoints}
    />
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
    <CheckinFooter
      title={words.bags}
      amount={1234.5}
      currency="MXN"
      lqPoints={1500}
      buttonText={words.continue}
      onPress={() => undefined}
    />
    <CheckinFooter
      title={words.bags}
      amount={0}
      currency="MXN"
      lqPoints={1500}
      buttonIsDisabled
      showLinkButton
      buttonText={words.notYet}
      onPress={() => undefined}
      onLinkPress={() => undefined}
    />
  </Section>
);

const styles = StyleSheet.create({
  screen: { height: 360, backgroundColor: colors.GREY_BACKGROUND, overflow: 'hidden' },
  bar: { height: 60, overflow: 'hidden' },
  night: { gap: 12, padding: 16, backgroundColor: colors.QV_BRAND_BLUE },
});
