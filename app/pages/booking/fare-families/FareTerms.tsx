import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { KeyEnding } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import checkInHours from '#/static/seeds/checkInHours.json';

import { FareBookingClasses } from './FareBookingClasses';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FARES_TERMS: {
      fareName: KeyEnding<'NATIVE_BOOKING_FARE_TERMS_COPY_'>;
    };
  }
}

const Row = ({
  route,
  classes,
  isHeader,
}: {
  route: string;
  classes: string;
  isHeader?: boolean;
}) => (
  <View style={styles.row}>
    <Text
      style={styles.route}
      tone={isHeader ? 'default' : 'secondary'}
      variant={isHeader ? 'strong' : 'body'}
    >
      {route}
    </Text>
    <Text
      center
      style={styles.classes}
      tone={isHeader ? 'default' : 'secondary'}
      variant={isHeader ? 'strong' : 'body'}
    >
      {classes}
    </Text>
  </View>
);

const FareTerms = ({ fareName }: PropsOf<'BOOKING_FARES_TERMS'>) => {
  const t = useTranslations();
  return (
    <Page background="white">
      <View>
        <Row
          classes={t('NATIVE_BOOKING_FARE_TERMS_TABLE_FARE_TYPE')}
          isHeader
          route={t('NATIVE_BOOKING_FARE_TERMS_TABLE_FLIGHT_TYPE')}
        />
        {FareBookingClasses[fareName].map(([region, classes]) => (
          <Row
            key={region}
            classes={classes}
            route={t(`NATIVE_BOOKING_FARE_TERMS_TABLE_${region}`)}
          />
        ))}
      </View>
      <Markdown
        rules={{
          listItem: ({ children }) => (
            <View style={styles.item}>
              <View style={styles.check}>
                <Icon color="QV_LIGHT_BLUE" lineHeight={12} name="CHECK" size={12} />
              </View>
              <Text style={styles.itemText} tone="secondary">
                {children}
              </Text>
            </View>
          ),
        }}
      >
        {t(`NATIVE_BOOKING_FARE_TERMS_COPY_${fareName}`, { hours: checkInHours.basicFare })}
      </Markdown>
    </Page>
  );
};

FareTerms.navigatorOptions = createTopBar({
  title: 'NATIVE_FARES_TERMS_PAGE_TITLE',
  showClose: true,
});

export default FareTerms;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  route: { flex: 3, paddingRight: 8 },
  classes: { flex: 2, paddingVertical: 8 },
  item: { flexDirection: 'row', gap: 10 },
  check: { paddingTop: 4 },
  itemText: { flex: 1 },
});
