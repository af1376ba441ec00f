/*
 * Renders the heading above a section's seats: its title between two lines, then whichever of
 * highlight, cabin note, price and exit signs apply. Section code and cabin together select the
 * texts, while the code alone selects the color of the lines. The heading is memoized, because a
 * seat map can re-render often while its headings stay the same.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Icon from '#/components/controls/icon/Icon';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';

import { getSectionColor } from './aircraft';
import { useSectionTexts } from './sectionTexts';

interface Props {
  code: string;
  cabin: PremiumCabin;
  /**
   * Ready-made text, so `memo` compares it by value. Left out when empty.
   */
  price?: string;
  /**
   * Receives the section's `code`. Without it there is no info button, and COACH has none in
   * either case.
   */
  onShowMore?: (code: string) => void;
}

/**
 * `memo` compares the props shallowly: a caller that passes a new `onShowMore` on each render
 * makes every heading render again.
 */
export const SectionHeading = memo(({ code, cabin, price, onShowMore }: Props) => {
  const t = useTranslations();
  const { title, highlight } = useSectionTexts(code, cabin);
  // Stable, so that a change of traveler re-renders only headings with another price.
  const showMore = useStableCallback(() => onShowMore?.(code));
  // A code that `getSectionColor` doesn't know gives black.
  const color = colors[getSectionColor(code)];
  // One element, rendered on both sides of the title.
  const line = <View style={[styles.line, { backgroundColor: color }]} />;
  // Both conditions matter: the other sections of such an aircraft keep their usual look. When
  // true, the title differs in color from its lines, and an extra caption follows the highlight.
  const isLight = code === 'FIRST_CLASS' && cabin === 'ALTIVA_LIGHT';
  return (
    <View style={styles.heading}>
      <View style={styles.name}>
        {line}
        <Text
          variant="strong"
          level={2}
          color={isLight ? colors.ALTIVA_LIGHT_BENEFIT : color}
          style={styles.title}
        >
          {title}
        </Text>
        {code !== 'COACH' && onShowMore && (
          <ButtonIcon
            icon="INFO"
            color="QV_BRAND_BLUE"
            fontSize={14}
            lineHeight={14}
            width={15}
            height={15}
            touchablePadding={15}
            style={styles.more}
            accessibilityLabel={t('NATIVE_SEATMAP_ABOUT_SECTION', { section: title })}
            onPress={showMore}
          />
        )}
        {line}
      </View>
      {highlight && (
        <Text variant="caption" tone="secondary" center>
          {highlight}
        </Text>
      )}
      {isLight && (
        <Text variant="caption" center color={colors.QV_LIGHT_BLUE_ALT}>
          {t('NATIVE_BOOKGIN_SEAT_SELECTION_TOURIST_CABIN')}
        </Text>
      )}
      {price && (
        <Text variant="caption" center>
          {price}
        </Text>
      )}
      {code === 'EXIT_ROW' && (
        <View style={styles.exits}>
          <Icon name="ROW_EXIT" color="QV_RED" size={32} lineHeight={32} flip />
          <Icon name="ROW_EXIT" color="QV_RED" size={32} lineHeight={32} />
        </View>
      )}
    </View>
  );
});

/**
 * The two lines share the width that the title leaves. A long title shrinks and wraps, while each
 * line keeps at least 12 points. `exits` pushes its two icons to opposite edges; the left one is
 * mirrored.
 */
const styles = StyleSheet.create({
  heading: { marginTop: 20, paddingHorizontal: 10 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  line: { flex: 1, minWidth: 12, height: 1 },
  title: { flexShrink: 1, textAlign: 'center' },
  more: { margin: -12 },
  exits: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 10 },
});
