import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TripSummary } from '#/models/trips/tripSummary';

import { PictureHead } from './PictureHead';
import { TripPeople } from './TripPeople';
import { TripRoute } from './TripRoute';

const PICTURE_HEIGHT = 112;

interface Props {
  pnrCode: string;
  summary: TripSummary;
  /** Lies over the picture, beside the code. */
  badge?: ReactNode;
  /** Nobody has paid it in time. */
  isLapsed?: boolean;
}

/** How a whole trip looks: its destination, its route with the days, and who travels. */
export const TripFace = ({ pnrCode, summary, badge, isLapsed = false }: Props) => (
  <>
    <PictureHead
      airportCode={summary.arrivalAirport}
      badge={badge}
      height={PICTURE_HEIGHT}
      isDimmed={isLapsed}
      pnrCode={pnrCode}
    />
    <View style={[styles.words, isLapsed && styles.lapsed]}>
      <TripRoute summary={summary} />
      <TripPeople summary={summary} />
    </View>
  </>
);

const styles = StyleSheet.create({
  words: { gap: 8, padding: 16, paddingTop: 12 },
  lapsed: { opacity: 0.5 },
});
