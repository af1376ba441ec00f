import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

import { parsePhoneRows } from './parsePhoneRows';

interface Props {
  title: string;
  /** The text of the content service. See `parsePhoneRows`. */
  phoneNumbers: string;
  onPress: (number: string) => unknown;
}

export const PhoneNumbers = ({ title, phoneNumbers, onPress }: Props) => (
  <View>
    <Text level={2} variant="heading" style={styles.title}>
      {title}
    </Text>
    {parsePhoneRows(phoneNumbers).map(({ country, numbers }) => (
      <View key={country} style={styles.row}>
        <Text style={styles.country}>{country}</Text>
        <View style={styles.numbers}>
          {numbers.map((number) => (
            <Link
              key={number}
              accessibilityLabel={`${country}, ${number}`}
              fontSize={metrics.fontMedium}
              onPress={() => onPress(number)}
              containerStyles={styles.number}
            >
              {number}
            </Link>
          ))}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  title: { paddingBottom: 8 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT,
  },
  country: { flexShrink: 1 },
  numbers: { marginLeft: 'auto' },
  number: { minHeight: 48, justifyContent: 'flex-end' },
});
