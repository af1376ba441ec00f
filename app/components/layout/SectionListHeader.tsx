/*
 * Draws the title row of a list section, with an optional icon before the title.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, type GlyphName, metrics } from '#/config/theme';

import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';

export interface SectionListHeaderProps {
  title?: string;
  icon?: GlyphName;
  iconSize?: number;
}

const SectionListHeaderView = ({ title = '', icon, iconSize }: SectionListHeaderProps) => {
  // Without a title the whole row is left out, icon included, so it takes no height in the list.
  if (!title) return null;
  return (
    <View style={styles.row}>
      {icon && (
        <View style={styles.iconBox}>
          <Icon name={icon} size={iconSize} lineHeight={iconSize} />
        </View>
      )}
      <Text level={2} tone="secondary">
        {title}
      </Text>
    </View>
  );
};

const scaled = metrics.scale;

/**
 * The negative margin pulls the row up by one hairline, over the lower edge of what is above it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    height: scaled(70),
    marginTop: -StyleSheet.hairlineWidth,
    paddingHorizontal: scaled(20),
    paddingVertical: scaled(10),
    backgroundColor: colors.GREY_BACKGROUND,
  },
  iconBox: { justifyContent: 'center', width: scaled(21), height: scaled(18) },
});

/**
 * When the list renders again, `memo` skips the headers whose title, icon and icon size are
 * unchanged.
 */
export const SectionListHeader = memo(SectionListHeaderView);
