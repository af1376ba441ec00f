/*
 * Lists the recorded calls to external services in reverse order of the record, each with its
 * service, operation and arguments.
 */
import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { NameAndDetail } from '#/components/text';
import { closeNavigationButton } from '#/config/tabs';
import { colors, metrics } from '#/config/theme';
import { type RecordedCall, recordedCalls } from '#/platform/external-services';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    OUTSIDE_CALLS: NoProps;
  }
}

/**
 * Each argument is written as JSON on its own line; one that JSON can't express, such as
 * undefined, leaves an empty line.
 */
const ServiceCallRow = ({ call }: { call: RecordedCall }) => (
  <NameAndDetail
    name={`${call.service}.${call.operation}`}
    detail={call.arguments.map((argument) => JSON.stringify(argument)).join('\n')}
    style={styles.call}
  />
);

const ExternalServiceCalls = () => {
  // Copied first, as reverse works in place and would turn the array that recordedCalls returned.
  // Taken once on mount, so later calls show only when the screen is opened anew.
  const [calls] = useState(() => [...recordedCalls()].reverse());
  return (
    <FlatList
      data={calls}
      keyExtractor={(_call, index) => String(index)}
      renderItem={({ item }) => <ServiceCallRow call={item} />}
      style={styles.list}
    />
  );
};

ExternalServiceCalls.navigatorOptions = { title: 'OutsideCalls' };
ExternalServiceCalls.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default ExternalServiceCalls;

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.WHITE },
  call: {
    gap: 4,
    padding: metrics.padding,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
});
