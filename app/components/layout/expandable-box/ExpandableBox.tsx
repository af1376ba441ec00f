/*
 * Draws a row with a title, a price and an arrow that opens and closes the content below it. The
 * box keeps its own open state, which a press toggles and a changed `expanded` overrides. With
 * `onToggle`, a press leaves that state alone, and the parent has to answer with a new `expanded`.
 */
import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Collapsible } from '#/components/page/motion/Collapsible';
import { animateNextLayout } from '#/components/page/motion/useLayoutAnimationState';
import { Text } from '#/components/text';

export interface ExpandableBoxProps {
  title: string;
  expanded?: boolean;
  /** If set, only `expanded` opens and closes the box. */
  onToggle?: () => unknown;
  price?: string;
  showIcon?: boolean;
  fontSize?: number;
  children?: ReactNode;
}

const ExpandableBox = ({
  title = '',
  expanded = true,
  onToggle,
  price = '',
  showIcon = true,
  fontSize,
  children,
}: ExpandableBoxProps) => {
  const [isOpen, setIsOpen] = useState(expanded);
  // The last value of the prop, to tell a change from a mere new render. It is compared while
  // rendering, so the box never appears in its old state first. It has to be updated along with
  // `isOpen`: otherwise the condition would stay true and React would render without end.
  const [lastExpanded, setLastExpanded] = useState(expanded);
  if (expanded !== lastExpanded) {
    setLastExpanded(expanded);
    setIsOpen(expanded);
  }
  const toggle = () => {
    animateNextLayout();
    return onToggle ? onToggle() : setIsOpen(!isOpen);
  };
  // The content is first created when the box opens, which keeps closed boxes cheap. After that it
  // is passed on even when closed, so it does not vanish at the start of the closing.
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);

  return (
    <View>
      {title || price || showIcon ? (
        <Touchable onPress={toggle} aria-expanded={isOpen} style={styles.row}>
          <Text variant="strong" size={fontSize} style={styles.title}>
            {title}
          </Text>
          {price ? (
            <Text variant="strong" style={styles.price}>
              {price}
            </Text>
          ) : null}
          {showIcon && (
            <View style={[styles.arrow, isOpen && styles.arrowUp]}>
              <Icon name="ARROW_DOWN" color="QV_DARK_BLUE" size={13} lineHeight={20} />
            </View>
          )}
        </Touchable>
      ) : null}
      <Collapsible isCollapsed={!isOpen}>{wasOpen && children}</Collapsible>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingVertical: 8 },
  title: { flex: 1 },
  price: { marginLeft: 8 },
  arrow: { marginLeft: 12 },
  arrowUp: { transform: [{ rotate: '180deg' }] },
});

export default memo(ExpandableBox);
