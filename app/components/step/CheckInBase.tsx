import { Component, type ComponentType } from 'react';

/** A step that others know as a class. All that it does, its function `Content` does by `useStep`. */
export abstract class CheckInBase<Props extends object> extends Component<Props> {
  abstract Content: ComponentType<Props>;

  override render() {
    const { Content, props } = this;
    return <Content {...props} />;
  }
}
