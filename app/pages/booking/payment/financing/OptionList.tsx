import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RadioRow } from '#/components/form/RadioRow';
import { AmountRow } from '#/components/layout/AmountRow';
import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { manualActivationProps } from '#/platform/keyboard';
import { useScreenId } from '#/platform/navigation';

/** The mark of the choice is seen before the list closes. */
const CLOSE_DELAY_MS = 400;

interface Item {
  title: string;
  price?: string;
  description?: string;
}

interface Props {
  heading?: string;
  items: readonly Item[];
  /** The place of the present choice. */
  chosen: number;
  onSelect: (place: number) => void;
}

/** A list to choose one of. It hands over the first press, and closes. */
export const OptionList = ({ heading, items, chosen, onSelect }: Props) => {
  const componentId = useScreenId();
  const [place, setPlace] = useState(chosen);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  const choose = (next: number) => {
    if (closing.current) return;
    setPlace(next);
    onSelect(next);
    closing.current = setTimeout(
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
            isSelected={index === place}
            hasRadioAtEnd
            onPress={() => choose(index)}
          >
            <View style={styles.words}>
              <AmountRow
                name={<Text variant="title">{title}</Text>}
                amount={price && <Text variant="figure">{price}</Text>}
              />
              {description && (
                <Text variant="caption" tone="quiet">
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
  words: { flex: 1, gap: 2 },
});
