import { NavigationService } from '#/config/NavigationService';
import type { ScreenName } from '#/config/ScreenNames';
import type { SelfContainedScreen } from '#/config/ScreenProps';
import type { AppStore } from '#/store/asyncActions';

interface OpenedPage {
  screen: SelfContainedScreen;
  title?: string;
}

/** Fills the store with what a screen expects. Answers whether the screen can then be opened. */
type Preparation = (store: AppStore) => unknown;

const preparations: Partial<Record<ScreenName, Preparation>> = {};

let keptStore: AppStore | undefined;

/** Hands over the store that the preparations fill. */
export const setStore = (store: AppStore): void => {
  keptStore = store;
};

/** Opens a screen out of its flow, once the store holds what it needs. */
export const securePush = async (componentId: string, page: OpenedPage): Promise<void> => {
  const prepare = preparations[page.screen];
  const answer = prepare && keptStore ? await prepare(keptStore) : true;
  if (answer) await NavigationService.push(componentId, page);
  else console.warn('validation failed: ', answer);
};
