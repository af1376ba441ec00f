/*
 * Overlays a text field with marks for its state and actions, driven by props alone: the parent
 * decides which ones appear and handles the presses. The check mark and the glyph share one
 * handler, while the cross has its own. The overlay takes no space in the layout, so the field
 * must reserve room for it.
 */
import { StyleSheet, View } from 'react-native';

import TranslateManager from '#/config/TranslateManager';
import { colors, type GlyphName, metrics } from '#/config/theme';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { slopFor } from '#/components/controls/touchable/hitSlop';

/**
 * The flags and `icon` are independent, so between zero and three marks can appear.
 */
interface FieldMarksProps {
  textColor?: string;
  isLight: boolean;
  showValid: boolean;
  showClear: boolean;
  icon?: GlyphName;
  onClear: () => void;
  onIconPress?: () => void;
}

/** What stands over the right end of the field: the check mark, the cross and the glyph. */
export const FieldMarks = (props: FieldMarksProps) => {
  const { textColor, isLight, showValid, showClear, icon, onClear, onIconPress } = props;
  // Stays undefined without a text color, so that the style then sets no color over the `color`
  // prop.
  const textPaint = textColor ? { color: textColor } : undefined;
  return (
    <View style={styles.marks}>
      {showValid && (
        <Icon
          name="CHECK"
          size={11}
          color={isLight ? 'WHITE_60_ALPHA' : 'QV_GREEN'}
          style={textPaint}
          onPress={onIconPress}
        />
      )}
      {showClear && (
        <Touchable
          accessibilityLabel={TranslateManager.get('NATIVE_FORM_CLEAR_FIELD')}
          onPress={onClear}
          hitSlop={slopFor(BADGE, BADGE)}
          style={[styles.badge, isLight && styles.lightBadge, icon && styles.besideIcon]}
        >
          <Icon name="CROSS" color="WHITE" size={8} lineHeight={8} />
        </Touchable>
      )}
      {icon && (
        <Icon name={icon} size={20} lineHeight={20} style={textPaint} onPress={onIconPress} />
      )}
    </View>
  );
};

/**
 * The component above reads this only when it renders, after the module has loaded. `styles` reads
 * it at once, so it must stay above them.
 */
const BADGE = 15 * metrics.scaleCoefficient;

/**
 * Half the badge's size as radius makes it a circle: 15 wide with a radius of 7.5 at a scale
 * coefficient of 1.
 */
const styles = StyleSheet.create({
  marks: {
    position: 'absolute',
    right: 0,
    top: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  badge: {
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLACK_40_ALPHA,
  },
  lightBadge: { backgroundColor: colors.WHITE_30_ALPHA },
  besideIcon: { marginRight: 12 * metrics.scaleCoefficient },
});
