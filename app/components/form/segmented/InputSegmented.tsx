import { memo, useState } from 'react';
import { dark, light as lightStyles } from './segmented.styles';
import { SegmentedControlTab, type SegmentedControlTabProps } from './SegmentedControlTab';

interface InputSegmentedProps extends Omit<SegmentedControlTabProps, 'onTabPress'> {
  onChange?: (text: string, index: number) => void;
  onTabPress?: (text: string, index: number) => void;
  /** The colours for a blue page. */
  light?: boolean;
  enabled?: boolean;
}

/** Tabs that hold the choice until their owner says otherwise. */
const InputSegmentedView = ({
  values,
  selectedIndex = 0,
  onChange,
  onTabPress,
  light = false,
  enabled = true,
  ...props
}: InputSegmentedProps) => {
  const [chosen, setChosen] = useState({ over: selectedIndex, index: selectedIndex });
  if (chosen.over !== selectedIndex) {
    setChosen({ over: selectedIndex, index: selectedIndex });
  }
  const press = (index: number) => {
    setChosen({ over: selectedIndex, index });
    onChange?.(values[index]!, index);
    onTabPress?.(values[index]!, index);
  };
  const look = light ? lightStyles : dark;
  return (
    <SegmentedControlTab
      activeTabStyle={look.activeTab}
      activeTabTextStyle={look.activeText}
      tabStyle={look.tab}
      tabTextStyle={look.text}
      tabsContainerStyle={light && lightStyles.tabs}
      {...props}
      disabled={!enabled}
      onTabPress={press}
      selectedIndex={chosen.over === selectedIndex ? chosen.index : selectedIndex}
      values={values}
    />
  );
};

export const InputSegmented = memo(InputSegmentedView);
