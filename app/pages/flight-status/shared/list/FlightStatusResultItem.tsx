import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { NotificationSection } from '#/components/page/NotificationSection';
import { Text } from '#/components/text';
import { FlightStatusTypes } from '#/models/trips/FlightStatusTypes';
import { colors } from '#/config/theme';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { FlightStatusGroup } from '#/reducers/flightStatus';

import FlightStatusResultSegment from './FlightStatusResultSegment';
import { describeRoute } from './describeRoute';
import { formatFlightNumber } from './segmentTexts';

export interface ResultItemProps {
  flightStatusItem: FlightStatusGroup;
  airportsMapModel: AirportsMapUIModel;
  isSavedList: boolean;
  storefront: string;
  language: string;
  isConnected: boolean;
  isUpdating: boolean;
  loadingFailed: boolean;
  handleNotify: (item: FlightStatusGroup, value: boolean) => void;
}

const FlightStatusResultItem = ({
  flightStatusItem,
  airportsMapModel,
  isSavedList,
  isUpdating,
  handleNotify,
  ...flight
}: ResultItemProps) => {
  const { segments, notifications } = flightStatusItem;
  const route = describeRoute(flightStatusItem, airportsMapModel);
  const hasArrived = segments.at(-1)?.status === FlightStatusTypes.ARRIVED;
  return (
    <Card marginBottom={12} paddingVertical={0} style={softShadow}>
      {isSavedList && (
        <Text level={2} variant="title" style={styles.route}>
          {route}
        </Text>
      )}
      {segments.map((leg, index) => (
        <FlightStatusResultSegment
          {...flight}
          airportsMapModel={airportsMapModel}
          key={leg.segment.segmentCode ?? index}
          knownAt={flightStatusItem.knownAt}
          leg={leg}
          legCount={segments.length}
          legIndex={index + 1}
          loading={isUpdating}
        />
      ))}
      {(notifications || !hasArrived) && (
        <View style={styles.notification}>
          <NotificationSection
            desc={
              notifications
                ? 'NATIVE_FLIGHT_DETAIL_NOTIFICATION_OFF'
                : 'NATIVE_FLIGHT_DETAIL_NOTIFICATION_ON'
            }
            iconName="BELL"
            onValueChange={(value) => handleNotify(flightStatusItem, value)}
            subject={`${formatFlightNumber(segments[0]?.segment)}, ${route}`}
            switchDisabled={isUpdating}
            title="NATIVE_FLIGHT_DETAIL_NOTIFICATION_TITLE"
            mutedTitle="NATIVE_FLIGHT_STATUS_FOLLOWED"
            value={notifications}
          />
        </View>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  route: {
    paddingVertical: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  notification: {
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
  },
});

export default memo(FlightStatusResultItem);
