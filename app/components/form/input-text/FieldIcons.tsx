/*
 * Draws a check mark, a clear button and a glyph over the right end of a text input, each only
 * when asked for. It also calculates the width they take, which the input needs as padding because
 * the overlay itself takes no space in the layout. The calculation and the styles share their
 * constants, so a change to the arrangement must be made in both.
 */
import { StyleSheet, View } from 'react-native';

import TranslateManager from '#/config/TranslateManager';
import { colors, type GlyphName, metrics } from '#/config/theme';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { getHitSlop } from '#/components/controls/touchable/getHitSlop';

interface VisibleIcons {
  showValid: boolean;
  showClear: boolean;
  icon?: GlyphName;
}

interface FieldIconsProps extends VisibleIcons {
  textColor?: string;
  isLight: boolean;
  onClear: () => void;
  onIconPress?: () => void;
}

const BADGE = 15 * metrics.scaleCoefficient;
/**
 * Added to the gap between the clear button and the glyph; without a glyph, neither the style nor
 * the width includes it.
 */
const BESIDE_ICON = 12 * metrics.scaleCoefficient;
const GAP = 8;
const CHECK = 11;
const ICON = 20;

/**
 * Each visible icon counts with one gap, which leaves a gap between the text and the first icon.
 * With a scale coefficient of 1, all three take 19 + 35 + 28 = 82; the check mark alone takes 19.
 */
export const getIconsWidth = ({ showValid, showClear, icon }: VisibleIcons): number =>
  (showValid ? CHECK + GAP : 0) +
  (showClear ? BADGE + GAP + (icon ? BESIDE_ICON : 0) : 0) +
  (icon ? ICON + GAP : 0);

export const FieldIcons = (props: FieldIconsProps) => {
  const { textColor, isLight, showValid, showClear, icon, onClear, onIconPress } = props;
  const colorStyle = textColor ? { color: textColor } : undefined;
  return (
    <View style={styles.icons}>
      {showValid && (
        <Icon
          name="CHECK"
          size={CHECK}
          color={isLight ? 'WHITE_60_ALPHA' : 'QV_GREEN'}
          style={colorStyle}
          onPress={onIconPress}
        />
      )}
      {showClear && (
        <Touchable
          accessibilityLabel={TranslateManager.get('NATIVE_FORM_CLEAR_FIELD')}
          onPress={onClear}
          hitSlop={getHitSlop(BADGE, BADGE)}
          style={[styles.badge, isLight && styles.lightBadge, icon && styles.besideIcon]}
        >
          <Icon name="CROSS" color="WHITE" size={8} lineHeight={8} />
        </Touchable>
      )}
      {icon && (
        <Icon name={icon} size={ICON} lineHeight={ICON} style={colorStyle} onPress={onIconPress} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  icons: {
    position: 'absolute',
    right: 0,
    top: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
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
  besideIcon: { marginRight: BESIDE_ICON },
});
