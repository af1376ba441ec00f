/*
 * Draws the row of tabs at the lower edge. It keeps no state: a press passes the tab's index to
 * `Navigation`, and the highlight moves when a node with another `selected` arrives.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { manualActivationProps } from '#/platform/keyboard';
import { getFontShrinkFactor } from '#/platform/font-scale';
import { PressArea } from '#/platform/touch';

import type { TabsNode } from './layout';
import { Navigation } from './Navigation';
import type { BottomTabOptions } from './options';
import { HostIcon } from './TopBar';

/** Five labels have to fit side by side. */
const MAX_FONT_SCALE = 1.2;

interface TabProps {
  tab?: BottomTabOptions;
  index: number;
  isSelected: boolean;
}

/**
 * On a switch from tab 0 to tab 2, `isSelected` changes for these two alone. The others skip the
 * render as long as their `tab` object is the same.
 */
const Tab = memo(({ tab = {}, index, isSelected }: TabProps) => {
  // A selected tab without an icon of its own for that state keeps the normal one. The colours
  // have no such fallback.
  const icon = isSelected ? (tab.selectedIcon ?? tab.icon) : tab.icon;
  const color = isSelected ? tab.selectedTextColor : tab.textColor;
  // An unset size stays undefined and leaves the default of `Text`. The shrink factor gets the
  // same limit as the label's `maxFontSizeMultiplier`, so change both together.
  const fontSize = tab.fontSize && tab.fontSize * getFontShrinkFactor(MAX_FONT_SCALE);
  return (
    <PressArea
      role="tab"
      aria-selected={isSelected}
      testID={tab.testID}
      onPress={() => Navigation.pressTab(index)}
      // A second press returns to the tab's first screen, so it must not be ignored as part of a
      // double tap.
      delayTime={0}
      style={styles.tab}
    >
      {icon && (
        <HostIcon
          icon={icon}
          size={24}
          color={isSelected ? tab.selectedIconColor : tab.iconColor}
        />
      )}
      <Text
        numberOfLines={2}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={[styles.label, { color, fontSize, fontFamily: tab.fontFamily }]}
      >
        {tab.text}
      </Text>
    </PressArea>
  );
});

/**
 * The bar pads itself by the bottom inset, which is why `StackFrame` removes that inset from a
 * stack above tabs. A tab's position in the array is its identity for `selected` and `pressTab`.
 */
export const TabBar = ({ tabs: { tabs, selected, options } }: { tabs: TabsNode }) => {
  const { bottom } = useSafeAreaInsets();
  const { backgroundColor, borderColor, borderWidth } = options.bottomTabs ?? {};
  return (
    <View
      role="tablist"
      {...manualActivationProps}
      style={[
        styles.bar,
        { paddingBottom: bottom, backgroundColor, borderColor, borderTopWidth: borderWidth },
      ]}
    >
      {tabs.map((stack, index) => (
        <Tab
          key={stack.id}
          tab={stack.options.bottomTab}
          index={index}
          isSelected={index === selected}
        />
      ))}
    </View>
  );
};

/**
 * Tabs share the width evenly: five of them on a width of 400 get 80 each. The height is a
 * minimum, so labels of two lines can make the bar taller.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tab: { flex: 1, minHeight: 56, alignItems: 'center', justifyContent: 'center', gap: 4 },
  label: { maxWidth: '100%', textAlign: 'center' },
});
