import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import type { TripSummary } from '#/models/trips/tripSummary';

import { DestinationPicture } from './DestinationPicture';
import { TripPeople } from './TripPeople';
import { TripRoute } from './TripRoute';

const PICTURE_HEIGHT = 112;

interface Props {
  pnrCode: string;
  summary: TripSummary;
  /** Lies over the picture, beside the code. */
  badge?: ReactNode;
}

/** How a whole trip looks: its destination, its route with the days, and who travels. */
export const TripFace = ({ pnrCode, summary, badge }: Props) => (
  <>
    <DestinationPicture
      airportCode={summary.arrivalAirport}
      height={PICTURE_HEIGHT}
      style={styles.picture}
    />
    <View style={styles.marks}>
      <View style={styles.code}>
        <Text variant="strong">{`#${pnrCode}`}</Text>
      </View>
      {badge}
    </View>
    <View style={styles.words}>
      <TripRoute summary={summary} />
      <TripPeople summary={summary} />
    </View>
  </>
);

const styles = StyleSheet.create({
  picture: { width: '100%', borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  marks: {
    position: 'absolute',
    top: 12,
    left: 12,
    right: 12,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  code: {
    paddingVertical: 3,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: colors.WHITE,
  },
  words: { gap: 8, padding: 16, paddingTop: 12 },
});
