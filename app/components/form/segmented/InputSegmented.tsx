import { memo, useState } from 'react';
import { dark, light as lightStyles } from './segmented.styles';
import { SegmentedControlTab, type SegmentedControlTabProps } from './SegmentedControlTab';

interface InputSegmentedProps extends Omit<SegmentedControlTabProps, 'onTabPress'> {
  onChange?: (text: string, index: number) => void;
  onTabPress?: (text: string, index: number) => void;
  light?: boolean;
  enabled?: boolean;
}

/** Selects a pressed tab at once. Every change of `selectedIndex` replaces the selection. */
const InputSegmentedView = ({
  values,
  selectedIndex = 0,
  onChange,
  onTabPress,
  light = false,
  enabled = true,
  ...props
}: InputSegmentedProps) => {
  const [selection, setSelection] = useState({ parentIndex: selectedIndex, index: selectedIndex });
  if (selection.parentIndex !== selectedIndex) {
    setSelection({ parentIndex: selectedIndex, index: selectedIndex });
  }
  const press = (index: number) => {
    setSelection({ parentIndex: selectedIndex, index });
    onChange?.(values[index]!, index);
    onTabPress?.(values[index]!, index);
  };
  const tabStyles = light ? lightStyles : dark;
  return (
    <SegmentedControlTab
      activeTabStyle={tabStyles.activeTab}
      activeTabTextStyle={tabStyles.activeText}
      tabStyle={tabStyles.tab}
      tabTextStyle={tabStyles.text}
      tabsContainerStyle={light && lightStyles.tabs}
      {...props}
      disabled={!enabled}
      onTabPress={press}
      selectedIndex={selection.parentIndex === selectedIndex ? selection.index : selectedIndex}
      values={values}
    />
  );
};

export const InputSegmented = memo(InputSegmentedView);
