import { memo } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Touchable from '#/components/controls/touchable/Touchable';
import { getHitSlop } from '#/components/controls/touchable/getHitSlop';
import { MAX_FONT_SCALE } from '#/config/theme';
import { getOptionWidth } from '../getOptionWidth';
import { getErrorAccessibilityProps } from '../text/getErrorAccessibilityProps';
import { BORDER, styles, TAB_GAP, TAB_HEIGHT } from './segmented.styles';

interface TabStyles {
  tabsContainerStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  activeTabStyle?: StyleProp<ViewStyle>;
  tabTextStyle?: StyleProp<TextStyle>;
  activeTabTextStyle?: StyleProp<TextStyle>;
}

interface TabOptionProps extends TabStyles {
  text: string;
  isActive: boolean;
  flexBasis: DimensionValue;
  disabled?: boolean;
  role: 'checkbox' | 'radio';
  onPress: () => void;
}

/** The press areas of two tabs meet in the middle of the gap. */
const HIT_SLOP = {
  ...getHitSlop(TAB_HEIGHT - 2 * BORDER),
  left: TAB_GAP / 2 + BORDER,
  right: TAB_GAP / 2 + BORDER,
};

const TabOption = ({
  text,
  isActive,
  flexBasis,
  disabled,
  role,
  onPress,
  ...customStyles
}: TabOptionProps) => {
  const textStyle = StyleSheet.flatten([
    styles.text,
    isActive && styles.activeText,
    customStyles.tabTextStyle,
    isActive && customStyles.activeTabTextStyle,
  ]);
  const { color } = textStyle;
  return (
    <Touchable
      aria-checked={isActive}
      disabled={disabled}
      hitSlop={HIT_SLOP}
      onPress={onPress}
      onPressOpacity={1}
      role={role}
      style={[
        styles.tab,
        { flexBasis },
        isActive && styles.activeTab,
        customStyles.tabStyle,
        isActive && customStyles.activeTabStyle,
      ]}
    >
      <View style={[styles.marker, { borderColor: color }]}>
        <View style={[styles.dot, isActive && { backgroundColor: color }]} />
      </View>
      <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={textStyle}>
        {text}
      </Text>
    </Touchable>
  );
};

export interface SegmentedControlTabProps extends TabStyles {
  values: readonly string[];
  /**
   * All tabs in `selectedIndices` are active, and `onTabPress` also reports presses on active tabs.
   */
  multiple?: boolean;
  selectedIndex?: number;
  selectedIndices?: readonly number[];
  disabled?: boolean;
  onTabPress?: (index: number) => void;
  accessibilityLabel?: string;
  errorId?: string;
}

const SegmentedControlTabView = ({
  values,
  multiple = false,
  selectedIndex = 0,
  selectedIndices = [0],
  disabled,
  onTabPress,
  accessibilityLabel,
  errorId,
  ...customStyles
}: SegmentedControlTabProps) => (
  <View
    {...getErrorAccessibilityProps(errorId)}
    accessibilityLabel={accessibilityLabel}
    role={multiple ? 'group' : 'radiogroup'}
    style={[styles.tabs, customStyles.tabsContainerStyle]}
  >
    {values.map((text, index) => {
      const isActive = multiple ? selectedIndices.includes(index) : selectedIndex === index;
      return (
        <TabOption
          {...customStyles}
          key={`${index}${text}`}
          disabled={disabled}
          isActive={isActive}
          flexBasis={getOptionWidth(values.length)}
          role={multiple ? 'checkbox' : 'radio'}
          onPress={() => {
            if (multiple || !isActive) {
              onTabPress?.(index);
            }
          }}
          text={text}
        />
      );
    })}
  </View>
);

export const SegmentedControlTab = memo(SegmentedControlTabView);
