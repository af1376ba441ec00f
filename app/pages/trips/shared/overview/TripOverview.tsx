import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Collapsible } from '#/components/page/motion/Collapsible';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import type { TripSummary } from '#/models/trips/tripSummary';

import { TripImageHeader } from './TripImageHeader';
import { TripTravelers } from './TripTravelers';
import { TripRoute } from './TripRoute';

const IMAGE_HEIGHT = 155;

interface Props {
  pnrCode: string;
  summary: TripSummary;
  badge?: ReactNode;
  isExpired?: boolean;
  /**
   * True while the legs below are expanded: the image and the route are hidden. Undefined if the
   * card cannot be expanded.
   */
  isOpen?: boolean;
  hasContentAbove?: boolean;
}

export const TripOverview = ({
  pnrCode,
  summary,
  badge,
  isExpired = false,
  isOpen,
  hasContentAbove = false,
}: Props) => (
  <>
    <Collapsible isCollapsed={isOpen === true}>
      <TripImageHeader
        airportCode={summary.arrivalAirport}
        badge={badge}
        height={IMAGE_HEIGHT}
        isDimmed={isExpired}
        isSquare={hasContentAbove}
        pnrCode={pnrCode}
      />
      <View style={[styles.route, isExpired && styles.expired]}>
        <TripRoute summary={summary} />
      </View>
    </Collapsible>
    <View
      style={[
        styles.footer,
        isExpired && styles.expired,
        isOpen && styles.header,
        hasContentAbove && styles.below,
      ]}
    >
      <View style={styles.text}>
        {isOpen && <Text variant="strong" tone="inverse">{`#${pnrCode}`}</Text>}
        <TripTravelers summary={summary} color={isOpen ? 'WHITE' : 'GREY'} />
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
  expired: { opacity: 0.5 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  header: {
    paddingTop: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  below: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  text: { flex: 1 },
  up: { transform: [{ rotate: '180deg' }] },
});
