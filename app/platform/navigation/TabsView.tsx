/*
 * Shows the selected tab's stack with the tab bar below it. The set of opened tabs only grows and
 * decides which stacks are mounted and active, while `selected` decides which pane is shown.
 */
import { Activity, memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getTopScreen } from './hostState';
import type { TabsNode } from './layout';
import { StackView } from './StackView';
import { TabBar } from './TabBar';
import { TabPane, TabPanes } from './TabPane';

/**
 * A tab renders when the user first selects it, and stays mounted. The effects of a prerendered tab
 * do not run before that.
 */
export const TabsView = memo(({ tabs }: { tabs: TabsNode }) => {
  const [opened, setOpened] = useState<ReadonlySet<number>>(new Set([tabs.selected]));
  // Setting state while rendering makes React repeat this render before it draws the children, so
  // a newly selected tab is never missing for a frame. The check ends the repetition.
  if (!opened.has(tabs.selected)) setOpened(new Set([...opened, tabs.selected]));

  // The top screen of the selected tab decides, so a pushed screen can hide the bar and a pop
  // brings it back. The stacks get the same answer, because without a bar they have to respect the
  // bottom inset themselves.
  const hasBar = getTopScreen(tabs.tabs[tabs.selected]!).options.bottomTabs?.visible !== false;
  return (
    <View style={styles.fill}>
      <TabPanes style={styles.fill}>
        {tabs.tabs.map(
          (stack, index) =>
            (opened.has(index) || stack.isPrerendered) && (
              <Activity key={stack.id} mode={opened.has(index) ? 'visible' : 'hidden'}>
                <TabPane isShown={index === tabs.selected}>
                  <StackView stack={stack} isAboveTabs={hasBar} />
                </TabPane>
              </Activity>
            ),
        )}
      </TabPanes>
      {hasBar && <TabBar tabs={tabs} />}
    </View>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
