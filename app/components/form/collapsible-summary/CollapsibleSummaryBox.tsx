import { type ReactNode, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { animateNextLayout } from '#/components/page/motion/useLayoutAnimationState';
import { Text } from '#/components/text';

interface CollapsibleSummaryBoxProps {
  title: ReactNode;
  help?: ReactNode;
  info?: ReactNode;
  open?: boolean;
  /**
   * Called to open or close the box, with the header to which the page can scroll. Without this
   * callback, the box keeps its own state.
   */
  onChangeHandler?: (open: boolean, header: View | null) => void;
  rightText?: string;
  disabled?: boolean;
  children?: ReactNode;
}

const CollapsibleSummaryBox = ({
  title,
  help,
  info,
  open = false,
  onChangeHandler,
  rightText,
  disabled = false,
  children,
}: CollapsibleSummaryBoxProps) => {
  const header = useRef<View>(null);
  const [isOpenLocally, setIsOpenLocally] = useState(open);
  const isOpen = onChangeHandler ? open : isOpenLocally;
  const toggle = () => {
    animateNextLayout();
    if (onChangeHandler) onChangeHandler(!isOpen, header.current);
    else setIsOpenLocally(!isOpen);
  };

  const arrow = rightText ? (
    <Text variant="strong" tone="link">
      {rightText}
    </Text>
  ) : (
    <View style={isOpen && styles.arrowUp}>
      <Icon name="ARROW_DOWN" color="QV_LIGHT_BLUE" size={14} lineHeight={20} />
    </View>
  );

  return (
    <View>
      <View ref={header} style={styles.row}>
        <Touchable
          onPress={toggle}
          disabled={disabled}
          aria-expanded={isOpen}
          style={[styles.header, !help && styles.title]}
        >
          <View style={!help && styles.title}>{title}</View>
          {!help && arrow}
        </Touchable>
        {help && (
          <>
            {help}
            <Pressable aria-hidden tabIndex={-1} onPress={toggle} style={styles.rest}>
              {arrow}
            </Pressable>
          </>
        )}
      </View>
      {isOpen ? children : info}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  title: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rest: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', minHeight: 48 },
  arrowUp: { transform: [{ rotate: '180deg' }] },
});

export default CollapsibleSummaryBox;
