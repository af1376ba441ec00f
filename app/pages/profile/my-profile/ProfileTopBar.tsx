import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors, type GlyphName, metrics } from '#/config/theme';
import { useScreenId } from '#/platform/navigation';

interface NavAction {
  titleKey: TranslationKey;
  iconName: GlyphName;
  page: 'MY_PROFILE_MY_PROFILE_INFORMATION' | 'MY_PAYMENT_METHODS' | 'MY_PROFILE_PASSENGERS_INFO';
}

const PROFILE_TOP_BAR_NAV_ACTIONS: readonly NavAction[] = [
  {
    titleKey: 'NATIVE_PROFILE_NAV_BAR_MY_PROFILE',
    iconName: 'PROFILE',
    page: ScreenNames.MY_PROFILE_MY_PROFILE_INFORMATION,
  },
  {
    titleKey: 'NATIVE_PROFILE_NAV_BAR_WALLET',
    iconName: 'WALLET',
    page: ScreenNames.MY_PAYMENT_METHODS,
  },
  {
    titleKey: 'NATIVE_PROFILE_NAV_BAR_PASSENGERS_INFORMATION',
    iconName: 'PASSENGERS',
    page: ScreenNames.MY_PROFILE_PASSENGERS_INFO,
  },
];

export const ProfileTopBar = ({ title }: { title: string }) => {
  const t = useTranslations();
  const componentId = useScreenId();
  return (
    <View pointerEvents="box-none" style={styles.bar}>
      <Text
        level={1}
        variant="heading"
        tone="inverse"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={styles.title}
      >
        {title}
      </Text>
      <View style={styles.actions}>
        {PROFILE_TOP_BAR_NAV_ACTIONS.map(({ titleKey, iconName, page }) => (
          <Touchable
            key={page}
            onPress={() => NavigationService.push(componentId, { screen: page })}
            style={styles.action}
          >
            <View style={styles.ring}>
              <Icon name={iconName} color="WHITE" size={14} lineHeight={16} />
            </View>
            <Text variant="caption" tone="inverse" maxFontSizeMultiplier={1.2}>
              {t(titleKey)}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
};

const { padding, scale } = metrics;
const RING_SIZE = scale(30);

export const PROFILE_TOP_BAR_HEIGHT = scale(100);

const styles = StyleSheet.create({
  bar: { height: PROFILE_TOP_BAR_HEIGHT, justifyContent: 'flex-end', paddingHorizontal: padding },
  title: { marginBottom: scale(8) },
  actions: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.WHITE_50_ALPHA,
  },
  action: { flexDirection: 'row', alignItems: 'center', gap: 6, height: scale(52) },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: RING_SIZE,
    height: RING_SIZE,
    borderWidth: 1,
    borderRadius: RING_SIZE / 2,
    borderColor: colors.WHITE,
  },
});
