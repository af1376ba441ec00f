/*
 * Reads the record of outside calls once and shows it as a scrolling list, one row for each call.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';

import { closeNavigationButton } from '#/config/tabs';
import { colors, fonts, metrics } from '#/config/theme';
import { type RecordedCall, recordedCalls } from '#/platform/outside';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    /**
     * ExternalServiceCalls.tsx declares the same key; TypeScript accepts both only while their
     * types are identical.
     */
    OUTSIDE_CALLS: NoProps;
  }
}

/**
 * The arguments "a" and { n: 1 } show as two lines below the name, "a" and {"n":1}.
 */
const Call = ({ call }: { call: RecordedCall }) => (
  <View style={styles.call}>
    <Text style={styles.name}>{`${call.service}.${call.operation}`}</Text>
    <Text style={styles.details}>
      {call.arguments.map((one) => JSON.stringify(one)).join('\n')}
    </Text>
  </View>
);

/** What analytics, marketing and the other outside services were told so far, the latest first. For developers. */
const OutsideCalls = () => {
  // The spread makes a copy, so reverse leaves the recorded array in its order. As a snapshot it
  // also keeps calls made while the list is open from shifting the rows.
  const [calls] = useState(() => [...recordedCalls()].reverse());
  // The index can be the key because the snapshot never changes.
  return (
    <FlatList
      data={calls}
      keyExtractor={(_call, index) => String(index)}
      renderItem={({ item }) => <Call call={item} />}
      style={styles.list}
    />
  );
};

OutsideCalls.navigatorOptions = { title: 'OutsideCalls' };
OutsideCalls.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default OutsideCalls;

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.WHITE },
  call: {
    gap: 4,
    padding: metrics.padding,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
  name: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontSmall,
  },
  details: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
});
