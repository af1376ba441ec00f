import { type ReactNode, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { animateNextLayout } from '#/components/page/motion/useLayoutAnimationState';
import { Text } from '#/components/text';

interface CollapsibleSummaryBoxProps {
  title: ReactNode;
  /** A button of its own beside the title. */
  help?: ReactNode;
  /** What a closed box tells of its fields. */
  info?: ReactNode;
  open?: boolean;
  /**
   * Asks for the box to be opened or closed; `header` is there to be scrolled to. A box without it
   * opens and closes by itself.
   */
  onChangeHandler?: (open: boolean, header: View | null) => void;
  /** Stands at the right of the title in place of the arrow. */
  rightText?: string;
  disabled?: boolean;
  children?: ReactNode;
}

/** A section of a long form: closed it sums up what was filled in, open it shows the fields. */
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
  const [isOpenByItself, setOpenByItself] = useState(open);
  const isOpen = onChangeHandler ? open : isOpenByItself;
  const toggle = () => {
    animateNextLayout();
    if (onChangeHandler) onChangeHandler(!isOpen, header.current);
    else setOpenByItself(!isOpen);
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
  // What is left of the row opens the box too.
  rest: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', minHeight: 48 },
  arrowUp: { transform: [{ rotate: '180deg' }] },
});

export default CollapsibleSummaryBox;
