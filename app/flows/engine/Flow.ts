import type { StoreAccess } from '#/store/asyncActions';

import type { FlowName } from '../FlowNames';
import { advanceOnce } from './advances';
import type { FlowPassProps } from './FlowPassProps';
import { setFlowStore } from './flowStore';
import type { CallingScreen, Page } from './Page';

/**
 * Returns undefined for a screen that no flow has opened, even if the flow has a page with its
 * name.
 */
const getPathInFlow = ({ props }: CallingScreen): string | undefined =>
  props.flowObject && props.pageName;

/**
 * The steps of one purchase, in order. Each flow is a single object. All screens that it opens get
 * it as `flowObject`, and call its `next` to continue.
 */
export class Flow {
  readonly pages: Page[] = [];

  private persistedKeys: readonly string[] = [];
  /** Keys are the paths of pages. The user may go back to any of them and continue from there. */
  private readonly persistedKeysByPath = new Map<string, readonly string[]>();

  constructor(readonly name: FlowName) {}

  /**
   * Called at startup. Flows wait for the store before they open a page. Only the first call
   * counts.
   */
  static setStore(store: StoreAccess): void {
    setFlowStore(store);
  }

  add(page: Page): this {
    this.pages.push(page);
    return this;
  }

  /**
   * Opens the page after that of the screen, or the first page if the screen does not belong to
   * this flow. While a page is opening, further calls from the same screen are ignored.
   */
  next(screen: CallingScreen, passProps: FlowPassProps = {}): Page | undefined {
    const { flowObject, pageName } = screen.props;
    if (flowObject === this && !this.getCurrentPageFlowByPath(pageName)) {
      throw new Error(`${pageName} is no page of the flow ${this.name}`);
    }
    void advanceOnce(screen.props.componentId, () => this.advance(screen, passProps));
    return this.getNextPageFlowByReactPage(screen);
  }

  /** Does the same as `next`, and resolves when the page is open. Other flows hand over with it. */
  async advance(screen: CallingScreen, passProps: FlowPassProps): Promise<void> {
    const current = this.getCurrentPageFlowByPath(getPathInFlow(screen));
    await this.getNextPageFlowByReactPage(screen)?.next(screen, this, passProps, current);
  }

  getNextPageFlowByPath(path?: string): Page | undefined {
    return this.pages[this.pages.findIndex((page) => page.path === path) + 1];
  }

  getNextPageFlowByReactPage(screen: CallingScreen): Page | undefined {
    return this.getNextPageFlowByPath(getPathInFlow(screen));
  }

  getNextPageFlowByPageFlow({ path }: Page): Page | undefined {
    return this.getNextPageFlowByPath(path);
  }

  getCurrentPageFlowByPath(path?: string): Page | undefined {
    return this.pages.find((page) => page.path === path);
  }

  setPersistPassProps(keys: readonly string[], path?: string): void {
    this.persistedKeys = [...keys];
    if (path) this.persistedKeysByPath.set(path, this.persistedKeys);
  }

  getPersistedPassProps({ props }: CallingScreen, page?: Page): FlowPassProps {
    const keys = [...this.persistedKeys, ...(this.persistedKeysByPath.get(page?.path ?? '') ?? [])];
    const values: Readonly<Record<string, unknown>> = { ...props };
    return Object.fromEntries(
      keys.filter((key) => values[key] !== undefined).map((key) => [key, values[key]]),
    );
  }
}
