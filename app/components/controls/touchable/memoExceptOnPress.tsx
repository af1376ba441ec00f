import { type FC, memo } from 'react';

import { useStableCallback } from '#/components/page/useStableCallback';

/**
 * A control that is drawn again only for another look. Most get a new function each time their screen is drawn: a
 * press calls the latest one.
 */
export const memoExceptOnPress = <Props extends { onPress?: () => unknown }>(
  Control: FC<Props>,
): FC<Props> => {
  const Kept = memo(Control) as FC<Props>;
  return function SteadyPress(props) {
    const press = useStableCallback(() => props.onPress?.());
    return <Kept {...props} onPress={props.onPress && press} />;
  };
};
