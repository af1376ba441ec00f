import { Component, type ComponentType, type ReactNode } from 'react';

import { useTrackScreenView } from './useTrackScreenView';

const ScreenViewTracker = ({
  screenName,
  children,
}: {
  screenName: string;
  children: ReactNode;
}) => {
  useTrackScreenView(screenName);
  return children;
};

/**
 * Base of the screens that are classes. Such a class is a shell: the screen's name in analytics, what it
 * declares about its top bar, and the function that does all the rest.
 */
export abstract class PageComponent<Props = { componentId: string }> extends Component<Props> {
  abstract pageName: string;
  abstract Content: ComponentType<Props>;

  override render() {
    const { Content, pageName, props } = this;
    return (
      <ScreenViewTracker screenName={pageName}>
        <Content {...props} />
      </ScreenViewTracker>
    );
  }
}
