import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RadioRow } from '#/components/form/RadioRow';
import { AmountRow } from '#/components/layout/AmountRow';
import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { manualActivationProps } from '#/platform/keyboard';

import { useSelectAndClose } from '../../shared/useSelectAndClose';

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
  const [currentIndex, setCurrentIndex] = useState(selectedIndex);
  const select = useSelectAndClose((index: number) => {
    setCurrentIndex(index);
    onSelect(index);
  }, CLOSE_DELAY_MS);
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
