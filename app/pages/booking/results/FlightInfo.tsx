import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';
import { isGlyphName } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { Leg } from '#/models/booking/Leg';
import { getLegDetails } from '#/models/booking/legDetails';

import { getCabinAmenities } from '../shared/amenities';

export const FlightInfo = ({ leg }: { leg: Leg }) => {
  const legDetails = getLegDetails(leg);
  const [first] = leg.segments?.collection ?? [];
  const amenities = first ? getCabinAmenities(first, 'main') : [];
  const from = [legDetails.departureCity, legDetails.departureTerminal].filter(Boolean).join(' ');
  const to = [legDetails.arrivalCity, legDetails.arrivalTerminal].filter(Boolean).join(' ');
  return (
    <View style={styles.container}>
      <Text tone="secondary">
        {[`${from} → ${to}`, legDetails.airplaneType].filter(Boolean).join(' · ')}
      </Text>
      {amenities.length > 0 && (
        <View
          accessible
          aria-label={amenities
            .map(({ copyID }) => TranslateManager.find(`TRANSACT_${copyID}`) ?? '')
            .join(', ')}
          role="img"
          style={styles.amenities}
        >
          {amenities.map(({ copyID, icon }) => (
            <Icon
              key={copyID}
              name={isGlyphName(icon) ? icon : 'CHECK'}
              color="GREY"
              size={16}
              lineHeight={20}
            />
          ))}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { gap: 4 },
  amenities: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
