import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { LiveRegion, Text, useTranslations } from '#/components/text';

interface Props {
  notOkToBoardTravelers: readonly string[];
}

export const TimaticNotOkToBoardCard = ({ notOkToBoardTravelers: names }: Props) => {
  const t = useTranslations();
  const title = t(
    names.length > 1
      ? 'NATIVE_TIMATIC_CHECK_IN_NOT_UNSUCCESSFUL_PLURAL'
      : 'NATIVE_TIMATIC_CHECK_IN_NOT_UNSUCCESSFUL',
  );
  return (
    <LiveRegion role="alert" message={`${title}. ${names.join(', ')}`}>
      <Card padding={16} style={[softShadow, styles.card]}>
        <View style={styles.row}>
          <Icon name="WARNING" size={24} lineHeight={24} color="QV_BRAND_BLUE" />
          <Text variant="strong" style={styles.text}>
            {title}
          </Text>
        </View>
        {names.map((name, index) => (
          // oxlint-disable-next-line react/no-array-index-key -- two travelers may have one name
          <View key={index} style={styles.row}>
            <Icon
              name="PEOPLE"
              size={14}
              lineHeight={14}
              color="QV_BRAND_BLUE"
              style={styles.person}
            />
            <Text numberOfLines={1} style={styles.text}>
              {name}
            </Text>
          </View>
        ))}
      </Card>
    </LiveRegion>
  );
};

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  person: { width: 24, textAlign: 'center' },
  text: { flex: 1 },
});
