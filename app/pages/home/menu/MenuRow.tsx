import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { KorvelBlue } from '#/components/controls/svg-icons';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import { type MenuItem, menuItemsTypes, type SectionChange, type SectionItem } from './menuItems';

export interface MenuRowHandlers {
  onPressItem: (item: SectionItem) => void;
  onChangeSection: (item: SectionChange) => void;
}

interface Props extends MenuRowHandlers {
  item: MenuItem;
  hasDeviceToken: boolean;
}

const ripple = Touchable.Ripple('GREY_LIGHT_EXTRA', false);

const ItemIcon = ({ item, hasDeviceToken }: { item: SectionItem; hasDeviceToken: boolean }) => (
  <View aria-hidden style={styles.image}>
    {item.icon ? (
      <Icon
        name={item.icon}
        size={item.iconSize}
        lineHeight={(item.iconSize ?? 0) + 2}
        color="QV_LIGHT_BLUE"
      />
    ) : (
      <KorvelBlue width={60} height={25} />
    )}
    {item.icon === 'NOTIFICATIONS' && !hasDeviceToken && (
      <View style={styles.badge}>
        <Text variant="caption" tone="inverse">
          !
        </Text>
      </View>
    )}
  </View>
);

export const MenuRow = ({ item, hasDeviceToken, onPressItem, onChangeSection }: Props) => {
  const t = useTranslations();
  if (item.type === menuItemsTypes.GROUP_TITLE) {
    return (
      <Text level={3} variant="caption" tone="secondary" style={styles.groupTitle}>
        {item.title}
      </Text>
    );
  }
  if (item.type === menuItemsTypes.SECTION_ITEM) {
    return (
      <Touchable background={ripple} onPress={() => onPressItem(item)} style={styles.row}>
        <ItemIcon item={item} hasDeviceToken={hasDeviceToken} />
        <Text style={styles.title}>{item.title}</Text>
        {item.subtitle && (
          <Text variant="caption" tone="secondary">
            {item.subtitle}
          </Text>
        )}
      </Touchable>
    );
  }
  const isHeader = item.type === menuItemsTypes.SECTION_HEADER;
  const glyph = (
    <Icon
      name={item.icon}
      size={item.iconSize}
      lineHeight={item.iconSize + 2}
      color="QV_BRAND_BLUE"
    />
  );
  return (
    <Touchable
      background={ripple}
      aria-label={isHeader ? `${t('NATIVE_A11Y_BACK')}: ${item.title}` : undefined}
      onPress={() => onChangeSection(item)}
      style={[styles.row, isHeader && styles.headerRow]}
    >
      {isHeader && glyph}
      <Text variant={isHeader ? 'strong' : 'body'} style={styles.title}>
        {item.title}
      </Text>
      {!isHeader && glyph}
    </Touchable>
  );
};

const BADGE_SIZE = 18;

const styles = StyleSheet.create({
  groupTitle: {
    paddingTop: 20,
    paddingBottom: 8,
    paddingHorizontal: 16,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  headerRow: { backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  image: { width: 32, alignItems: 'center' },
  title: { flex: 1 },
  badge: {
    position: 'absolute',
    top: -7,
    left: 22,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: colors.QV_RED,
  },
});
