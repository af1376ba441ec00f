import { StyleSheet, Text } from 'react-native';

import { CollapsibleSummaryBox } from '#/components/form/collapsible-summary';
import { Card } from '#/components/layout/card';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

/** What it means to wait for a free seat. */
export const StandbyNotice = () => (
  <Card>
    <CollapsibleSummaryBox
      open
      title={
        <Text style={styles.title}>
          {TranslateManager.get('NATIVE_STANDBY_RESERVATION_DISCLAIMER_TITLE')}
        </Text>
      }
      info={
        <Text style={styles.text}>
          {TranslateManager.get('NATIVE_STANDBY_RESERVATION_DISCLAIMER_SUBTITLE')}
        </Text>
      }
    >
      <Text style={styles.text}>
        {TranslateManager.get('NATIVE_STANDBY_RESERVATION_DISCLAIMER_DESCRIPTION')}
      </Text>
    </CollapsibleSummaryBox>
  </Card>
);

const styles = StyleSheet.create({
  title: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontMedium,
  },
  text: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
    lineHeight: metrics.getScaledRoundedValue(21),
  },
});
