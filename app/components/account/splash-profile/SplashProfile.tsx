import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Strong, Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { useMinute } from '#/platform/clock/useMinute';

import { getGreetingKey } from './greeting';

interface Props {
  name?: string;
  withLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

const SplashProfile = ({ name = '', withLine = false, style }: Props) => {
  const t = useTranslations();
  useMinute();
  return (
    <View style={[styles.header, style]}>
      <Icon name="LOGO" color="WHITE" size={LOGO_SIZE} lineHeight={LOGO_SIZE} />
      <Text variant="lead" tone="inverse" style={styles.greeting}>
        {t(getGreetingKey())}
        {name !== '' && (
          <>
            , <Strong>{name}</Strong>
          </>
        )}
      </Text>
      {withLine && <View style={styles.line} />}
    </View>
  );
};

export default memo(SplashProfile);

const LOGO_SIZE = Math.max(24, 24 * metrics.scaleCoefficient);

const styles = StyleSheet.create({
  header: { width: '100%' },
  greeting: { marginTop: 8 },
  line: {
    width: metrics.width - 2 * metrics.padding,
    height: 1,
    marginTop: 12,
    backgroundColor: colors.WHITE,
    opacity: 0.5,
  },
});
