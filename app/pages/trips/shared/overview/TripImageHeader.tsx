import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors } from '#/config/theme';

import { DestinationImage } from '#/components/trip/destination/DestinationImage';

interface Props {
  pnrCode: string;
  airportCode: string;
  height: number;
  badge?: ReactNode;
  isDimmed?: boolean;
  isSquare?: boolean;
}

export const TripImageHeader = memo((props: Props) => {
  const { pnrCode, airportCode, height, badge, isDimmed, isSquare } = props;
  return (
    <View>
      <DestinationImage
        airportCode={airportCode}
        height={height}
        style={[styles.image, !isSquare && styles.round, isDimmed && styles.dimmed]}
      />
      <View style={styles.marks}>
        <View style={styles.code}>
          <Text variant="strong">{`#${pnrCode}`}</Text>
        </View>
        {badge}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  image: { width: '100%' },
  round: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  dimmed: { opacity: 0.2 },
  marks: {
    position: 'absolute',
    top: 12,
    left: 12,
    right: 12,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 4,
    justifyContent: 'space-between',
  },
  code: {
    paddingVertical: 3,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: colors.WHITE,
  },
});
