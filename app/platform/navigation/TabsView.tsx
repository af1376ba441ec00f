import { Activity, memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getTopScreen } from './hostState';
import type { TabsNode } from './layout';
import { StackView } from './StackView';
import { TabBar } from './TabBar';
import { TabPane, TabPanes } from './TabPane';

/**
 * The tabs of the root. A tab is drawn when it is first selected, and stays from then on. One that is drawn ahead
 * begins its work only then, too.
 */
export const TabsView = memo(({ tabs }: { tabs: TabsNode }) => {
  const [opened, setOpened] = useState<ReadonlySet<number>>(new Set([tabs.selected]));
  if (!opened.has(tabs.selected)) setOpened(new Set([...opened, tabs.selected]));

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
