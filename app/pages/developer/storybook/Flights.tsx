/*
 * Renders one card of flight-related components with sample data, so their looks can be compared
 * side by side. Labels mostly come from the `texts` prop, while the flight itself is a fixed
 * object. Three pieces of local state make the notification switch, the search field and the trip
 * tabs respond to touch. Their values go straight back into the same controls and drive nothing
 * else on the card.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { BottomMessage } from '#/components/overlays/BottomMessage';
import ButtonDestinationType from '#/components/controls/button-destination-type/ButtonDestinationType';
import { NotificationSection } from '#/components/page/NotificationSection';
import { SearchField } from '#/components/form/SearchField';
import { SectionListHeader } from '#/components/layout/SectionListHeader';
import { SectionListHeaderSticky } from '#/components/layout/SectionListHeaderSticky';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { TerminalTag } from '#/components/trip/TerminalTag';
import { VerticalDivider } from '#/components/layout/VerticalDivider';
import { VisualFlightInfo } from '#/components/trip/visual-flight-info';
import { colors } from '#/config/theme';

import type { SampleTexts } from './sampleTexts';
import { Row, Section } from './Section';

/**
 * Spread into VisualFlightInfo as props, so the keys must match that component's prop names. The
 * estimate is 35 minutes after the scheduled 18:40, and the 13:40 arrival is earlier on the clock
 * than the departure, which is why the caller adds `plusDays={1}`.
 */
const flight = {
  departureTime: { time: '18:40', estimatedTime: '19:15' },
  arrivalTime: { time: '13:40' },
  departureAirportCode: 'MEX',
  arrivalAirportCode: 'MAD',
};

export const Flights = ({ texts }: { texts: SampleTexts }) => {
  const [isSubscribed, setIsSubscribed] = useState(false);
  const [search, setSearch] = useState('');
  // One boolean backs both tabs, so exactly one is active: false selects one-way, true selects
  // return.
  const [isReturn, setIsReturn] = useState(false);
  // The lazy initializer creates the Animated.Value on the first render and keeps that same
  // instance afterwards. It stays at 1 because nothing here animates it.
  const [barPresence] = useState(() => new Animated.Value(1));
  return (
    <Section title={texts.flights}>
      <VisualFlightInfo {...flight} date="24 dic" numLegs={4} plusDays={1} />
      <Row name="FlightStatusBadge">
        {(['ON_TIME', 'DELAYED', 'BOARDING', 'CANCELLED', 'FLOWN', 'ARRIVED'] as const).map(
          (status) => (
            <FlightStatusBadge key={status} status={status} />
          ),
        )}
      </Row>
      <Row name="TerminalTag">
        <TerminalTag terminal="2" />
        <VerticalDivider />
        <TerminalTag terminal="2" showFullText />
      </Row>
      <NotificationSection
        title="NATIVE_FLIGHT_DETAIL_NOTIFICATION_TITLE"
        desc="NATIVE_FLIGHT_DETAIL_NOTIFICATION_ON"
        iconName="BELL"
        value={isSubscribed}
        onValueChange={setIsSubscribed}
      />
      <View role="tablist" style={styles.blue}>
        <ButtonDestinationType
          title={texts.oneWay}
          active={!isReturn}
          onPress={() => setIsReturn(false)}
        />
        <ButtonDestinationType
          title={texts.return}
          active={isReturn}
          onPress={() => setIsReturn(true)}
        />
      </View>
      <SearchField label={texts.search} search={search} onSearch={setSearch} />
      <View>
        <SectionListHeaderSticky title={texts.flights} animated={barPresence} />
        <SectionListHeader title={texts.airports} icon="LOCATION" iconSize={14} />
      </View>
      <View style={styles.bottom}>
        <BottomMessage show message={texts.seatGone} />
      </View>
    </Section>
  );
};

const styles = StyleSheet.create({
  bottom: { height: 40 },
  blue: { flexDirection: 'row', padding: 12, backgroundColor: colors.QV_LIGHT_BLUE },
});
