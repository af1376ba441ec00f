/*
 * Draws the icons of a field in a fixed order: checkmark, clear button, password eye, the field's
 * own icon, then any children. The caller decides which of them appear, and presses go back to it
 * through callbacks. Only the checkmark adds timing of its own.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import TranslateManager from '#/config/TranslateManager';
import { type GlyphName, metrics } from '#/config/theme';
import Icon from '#/components/controls/icon/Icon';
import { getGlyphLabel } from '#/components/controls/icon/glyphLabels';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import Touchable from '#/components/controls/touchable/Touchable';
import { styles } from './textField.styles';

/**
 * Called without `metrics` in front, so the function must not rely on `this`.
 */
const scaled = metrics.getScaledRoundedValue;

/**
 * Extends the touch area by 20 on each side, so a button 18 wide reacts across 58.
 */
const touchMargin = { top: 20, bottom: 20, left: 20, right: 20 };

/** Appears after a delay, so that it does not flicker while the user types. */
const ValidCheckmark = () => (
  <TransitionView to={{ opacity: useHasElapsed(500) ? 1 : 0 }} duration={100}>
    <Icon name="CHECK" color="QV_GREEN" lineHeight={20} size={scaled(12)} />
  </TransitionView>
);

interface ClearButtonProps {
  isLight?: boolean;
  /**
   * With -1 the button can still be pressed, but the Tab key skips it.
   */
  tabIndex?: 0 | -1;
  onPress: () => void;
}

export const ClearButton = ({ isLight = false, tabIndex = 0, onPress }: ClearButtonProps) => (
  <Touchable
    aria-label={TranslateManager.get('NATIVE_FORM_CLEAR_FIELD')}
    tabIndex={tabIndex}
    hitSlop={touchMargin}
    onPress={onPress}
    style={[styles.clear, isLight && styles.lightClear]}
  >
    <Icon name="CROSS" color="WHITE" lineHeight={scaled(8)} size={scaled(8)} />
  </Touchable>
);

/**
 * The glyph stands for what a press will do, not for the current state: a visible password gets
 * `HIDE_PASSWORD`. The spoken label comes from the same glyph, so the two always agree.
 */
const PasswordEye = ({ isShown, onPress }: { isShown: boolean; onPress: () => void }) => {
  const glyph = isShown ? 'HIDE_PASSWORD' : 'SHOW_PASSWORD';
  return (
    <Touchable
      aria-label={getGlyphLabel(glyph)}
      hitSlop={touchMargin}
      onPress={onPress}
      style={styles.eye}
    >
      <Icon name={glyph} size={18} />
    </Touchable>
  );
};

interface Props {
  /**
   * Turning this off unmounts the checkmark, so its delay starts again the next time.
   */
  showsCheck: boolean;
  showsClear: boolean;
  clearIsLight: boolean;
  onClear: () => void;
  /**
   * Leave this out for fields without a password. The caller holds `isShown` and changes it in
   * `onPress`.
   */
  eye?: { isShown: boolean; onPress: () => void };
  icon?: GlyphName | null;
  checkMargin: boolean;
  /**
   * Pass the unscaled value, as it is scaled here. A 0 still counts as set, and the margin comes
   * last in the style list, so it overrides a right margin from the styles before it.
   */
  marginRight?: number;
  children?: ReactNode;
}

export const TextFieldIcons = (props: Props) => (
  <View
    style={[
      styles.icons,
      props.checkMargin && styles.spaceForControl,
      props.marginRight !== undefined && { marginRight: metrics.scale(props.marginRight) },
    ]}
  >
    {props.showsCheck && <ValidCheckmark />}
    {props.showsClear && (
      // This button disappears when the field loses the focus. If it had the keyboard focus, that
      // would be lost.
      <ClearButton isLight={props.clearIsLight} onPress={props.onClear} tabIndex={-1} />
    )}
    {props.eye && <PasswordEye {...props.eye} />}
    {props.icon && <Icon name={props.icon} size={12} />}
    {props.children}
  </View>
);
