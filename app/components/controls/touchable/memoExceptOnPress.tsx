import { type FC, memo } from 'react';

import { useStableCallback } from '#/components/page/useStableCallback';

/**
 * Like `memo()`, but a new `onPress` function alone does not render the component again. A press
 * always calls the latest function.
 */
export const memoExceptOnPress = <Props extends { onPress?: () => unknown }>(
  Control: FC<Props>,
): FC<Props> => {
  const MemoizedControl = memo(Control) as FC<Props>;
  return function ControlWithStablePress(props) {
    const press = useStableCallback(() => props.onPress?.());
    return <MemoizedControl {...props} onPress={props.onPress && press} />;
  };
};
