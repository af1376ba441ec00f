import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';
import { StyleSheet, View } from 'react-native';

interface Props {
  from: string;
  to: string;
  isRoundTrip?: boolean;
}

export const Route = ({ from, to, isRoundTrip = false }: Props) =>
  isRoundTrip ? (
    <View style={styles.row}>
      <Text variant="strong">{from}</Text>
      <Icon name="TRANSIT_RETURN" color="QV_BRAND_BLUE" size={14} lineHeight={20} flip />
      <Text variant="strong">{to}</Text>
    </View>
  ) : (
    <Text variant="strong">{`${from} → ${to}`}</Text>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
});
