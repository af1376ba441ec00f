import { memo } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import Touchable from '#/components/touchable';
import { slopFor } from '#/components/touchable/hitSlop';
import { styles } from './segmented.styles';

export interface TabStyles {
  tabsContainerStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  activeTabStyle?: StyleProp<ViewStyle>;
  tabTextStyle?: StyleProp<TextStyle>;
  activeTabTextStyle?: StyleProp<TextStyle>;
}

interface TabOptionProps extends TabStyles {
  text: string;
  isActive: boolean;
  disabled?: boolean;
  onPress: () => void;
}

const TabOption = ({ text, isActive, disabled, onPress, ...look }: TabOptionProps) => (
  <Touchable
    aria-checked={isActive}
    disabled={disabled}
    hitSlop={slopFor(30)}
    onPress={onPress}
    onPressOpacity={1}
    role="radio"
    style={[
      styles.tab,
      isActive && styles.activeTab,
      look.tabStyle,
      isActive && look.activeTabStyle,
    ]}
  >
    <View style={[styles.marker, isActive && styles.activeMarker]}>
      <View style={styles.dot} />
    </View>
    <Text
      numberOfLines={1}
      style={[
        styles.text,
        isActive && styles.activeText,
        look.tabTextStyle,
        isActive && look.activeTabTextStyle,
      ]}
    >
      {text}
    </Text>
  </Touchable>
);

export interface SegmentedControlTabProps extends TabStyles {
  /** The tabs' texts. */
  values: readonly string[];
  /** Several tabs may be lit, those of `selectedIndices`; each press is reported. */
  multiple?: boolean;
  selectedIndex?: number;
  selectedIndices?: readonly number[];
  disabled?: boolean;
  onTabPress?: (index: number) => void;
}

/** A row of pill-shaped tabs. It holds nothing and reports presses. */
const SegmentedControlTabView = ({
  values,
  multiple = false,
  selectedIndex = 0,
  selectedIndices = [0],
  disabled,
  onTabPress,
  ...look
}: SegmentedControlTabProps) => (
  <View role="radiogroup" style={[styles.tabs, look.tabsContainerStyle]}>
    {values.map((text, index) => {
      const isActive = multiple ? selectedIndices.includes(index) : selectedIndex === index;
      return (
        <TabOption
          {...look}
          key={`${index}${text}`}
          disabled={disabled}
          isActive={isActive}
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
