import { StyleSheet, View } from 'react-native';

import { VisualChecked } from '#/components/form/VisualChecked';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { NameAndDetail, Text } from '#/components/text';

interface Props {
  title: string;
  detail?: string;
  cost: string;
}

export const BagRow = ({ title, detail, cost }: Props) => (
  <View style={styles.row}>
    <VisualChecked square checked color="green" width={22} height={22} />
    <NameAndDetail name={title} detail={detail} style={flexWithMinTextWidth} />
    <Text variant="strong" tone="success" style={styles.cost}>
      {cost}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    minHeight: 44,
  },
  cost: { marginLeft: 'auto' },
});
