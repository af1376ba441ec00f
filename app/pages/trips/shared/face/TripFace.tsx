import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Folding } from '#/components/page/motion/Folding';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import type { TripSummary } from '#/models/trips/tripSummary';

import { PictureHead } from './PictureHead';
import { TripPeople } from './TripPeople';
import { TripRoute } from './TripRoute';

const PICTURE_HEIGHT = 155;

interface Props {
  pnrCode: string;
  summary: TripSummary;
  /** Lies over the picture, beside the code. */
  badge?: ReactNode;
  /** Nobody has paid it in time. */
  isLapsed?: boolean;
  /**
   * Its legs stand below: picture and route make way for them. Only a trip that a press opens or closes says so, by
   * an arrow.
   */
  isOpen?: boolean;
  /** Something stands right above it. */
  isBelow?: boolean;
}

/** How a whole trip looks: its destination, its route with the days, and who travels. */
export const TripFace = ({
  pnrCode,
  summary,
  badge,
  isLapsed = false,
  isOpen,
  isBelow = false,
}: Props) => (
  <>
    <Folding isFolded={isOpen === true}>
      <PictureHead
        airportCode={summary.arrivalAirport}
        badge={badge}
        height={PICTURE_HEIGHT}
        isDimmed={isLapsed}
        isSquare={isBelow}
        pnrCode={pnrCode}
      />
      <View style={[styles.route, isLapsed && styles.lapsed]}>
        <TripRoute summary={summary} />
      </View>
    </Folding>
    <View
      style={[
        styles.foot,
        isLapsed && styles.lapsed,
        isOpen && styles.head,
        isBelow && styles.below,
      ]}
    >
      <View style={styles.words}>
        {isOpen && <Text variant="strong" tone="light">{`#${pnrCode}`}</Text>}
        <TripPeople summary={summary} color={isOpen ? 'WHITE' : 'GREY'} />
      </View>
      {isOpen !== undefined && (
        <Icon
          name="ARROW_DOWN"
          color={isOpen ? 'WHITE' : 'GREY'}
          size={14}
          lineHeight={20}
          style={isOpen && styles.up}
        />
      )}
    </View>
  </>
);

const styles = StyleSheet.create({
  route: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8 },
  lapsed: { opacity: 0.5 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  head: {
    paddingTop: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  below: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  words: { flex: 1 },
  up: { transform: [{ rotate: '180deg' }] },
});
