import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TripSummary } from '#/models/trips/tripSummary';

import { DestinationPicture } from './DestinationPicture';
import { TripPeople } from './TripPeople';
import { TripRoute } from './TripRoute';

const PICTURE_HEIGHT = 112;

interface Props {
  summary: TripSummary;
  /** Lies over the picture. */
  badge?: ReactNode;
}

/** How a whole trip looks: its destination, its route with the days, and who travels. */
export const TripFace = ({ summary, badge }: Props) => (
  <>
    <DestinationPicture
      airportCode={summary.arrivalAirport}
      height={PICTURE_HEIGHT}
      style={styles.picture}
    />
    {badge && <View style={styles.badge}>{badge}</View>}
    <View style={styles.words}>
      <TripRoute summary={summary} />
      <TripPeople summary={summary} />
    </View>
  </>
);

const styles = StyleSheet.create({
  picture: { width: '100%', borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  badge: { position: 'absolute', top: 12, right: 12 },
  words: { gap: 8, padding: 16, paddingTop: 12 },
});
