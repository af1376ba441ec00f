import type { StoreAccess } from '#/store/asyncActions';

import type { FlowName } from '../FlowNames';
import { advanceOnce } from './advances';
import type { FlowPassProps } from './FlowPassProps';
import { setFlowStore } from './flowStore';
import type { CallingScreen, Page } from './Page';

/** A screen that no flow has opened stands outside, also where a flow has a page of its name. */
const pathInFlow = ({ props }: CallingScreen): string | undefined =>
  props.flowObject && props.pageName;

/**
 * The steps of one purchase, in order. There is one object for each flow, and every screen that it
 * opens gets it as `flowObject` and calls its `next` to go on.
 */
export class Flow {
  readonly pages: Page[] = [];

  /** The pass-props of the page shown last, … */
  private persistedKeys: readonly string[] = [];
  /** … and those of each page, which a person may come back to. */
  private readonly persistedKeysByPath = new Map<string, readonly string[]>();

  constructor(readonly name: FlowName) {}

  /** Hands over the store; nothing of a flow opens before. The first one counts. */
  static setStore(store: StoreAccess): void {
    setFlowStore(store);
  }

  add(page: Page): this {
    this.pages.push(page);
    return this;
  }

  /**
   * Goes on from a screen: to the page after its own, or to the first one when the screen stands outside
   * this flow. While a screen is on its way, a second call from it changes nothing.
   */
  next(screen: CallingScreen, passProps: FlowPassProps = {}): Page | undefined {
    const { flowObject, pageName } = screen.props;
    if (flowObject === this && !this.getCurrentPageFlowByPath(pageName)) {
      throw new Error(`${pageName} is no page of the flow ${this.name}`);
    }
    void advanceOnce(screen.props.componentId, () => this.advance(screen, passProps));
    return this.getNextPageFlowByReactPage(screen);
  }

  /** What `next` does; it settles when the page is open. Another flow hands over by it. */
  async advance(screen: CallingScreen, passProps: FlowPassProps): Promise<void> {
    const current = this.getCurrentPageFlowByPath(pathInFlow(screen));
    await this.getNextPageFlowByReactPage(screen)?.next(screen, this, passProps, current);
  }

  getNextPageFlowByPath(path?: string): Page | undefined {
    return this.pages[this.pages.findIndex((page) => page.path === path) + 1];
  }

  getNextPageFlowByReactPage(screen: CallingScreen): Page | undefined {
    return this.getNextPageFlowByPath(pathInFlow(screen));
  }

  getNextPageFlowByPageFlow({ path }: Page): Page | undefined {
    return this.getNextPageFlowByPath(path);
  }

  getCurrentPageFlowByPath(path?: string): Page | undefined {
    return this.pages.find((page) => page.path === path);
  }

  /** Notes which pass-props the next page takes over from the screen of this one. */
  setPersistPassProps(keys: readonly string[], path?: string): void {
    this.persistedKeys = [...keys];
    if (path) this.persistedKeysByPath.set(path, this.persistedKeys);
  }

  /** What a screen of this page, or one outside the flow, hands on of its own properties. */
  getPersistedPassProps({ props }: CallingScreen, page?: Page): FlowPassProps {
    const keys = [...this.persistedKeys, ...(this.persistedKeysByPath.get(page?.path ?? '') ?? [])];
    const values: Readonly<Record<string, unknown>> = { ...props };
    return Object.fromEntries(
      keys.filter((key) => values[key] !== undefined).map((key) => [key, values[key]]),
    );
  }
}
