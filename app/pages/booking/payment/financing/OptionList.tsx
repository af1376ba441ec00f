import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RadioRow } from '#/components/form/RadioRow';
import { AmountRow } from '#/components/layout/AmountRow';
import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { manualActivationProps } from '#/platform/keyboard';
import { useScreenId } from '#/platform/navigation';

/** Lets the user see the selection before the modal closes. */
const CLOSE_DELAY_MS = 400;

interface Item {
  title: string;
  price?: string;
  description?: string;
}

interface Props {
  heading?: string;
  items: readonly Item[];
  selectedIndex: number;
  onSelect: (place: number) => void;
}

export const OptionList = ({ heading, items, selectedIndex, onSelect }: Props) => {
  const componentId = useScreenId();
  const [currentIndex, setCurrentIndex] = useState(selectedIndex);
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closeTimer.current), []);

  const select = (index: number) => {
    if (closeTimer.current) return;
    setCurrentIndex(index);
    onSelect(index);
    closeTimer.current = setTimeout(
      () => void NavigationService.dismissModal(componentId),
      CLOSE_DELAY_MS,
    );
  };
  return (
    <Page background="white">
      {heading && <Text variant="lead">{heading}</Text>}
      <View {...manualActivationProps} role="radiogroup">
        {items.map(({ title, price, description }, index) => (
          <RadioRow
            key={index}
            isSelected={index === currentIndex}
            hasRadioAtEnd
            onPress={() => select(index)}
          >
            <View style={styles.texts}>
              <AmountRow
                name={<Text variant="title">{title}</Text>}
                amount={price && <Text variant="figure">{price}</Text>}
              />
              {description && (
                <Text variant="caption" tone="secondary">
                  {description}
                </Text>
              )}
            </View>
          </RadioRow>
        ))}
      </View>
    </Page>
  );
};

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
});
