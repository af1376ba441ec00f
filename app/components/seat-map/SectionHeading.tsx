import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonIcon } from '#/components/controls/button-icon';
import { Icon } from '#/components/controls/icon';
import { useHasRoom } from '#/components/layout/useHasRoom';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text, useTexts } from '#/components/text';
import { colors, growWithType } from '#/config/theme';
import type { FrontCabin } from '#/models/trips/frontCabin';

import { sectionColor } from './aircraft';
import { useSectionTexts } from './sectionTexts';

interface Props {
  code: string;
  cabin: FrontCabin;
  /** The line beside the name, such as "Up to $340 MXN". */
  price?: string;
  onShowMore?: (code: string) => void;
}

/** Names a part of the cabin, and what one gets there. */
export const SectionHeading = memo(({ code, cabin, price, onShowMore }: Props) => {
  const t = useTexts();
  const { title, highlight } = useSectionTexts(code, cabin);
  // For another traveller the price alone changes.
  const showMore = useStableCallback(() => onShowMore?.(code));
  // Large letters need their room.
  const hasSigns = useHasRoom() && code === 'EXIT_ROW';
  return (
    <View style={styles.heading}>
      <View style={[styles.colour, { backgroundColor: colors[sectionColor(code)] }]} />
      {hasSigns && <Icon name="ROW_EXIT" color="QV_RED" size={22} lineHeight={24} flip />}
      <View style={styles.texts}>
        <Text variant="strong" level={2}>
          {title}
        </Text>
        {/* All prices stand on the same line: the signs of the exit leave none room beside the name. */}
        <View style={styles.line}>
          <View style={styles.highlight}>
            {highlight && (
              <Text variant="caption" tone="quiet">
                {highlight}
              </Text>
            )}
          </View>
          {price && <Text variant="caption">{price}</Text>}
        </View>
        {code === 'FIRST_CLASS' && cabin === 'ALTIVA_LIGHT' && (
          <Text variant="caption" tone="quiet">
            {t('NATIVE_BOOKGIN_SEAT_SELECTION_TOURIST_CABIN')}
          </Text>
        )}
      </View>
      {code !== 'COACH' && onShowMore && (
        <ButtonIcon
          icon="INFO"
          color="QV_BRAND_BLUE"
          fontSize={16}
          lineHeight={16}
          width={16}
          height={16}
          touchablePadding={14}
          style={styles.more}
          accessibilityLabel={t('NATIVE_SEATMAP_ABOUT_SECTION', { section: title })}
          onPress={showMore}
        />
      )}
      {hasSigns && <Icon name="ROW_EXIT" color="QV_RED" size={22} lineHeight={24} />}
    </View>
  );
});

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 20,
    marginBottom: 4,
    paddingHorizontal: 10,
  },
  colour: { width: 4, alignSelf: 'stretch', borderRadius: 2 },
  texts: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  // Between the signs of the exit, narrow phones have no room for both. One that could also shrink would never let the
  // price go below it there.
  highlight: { flexGrow: 1, flexBasis: growWithType(80) },
  // Its room to press may reach into the gaps.
  more: { marginHorizontal: -8 },
});
