import { Icon } from '#/components/controls/icon';
import { Text } from '#/components/text';
import { StyleSheet, View } from 'react-native';

interface Props {
  from: string;
  to: string;
  isRoundTrip?: boolean;
}

/** Two places with the way between them. */
export const Route = ({ from, to, isRoundTrip = false }: Props) => (
  <View style={styles.row}>
    <Text variant="strong">{from}</Text>
    <Icon
      name={isRoundTrip ? 'TRANSIT_RETURN' : 'TRANSIT_ONE_WAY'}
      color="QV_BRAND_BLUE"
      size={isRoundTrip ? 14 : 8}
      lineHeight={20}
      flip
    />
    <Text variant="strong">{to}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
});
